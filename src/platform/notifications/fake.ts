/*
 * Collects notifications in a list instead of showing them. A press goes to the listeners present
 * at that moment and isn't kept for later ones.
 */
import type { LocalNotification, Notifications } from './types';

const listeners = new Set<(data: Record<string, string>) => void>();

export const fakeNotifications = {
  shown: [] as LocalNotification[],
  press(data: Record<string, string>) {
    for (const listener of listeners) listener(data);
  },
};

export const notifications: Notifications = {
  async show(notification) {
    fakeNotifications.shown.push(notification);
  },
  onPress(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
