/** As the push service hands it to a device; all values of `data` are texts. */
export interface PushMessage {
  messageId: string;
  data: Record<string, string>;
  /** What the platform shows by itself; most messages have none. */
  notification?: { title?: string; body?: string };
}

type Listener = (message: PushMessage) => void;

/** The devices that listen, each under the push token that it gave itself. */
export function createPushes() {
  const devices = new Map<Listener, string>();
  return {
    listen(token: string, listener: Listener) {
      devices.set(listener, token);
      return () => devices.delete(listener);
    },
    /** To these devices, or to all; says how many there were. */
    send(message: PushMessage, tokens?: string[]) {
      const reached = [...devices].filter(([, token]) => !tokens || tokens.includes(token));
      for (const [listener] of reached) listener(message);
      return reached.length;
    },
  };
}
