/*
 * Plays two subscriptions in a row against a mocked library, the second of which names an already
 * told press as the start of the app. Message ids double as descriptions of what happens.
 */
import {
  getInitialNotification,
  onNotificationOpenedApp,
  type RemoteMessage,
} from '@react-native-firebase/messaging';
import { push } from './index';

jest.mock('expo-notifications', () => ({}));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: jest.fn(),
  getInitialNotification: jest.fn(async () => null),
  onNotificationOpenedApp: jest.fn(),
}));

const message = (messageId: string) => ({ messageId }) as RemoteMessage;

test('a pressed message is told once, although the library also names it as the one that started the app', async () => {
  const listener = jest.fn();
  jest.mocked(getInitialNotification).mockResolvedValueOnce(message('starts the app'));
  push.onOpened(listener);
  // The second argument is the reporting function that `onOpened` gave the library; calling it
  // plays a press.
  const press = jest.mocked(onNotificationOpenedApp).mock.lastCall?.[1];
  press?.(message('pressed later'));
  // Lets the promised first message arrive. The press above was synchronous, which is why it
  // stands first in the expected order.
  await Promise.resolve();

  jest.mocked(getInitialNotification).mockResolvedValueOnce(message('pressed later'));
  push.onOpened(listener);
  await Promise.resolve();
  // Two calls, not three: the second subscription added none.
  expect(listener.mock.calls.map(([{ messageId }]) => messageId)).toEqual([
    'pressed later',
    'starts the app',
  ]);
});
