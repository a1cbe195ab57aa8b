/*
 * Carries download events to their listeners, at once and within the emitting call. All emitters
 * share one set.
 */
import type { DownloadEmitter, DownloadEvents } from './types';

const listeners = new Set<{ event: string; listener: (data: never) => void }>();

export const createDownloadEmitter = (): DownloadEmitter => ({
  addListener(event, listener) {
    // A new object for each call, so `remove` takes out just this one even if the same function
    // was added twice.
    const added = { event, listener };
    listeners.add(added);
    return { remove: () => listeners.delete(added) };
  },
});

export function emitDownloadEvent<Name extends keyof DownloadEvents>(
  event: Name,
  data: DownloadEvents[Name],
) {
  for (const each of listeners) {
    if (each.event === event) (each.listener as (data: DownloadEvents[Name]) => void)(data);
  }
}
