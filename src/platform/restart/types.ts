/** Starts the app anew: nothing is left of what it held in memory. */
export type Restart = () => Promise<void>;
