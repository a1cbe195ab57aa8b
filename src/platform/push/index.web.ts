import { buildSettings } from '@/platform/buildSettings';
import { uuid } from '@/platform/random';
import { deviceStorage } from '@/platform/storage';
import type { Push, PushMessage } from './types';

const TOKEN = 'pushToken';

const listeners = new Set<(message: PushMessage) => void>();
let serveInBackground: ((message: PushMessage) => Promise<void>) | undefined;

function receive(message: PushMessage) {
  if (document.visibilityState === 'hidden') serveInBackground?.(message);
  else for (const listener of listeners) listener(message);
}

let isListening = false;

/** One page listens for all: a browser has only six connections for a site, and each stream holds one. */
function listen(token: string) {
  if (isListening) return;
  isListening = true;
  const address = `${buildSettings.PUSH_EVENTS_URL}?token=${encodeURIComponent(token)}`;
  const hold = () => {
    const events = new EventSource(address);
    events.onmessage = ({ data }) => receive(JSON.parse(data));
    return new Promise<void>(() => {});
  };
  if (navigator.locks) navigator.locks.request('push', hold);
  else hold();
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
