export interface AvailableUpdate {
  shouldUpdate: boolean;
  /** Whether it can be fetched while the app is in use; only Android's store says so. */
  isFlexibleAllowed?: boolean;
}

export interface UpdateOffer {
  title: string;
  message: string;
  upgradeText: string;
  cancelText: string;
  /** "immediate" blocks the app until it is updated. */
  kind?: 'flexible' | 'immediate';
  /** Asked when the app is left, which is when a flexible update restarts it. */
  mayRestart: () => boolean;
}

/** The store that the app came from. */
export interface AppUpdates {
  check(): Promise<AvailableUpdate>;
  offer(offer: UpdateOffer): Promise<void>;
}
