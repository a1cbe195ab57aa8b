import { act } from '@testing-library/react-native';
import { backend, openApp, pass } from '@/app/renderApp';
import { navigationRef } from '@/core/navigation/navigationRef';
import { dialog } from '@/platform/dialog';
import { fakeNotifications } from '@/platform/notifications/fake';
import { fakePush } from '@/platform/push/fake';

const comment = {
  messageId: '1',
  data: { sender: 'corvex', title: 'Marek', sub_title: 'Yes!', route: 'route://post_detail?post_id=42' },
};
const registered = () => backend.received.requests.filter(({ path }) => path === '/users/device');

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
  act(() => fakePush.send({ data: {}, notification: { body: 'New films' } }));
  expect(show).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'Notification popup', message: 'New films' }),
  );

  show.mock.lastCall?.[0].onClose?.();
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

test.each([
  [undefined, true, 'LOGIN'],
  ['noPlan', true, 'PLAN_FORM'],
  ['solo', false, 'COMMUNITY_TAB'],
] as const)('a press by %s (messages allowed: %s) leads to %s', async (login, isAllowed, screen) => {
  fakePush.isAllowed = isAllowed;
  await openApp(login);
  await pass(2);
  expect(registered()).toHaveLength(login && isAllowed ? 1 : 0);
  expect(fakePush.requests > 0).toBe(!!login);
  act(() => fakeNotifications.press(comment.data));
  await pass(1);
  expect(navigationRef.getCurrentRoute()?.name).toBe(screen);
});
