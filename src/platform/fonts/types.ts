/** Tells whether texts can be drawn in the app's faces, "DMSans-Light" to "Roboto-Bold". */
export type UseFonts = () => boolean;

/** Fetches a face before a text needs it. */
export type PrepareFace = (name: string) => void;
