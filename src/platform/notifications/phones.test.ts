/*
 * Checks the handler that the notifications module registers as it loads, by taking it from the
 * mock's first call and asking it directly.
 */
import { type Notification, setNotificationHandler } from 'expo-notifications';
import './index';

jest.mock('expo-notifications', () => ({ setNotificationHandler: jest.fn() }));

/**
 * The default leaves `handler` undefined if nothing was registered, so the expectations fail
 * rather than this line.
 */
const [[handler] = []] = jest.mocked(setNotificationHandler).mock.calls;

it.each([
  {
    name: 'of the push service, which the app shows in its own way',
    trigger: { type: 'push' },
    shows: false,
  },
  { name: 'of the app itself', trigger: null, shows: true },
])('while the app is in front, a message $name: banner $shows', async ({ trigger, shows }) => {
  const message = { request: { trigger } } as Notification;
  expect(await handler?.handleNotification(message)).toMatchObject({ shouldShowBanner: shows });
});
