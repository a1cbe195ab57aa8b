/** From then on the app also opens without a connection. */
export type KeepApp = () => void;
