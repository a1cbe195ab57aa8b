export interface ScreenReader {
  /** Whether the screen is read out to somebody who may not see it. */
  isOn(): boolean;
}
