import { buildSettings } from '@/platform/buildSettings';
import { notifications } from '@/platform/notifications';
import { uuid } from '@/platform/random';
import { deviceStorage } from '@/platform/storage';
import type { Push, PushMessage } from './types';

const TOKEN = 'pushToken';

const listeners = new Set<(message: PushMessage) => void>();
let serveInBackground: ((message: PushMessage) => Promise<void>) | undefined;

function receive(message: PushMessage) {
  if (document.visibilityState === 'visible') {
    for (const listener of listeners) listener(message);
    return;
  }
  const { messageId: id, notification, data } = message;
  // Phones' systems show these by themselves.
  if (notification) notifications.show({ id, ...notification, data });
  serveInBackground?.(message);
}

let isListening = false;

/**
 * One page listens for all, because a browser has only six connections for a site and each stream holds one. It is the
 * page that was last in front; when it closes, another one follows.
 */
function listen(token: string) {
  if (isListening) return;
  isListening = true;
  const address = `${buildSettings.PUSH_EVENTS_URL}?token=${encodeURIComponent(token)}`;
  let stream: EventSource | undefined;
  const open = () => {
    stream = new EventSource(address);
    stream.onmessage = ({ data }) => receive(JSON.parse(data));
    return new Promise<void>(() => {});
  };
  if (!navigator.locks) return void open();

  /** Ends when another page takes over. */
  const hold = (options: LockOptions) =>
    navigator.locks.request('push', options, open).catch(() => {
      stream?.close();
      stream = undefined;
    });
  const takeOver = () => {
    if (document.visibilityState === 'visible' && !stream) hold({ steal: true });
  };
  const waitForTurn = (): Promise<void> => hold({}).then(waitForTurn);
  takeOver();
  waitForTurn();
  document.addEventListener('visibilitychange', takeOver);
}

export const push: Push = {
  async requestPermission() {
    if (!buildSettings.PUSH_EVENTS_URL || !('Notification' in window)) return false;
    return (await Notification.requestPermission()) === 'granted';
  },
  async getToken() {
    if (!buildSettings.PUSH_EVENTS_URL) return undefined;
    const token = (await deviceStorage.getItem(TOKEN)) ?? uuid();
    await deviceStorage.setItem(TOKEN, token);
    return token;
  },
  // It is the page's own and stays.
  onTokenChange: () => () => {},
  onMessage(listener) {
    push.getToken().then((token) => token && listen(token));
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  // What was shown here is pressed by way of `notifications`.
  onOpened: () => () => {},
  onBackgroundMessage(handler) {
    serveInBackground = handler;
  },
};
