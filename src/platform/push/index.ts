import {
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  type RemoteMessage,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import { IosAuthorizationStatus, requestPermissionsAsync } from 'expo-notifications';
import type { Push, PushMessage } from './types';

const messaging = getMessaging();

function toMessage({ messageId, data = {}, notification }: RemoteMessage): PushMessage {
  const texts = Object.entries(data).map(([name, value]) => [name, String(value)]);
  const { title, body } = notification ?? {};
  return {
    messageId,
    data: Object.fromEntries(texts),
    ...(notification && { notification: { title, body } }),
  };
}

export const push: Push = {
  // Firebase's own request says yes on Android without asking.
  async requestPermission() {
    const { granted, ios } = await requestPermissionsAsync();
    return granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;
  },
  getToken: () => getToken(messaging),
  onTokenChange: (listener) => onTokenRefresh(messaging, listener),
  onMessage: (listener) => onMessage(messaging, (message) => listener(toMessage(message))),
  onOpened(listener) {
    getInitialNotification(messaging).then((message) => message && listener(toMessage(message)));
    return onNotificationOpenedApp(messaging, (message) => listener(toMessage(message)));
  },
  onBackgroundMessage(handler) {
    setBackgroundMessageHandler(messaging, (message) => handler(toMessage(message)));
  },
};
