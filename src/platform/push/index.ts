/*
 * Connects the app to Firebase messaging on phones, while the permission is asked for through
 * expo-notifications. Whatever the library delivers goes through `toMessage`, so listeners see
 * only the app's own message form. Presses reach the app by two ways and are told once by their
 * id.
 */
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
  // Values can be other than strings, but the app's messages promise text: 5 becomes "5".
  const texts = Object.entries(data).map(([name, value]) => [name, String(value)]);
  const { title, body } = notification ?? {};
  // The notification is left out altogether when there is none, so its presence can be tested.
  return {
    messageId,
    data: Object.fromEntries(texts),
    ...(notification && { notification: { title, body } }),
  };
}

/** A press is told as an event, and once more as the one that started the app. */
const opened = new Set<string | undefined>();

export const push: Push = {
  // Firebase's own request says yes on Android without asking.
  async requestPermission() {
    const { granted, ios } = await requestPermissionsAsync();
    // Provisional permission on iOS lets messages arrive quietly before the viewer has decided,
    // and counts as a yes.
    return granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;
  },
  getToken: () => getToken(messaging),
  onTokenChange: (listener) => onTokenRefresh(messaging, listener),
  onMessage: (listener) => onMessage(messaging, (message) => listener(toMessage(message))),
  onOpened(listener) {
    const report = (message: RemoteMessage | null) => {
      // The set outlives each subscription, so a listener that subscribes again isn't told of an
      // old press.
      if (!message || opened.has(message.messageId)) return;
      opened.add(message.messageId);
      listener(toMessage(message));
    };
    // Answers later than this call returns, and with null when no message started the app.
    getInitialNotification(messaging).then(report);
    return onNotificationOpenedApp(messaging, report);
  },
  onBackgroundMessage(handler) {
    // The handler's promise is passed back, as the library takes its end for the end of the work.
    setBackgroundMessageHandler(messaging, (message) => handler(toMessage(message)));
  },
};
