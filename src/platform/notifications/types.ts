export interface LocalNotification {
  /** Another one with the same id takes its place. */
  id?: string;
  title?: string;
  body?: string;
  /** Comes back with a press. */
  data: Record<string, string>;
}

/** Notifications that the app itself shows, above whatever the viewer is doing. */
export interface Notifications {
  show(notification: LocalNotification): Promise<void>;
  /** Tells of each press once, also of the one that started the app. Gives the function that ends the subscription. */
  onPress(listener: (data: Record<string, string>) => void): () => void;
}
