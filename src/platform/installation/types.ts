export interface Installation {
  /** The same for as long as the app stays installed, whoever signs in or out; where nothing is kept, for this run. */
  id(): Promise<string>;
}
