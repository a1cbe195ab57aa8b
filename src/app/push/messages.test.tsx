/*
 * Follows push messages through the whole app, from registering the device to the screen that a
 * press opens. The fakes play the push service, the system's notifications and the app's moves
 * between background and front, and the backend's list of requests shows which registrations were
 * tried. Each test opens the app with an account, gives it time to register, then sends or presses
 * a message.
 */
import { act } from '@testing-library/react-native';
import { backend, openApp, pass, startApp } from '@/app/renderApp';
import { navigationRef } from '@/core/navigation/navigationRef';
import { selectUserLoggedIn } from '@/core/user/selectors';
import { fakeAppState } from '@/platform/appState/fake';
import { dialog } from '@/platform/dialog';
import { identity } from '@/platform/identity';
import { fakeNotifications } from '@/platform/notifications/fake';
import { fakePush } from '@/platform/push/fake';

/**
 * Has data but no notification part, so the app has to build what is shown. The same data comes
 * back with a press, and its post_id=42 ends up as the first parameter of the post's screen.
 */
const comment = {
  messageId: '1',
  data: { sender: 'corvex', title: 'Marek', sub_title: 'Yes!', route: 'route://post_detail?post_id=42' },
};
/**
 * Counts attempts, the refused ones included.
 */
const registered = () => backend.received.requests.filter(({ path }) => path === '/users/device');

// The fakes are shared by all tests here, so permission, counters and shown notifications would
// carry over.
beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(fakePush, { token: 'phone', isAllowed: true, requests: 0 });
  fakeNotifications.shown = [];
});
afterEach(() => jest.useRealTimers());

test('messages for a viewer show in their own way, and a press opens what they are about', async () => {
  const show = jest.spyOn(dialog, 'show');
  await openApp('solo');
  await pass(2);
  expect(registered()).toMatchObject([{ body: { token: 'phone' }, uid: 'viewer-solo' }]);

  act(() => fakePush.send(comment));
  expect(fakeNotifications.shown).toMatchObject([{ id: '1', title: 'Marek', body: 'Yes!' }]);
  // Without a title the alert falls back to a fixed one.
  act(() => fakePush.send({ data: {}, notification: { body: 'New films' } }));
  expect(show).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'Notification popup', message: 'New films' }),
  );

  show.mock.lastCall?.[0].onClose?.();
  // An object where a string belongs, cast to get past the types: text() must turn it down, so
  // that the fallback shows again and not the object.
  const title = { en: 'New films' } as unknown as string;
  act(() => fakePush.send({ data: {}, notification: { title, body: 'Every Friday' } }));
  expect(show).toHaveBeenLastCalledWith(
    expect.objectContaining({ title: 'Notification popup', message: 'Every Friday' }),
  );

  act(() => fakeNotifications.press(comment.data));
  await pass(1);
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'COMMUNITY_TAB',
    params: { screen: 'PostDetail', params: ['42', 'FROM_NOTIFICATION'] },
  });
});

test('a device that could not be registered is when its viewer comes back, unless they have signed out', async () => {
  backend.reset();
  backend.fail('POST /users/device', { status: 503 });
  const store = await startApp('solo');
  await pass(60);
  // One run of insist makes three attempts within the minute and then gives up, which leaves the
  // error that a return to the app reacts to.
  expect(registered()).toHaveLength(3);
  const comeBack = async () => {
    act(() => fakeAppState.set('background'));
    act(() => fakeAppState.set('active'));
    await pass(1);
  };
  await comeBack();
  expect(registered()).toHaveLength(4);
  await act(() => identity.signOut());
  // The return began a new run with one attempt so far. Its next ones would fall into this minute,
  // but each looks at the store first and finds nobody signed in.
  await pass(60);
  await comeBack();
  expect(selectUserLoggedIn(store.getState())).toBe(false);
  expect(registered()).toHaveLength(4);
});

// Where a press leads depends on the account, not on the permission: the last row refuses messages
// and still gets to the community.
test.each([
  [undefined, true, 'LOGIN'],
  ['noPlan', true, 'PLAN_FORM'],
  ['solo', false, 'COMMUNITY_TAB'],
] as const)('a press by %s (messages allowed: %s) leads to %s', async (login, isAllowed, screen) => {
  fakePush.isAllowed = isAllowed;
  await openApp(login);
  await pass(2);
  // Registering takes both an account and the permission: none for the first row, one for noPlan,
  // none for solo, who refuses.
  expect(registered()).toHaveLength(login && isAllowed ? 1 : 0);
  // Whoever isn't signed in must not even be asked for the permission.
  expect(fakePush.requests > 0).toBe(!!login);
  act(() => fakeNotifications.press(comment.data));
  await pass(1);
  expect(navigationRef.getCurrentRoute()?.name).toBe(screen);
});
