import {
  AndroidImportance,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  DEFAULT_ACTION_IDENTIFIER,
  getLastNotificationResponse,
  type NotificationResponse,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import type { Notifications } from './types';

const CHANNEL = 'important';

// Without an answer nothing shows while the app is in front.
setNotificationHandler({
  async handleNotification({ request: { trigger } }) {
    // iPhones ask about the push service's messages too, which the app shows in its own way.
    const isOwn = !(trigger && 'type' in trigger && trigger.type === 'push');
    return {
      shouldShowBanner: isOwn,
      shouldShowList: isOwn,
      shouldPlaySound: false,
      shouldSetBadge: false,
    };
  },
});

/** The press that starts the app is reported twice. */
const reported = new Set<string>();

export const notifications: Notifications = {
  async show({ id, title, body, data }) {
    await setNotificationChannelAsync(CHANNEL, {
      name: 'Important Notifications',
      importance: AndroidImportance.HIGH,
    });
    await scheduleNotificationAsync({
      identifier: id,
      content: { title: title ?? '', body: body ?? '', data },
      trigger: { channelId: CHANNEL },
    });
  },
  onPress(listener) {
    const report = ({ notification, actionIdentifier }: NotificationResponse) => {
      const { identifier, content } = notification.request;
      if (actionIdentifier !== DEFAULT_ACTION_IDENTIFIER || reported.has(identifier)) return;
      reported.add(identifier);
      listener((content.data ?? {}) as Record<string, string>);
    };
    const first = getLastNotificationResponse();
    if (first) report(first);
    clearLastNotificationResponse();
    const subscription = addNotificationResponseReceivedListener(report);
    return () => subscription.remove();
  },
};
