import type { Observed } from '@/common/observed';

/** The system's own way to a television; only iPhones and iPads have it. */
export interface Airplay {
  /** There is a television to choose. */
  isAvailable: Observed<boolean>;
  isConnected: Observed<boolean>;
  showRoutePicker(): void;
}
