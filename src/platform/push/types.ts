export interface PushMessage {
  messageId?: string;
  data: Record<string, string>;
  /** What the system shows by itself while the app isn't in front; many messages have none. */
  notification?: { title?: string; body?: string };
}

type Listener<Value> = (value: Value) => void;

export interface Push {
  /** Asks the viewer, unless they have answered before. */
  requestPermission(): Promise<boolean>;
  /** What messages for this device are sent to; nothing without a push service. */
  getToken(): Promise<string | undefined>;
  /** Tells the new token when the system renews it. Gives the function that ends the subscription, as the next do. */
  onTokenChange(listener: Listener<string>): () => void;
  /** Messages that come while the app is in front. */
  onMessage(listener: Listener<PushMessage>): () => void;
  /** Messages that the system has shown, and which were pressed; that which started the app too. */
  onOpened(listener: Listener<PushMessage>): () => void;
  /**
   * Serves messages that come while the app isn't in front, on phones also before it has a view: call it first of
   * all.
   */
  onBackgroundMessage(handler: (message: PushMessage) => Promise<void>): void;
}
