import type { Notifications } from './types';

type Data = Record<string, string>;

/** A press without an open page opens one, whose address carries the notification's data. */
function takeFirstPress(): Data | undefined {
  const address = new URL(window.location.href);
  const pressed = address.searchParams.get('pressed');
  if (!pressed) return undefined;
  address.searchParams.delete('pressed');
  window.history.replaceState(window.history.state, '', address);
  try {
    return JSON.parse(pressed);
  } catch {
    return undefined;
  }
}

let firstPress = takeFirstPress();

export const notifications: Notifications = {
  async show({ id, title = '', body, data }) {
    await navigator.serviceWorker.register('/sw.js');
    const worker = await navigator.serviceWorker.ready;
    await worker.showNotification(title, { body, data, tag: id });
  },
  onPress(listener) {
    if (firstPress) listener(firstPress);
    firstPress = undefined;
    const report = ({ data }: MessageEvent) => {
      if (data?.pressed) listener(data.pressed);
    };
    navigator.serviceWorker?.addEventListener('message', report);
    return () => navigator.serviceWorker?.removeEventListener('message', report);
  },
};
