/** Tells whether texts can be drawn in the app's faces, "DMSans-Light" to "Roboto-Bold". */
export type UseFonts = () => boolean;
