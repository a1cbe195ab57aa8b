/*
 * Shows notifications through the service worker and learns of presses in two ways: from the
 * page's address, read once at loading, and from the worker's messages while the page is open.
 */
import type { Notifications } from './types';

type Data = Record<string, string>;

/** A press without an open page opens one, whose address carries the notification's data. */
function takeFirstPress(): Data | undefined {
  const address = new URL(window.location.href);
  const pressed = address.searchParams.get('pressed');
  if (!pressed) return undefined;
  address.searchParams.delete('pressed');
  // Done before the parsing, so a reload doesn't report the press again, whatever the data was.
  window.history.replaceState(window.history.state, '', address);
  try {
    const data: unknown = JSON.parse(pressed);
    return isData(data) ? data : undefined;
  } catch {
    return undefined;
  }
}

/** Anybody can write an address. */
const isData = (value: unknown): value is Data =>
  Object.values(value ?? {}).every((each) => typeof each === 'string');

/**
 * Must stay below `isData`: called earlier, the check would throw inside the `try`, and the press
 * would be lost without a sign.
 */
let firstPress = takeFirstPress();

export const notifications: Notifications = {
  async show({ id, title = '', body, data }) {
    await navigator.serviceWorker.register('/sw.js');
    const worker = await navigator.serviceWorker.ready;
    await worker.showNotification(title, { body, data, tag: id });
  },
  onPress(listener) {
    // Data of `null` passes `isData`, as it has no values, and is held back here.
    if (firstPress) listener(firstPress);
    firstPress = undefined;
    const report = ({ data, ports: [worker] }: MessageEvent) => {
      if (!data?.pressed) return;
      // Answers over the port that came with the message, if there is one.
      worker?.postMessage('taken');
      listener(data.pressed);
    };
    navigator.serviceWorker?.addEventListener('message', report);
    return () => navigator.serviceWorker?.removeEventListener('message', report);
  },
};
