/*
 * Runs the hook against a real store, a fake identity and a development backend that records the
 * requests it receives. Most checks come down to how many requests for the subscription arrived. A
 * test begins with start, which resets backend and identity and makes a new store; it then mounts
 * the hook as often as it needs and lets answers arrive with rest.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createStore } from '@/app/store';
import { setFirebaseUser, setUserSubscription, viewerChanged } from '@/core/user/actions';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { seededLogins } from '../../../dev-server/data/accounts';
import { connectBackend } from '../../../dev-server/testAdapter';
import { useFetchCurrentSubscription } from './useFetchCurrentSubscription';

const backend = connectBackend();
/**
 * Waiting inside act lets the answers and the state updates that follow them be applied before the
 * next expectation.
 */
const rest = (ms = 0) => act(() => new Promise((resolve) => setTimeout(resolve, ms)));
const requests = () =>
  backend.received.requests.filter(({ path }) => path === '/payments/subscription').length;

function start(login?: keyof typeof seededLogins, fetchOnMount?: boolean) {
  backend.reset();
  fakeIdentity.reset();
  const store = createStore();
  // Signs in at the fake identity first, as the store is then given whatever user that reports.
  // Without a name the viewer is anonymous.
  const enter = (next?: keyof typeof seededLogins) => {
    fakeIdentity.signIn(next ? seededLogins[next] : { provider: 'anonymous' });
    store.dispatch(setFirebaseUser(identity.currentUser() ?? undefined));
  };
  enter(login);
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const mount = () => renderHook(() => useFetchCurrentSubscription(fetchOnMount), { wrapper }).result;
  return { store, enter, mount };
}

test.each([
  ['with a subscription', 'solo', 'PAYU'],
  ['without one', 'noPlan', undefined],
] as const)(
  'rows that open together ask once for an account %s, later ones never',
  async (_, login, gateway) => {
    const { mount } = start(login);
    // Both mount before an answer can arrive, so the second has to join the request of the first.
    const [first, second] = [mount(), mount()];
    expect(first.current.isLoading).toBe(true);
    await rest();
    // Without a subscription the expected value is an empty object, which still fails if the store
    // holds undefined.
    expect(second.current).toMatchObject({ isLoading: false, subscription: { ...(gateway && { gateway }) } });
    expect(mount().current.isLoading).toBe(false);
    await rest();
    expect(requests()).toBe(1);
  },
);

test('nothing is asked for an anonymous viewer, nor before it is wanted', async () => {
  const anonymous = start().mount();
  await rest();
  expect(requests()).toBe(0);
  // Loading starts as true where no subscription is stored, and without a request nothing ends it.
  expect(anonymous.current.isLoading).toBe(true);

  const waiting = start('solo', false).mount();
  await rest();
  expect(requests()).toBe(0);
  await act(async () => {
    expect(await waiting.current.refresh()).toMatchObject({ gateway: 'PAYU' });
  });
});

test('a failure ends the loading and isn’t repeated by itself', async () => {
  const { mount } = start('solo');
  backend.fail('GET /payments/subscription', { status: 500 });
  const result = mount();
  await rest();
  expect(result.current).toMatchObject({ isLoading: false, error: expect.anything() });
  expect(requests()).toBe(1);
});

test('one whose payment was due is asked for again, once where the backend goes on naming the date', async () => {
  const { store, mount } = start('solo');
  const nextPaymentDate = '2027-01-01T00:00:00Z';
  const outdated = { gateway: 'PAYU', plan: { uuid: 'ended' }, nextPaymentDate } as const;
  store.dispatch(setUserSubscription(outdated));
  backend.fail('GET /payments/subscription', { status: 500, times: 1 });
  mount();
  await rest();
  backend.fail('GET /payments/subscription', { status: 200, body: outdated });
  // The first mount's request fails and marks nothing, so the next mount asks again. That answer
  // is marked as outdated on arrival, and the last mount adds no request: two in all.
  for (const _ of ['after the failure', 'another screen']) {
    expect(mount().current.subscription).toEqual(outdated);
    await rest();
  }
  expect(requests()).toBe(2);
});

test('an answer for an account that has left stores nothing', async () => {
  const { store, enter, mount } = start('solo');
  // Only the first request is slow, so the answer for solo comes after the switch to family. Were
  // it stored, the gateway would end as PAYU.
  backend.fail('GET /payments/subscription', { delay: 20, times: 1 });
  const result = mount();
  await rest();
  act(() => {
    store.dispatch(viewerChanged('account'));
    store.dispatch(setUserSubscription(undefined));
    enter('family');
  });
  await rest(40);
  expect(result.current.subscription?.gateway).toBe('GOOGLE');
});
