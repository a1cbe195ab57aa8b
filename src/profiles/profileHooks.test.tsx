/*
 * Tests the profile hooks against a real store, with a fake identity and the development server's
 * backend behind it. Each test calls start, which resets both fakes and returns a new store with a
 * mount function; hooks mounted by it share that store. Data is put in by dispatching actions, and
 * the outcome is read from the hooks' current results after pass has let time run.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createStore } from '@/app/store';
import { setAppOnline } from '@/core/settings/actions';
import {
  fetchUserDetails,
  fetchUserProfiles,
  setCurrentProfile,
  setFirebaseUser,
  setUserDetails,
  setUserProfiles,
} from '@/core/user/actions';
import type { Profile } from '@/core/user/records';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { seededLogins } from '../../dev-server/data/accounts';
import { connectBackend } from '../../dev-server/testAdapter';
import { useCheckForProfileLimit } from './useCheckForProfileLimit';
import { useCreateProfile } from './useCreateProfile';
import { useFetchProfiles } from './useFetchProfiles';
import { useUpdateProfile } from './useUpdateProfile';

const backend = connectBackend();

/**
 * Without an argument no time goes by, but promises and timers that are already due still get
 * their turn. act applies the resulting state changes before the next check.
 */
const pass = (seconds = 0) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
/**
 * A running total, so the checks below compare how far it has grown and not single requests.
 */
const profileRequests = () =>
  backend.received.requests.filter(({ path, method }) => `${method} ${path}` === 'GET /users/profile').length;

/**
 * Signing in comes before the store is filled: currentUser() is read once here, and a later
 * sign-in would not reach the store through this call. Without a login the user is anonymous.
 */
function start(login?: keyof typeof seededLogins) {
  backend.reset();
  fakeIdentity.reset();
  fakeIdentity.signIn(login ? seededLogins[login] : { provider: 'anonymous' });
  const store = createStore();
  store.dispatch(setFirebaseUser(identity.currentUser() ?? undefined));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  // The comma in <Result,> keeps a .tsx file from reading the type parameter as a JSX tag.
  const mount = <Result,>(hook: () => Result) => renderHook(hook, { wrapper }).result;
  return { store, mount };
}

/**
 * The name serves as the uuid too, so profiles within one test need different names.
 */
const profile = (name: string, pin?: string): Profile => ({
  uuid: name,
  name,
  pin,
  language: 'en',
  maturityRating: 21,
  defaultProfile: false,
  playbackSettings: {},
});

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// Cases without "chosen" expect no current profile. In the last one login is null and not left
// out, because a default replaces only undefined: null stays, turns into undefined at start, and
// signs in anonymously.
test.each([
  { who: 'several', profiles: [profile('Anna'), profile('Lucy')], asks: true },
  { who: 'a lone one with a PIN', profiles: [profile('Marek', '2580')], asks: true },
  { who: 'a lone one without', profiles: [profile('Tessa')], asks: false, chosen: 'Tessa' },
  { who: 'none', profiles: [], asks: false },
  { who: 'several, offline', profiles: [profile('Anna'), profile('Lucy')], isOnline: false, asks: false },
  { who: 'several, anonymous', profiles: [profile('Anna'), profile('Lucy')], login: null, asks: false },
])('profiles: $who', async ({ profiles, asks, chosen, isOnline = true, login = 'family' as const }) => {
  const { store, mount } = start(login ?? undefined);
  store.dispatch(setAppOnline(isOnline));
  store.dispatch(setUserProfiles(profiles));
  const result = mount(useFetchProfiles);
  // Checked before and after time passes: a lone profile is chosen by a request sent from an
  // effect, and the viewer must not be asked in the meantime either.
  expect(result.current.requireProfileSelect).toBe(asks);
  await pass();
  expect(result.current.currentProfile?.name).toBe(chosen);
  expect(result.current.requireProfileSelect).toBe(asks);
});

test('profiles that fail to load are asked for again with growing pauses, at once after a reconnection', async () => {
  const { store, mount } = start('solo');
  // Four failures cover the first request, two repeats and the one after the reconnection; the
  // fifth request gets the profiles.
  backend.fail('GET /users/profile', { status: 500, times: 4 });
  const result = mount(useFetchProfiles);
  // The account's id isn't in the store yet, and useFetchProfiles doesn't ask without it.
  expect(profileRequests()).toBe(0);
  act(() => {
    store.dispatch(setUserDetails({ uid: seededLogins.solo.uid }));
  });
  await pass(1);
  expect(profileRequests()).toBe(1);
  // Counted from the first check, the second request comes within 2 seconds. The third is still
  // missing 2 seconds after that and arrives in the 2 that follow, so the pause has grown.
  await pass(2);
  expect(profileRequests()).toBe(2);
  await pass(2);
  expect(profileRequests()).toBe(2);
  await pass(2);
  expect(profileRequests()).toBe(3);

  act(() => {
    store.dispatch(setAppOnline(false));
  });
  // Being offline stops the repeats, however long it lasts.
  await pass(20);
  expect(profileRequests()).toBe(3);
  act(() => {
    store.dispatch(setAppOnline(true));
  });
  // No time goes by here, so the fourth request comes from the return of the connection and not
  // from a pause that has run out.
  await pass();
  expect(profileRequests()).toBe(4);
  await pass(4);
  expect(result.current.currentProfile?.name).toBe('Tessa');
});

// Counts 2 and 3 stand on either side of a limit of 3, as 3 >= 3 already reaches it. A limit of 0
// counts as reached like an unknown one, and undefined values are never dispatched, so the store
// doesn't know them.
test.each([
  { limit: 3, count: 2, isReached: false },
  { limit: 3, count: 3, isReached: true },
  { limit: 0, count: 1, isReached: true },
  { limit: undefined, count: 1, isReached: true },
  { limit: 3, count: undefined, isReached: true },
])('a plan for $limit profiles, with $count of them', ({ limit, count, isReached }) => {
  const { store, mount } = start('family');
  if (limit !== undefined) {
    const plan = { uuid: 'plan', expireAt: '', adDriven: false, profileLimit: limit };
    store.dispatch(fetchUserDetails.success({ data: { uid: 'any', plan } }));
  }
  if (count !== undefined) {
    store.dispatch(setUserProfiles(Array.from({ length: count }, (_, index) => profile(`${index}`))));
  }
  expect(mount(useCheckForProfileLimit).current).toBe(isReached);
});

test('creations and updates tell how they end', async () => {
  const { store, mount } = start('family');
  store.dispatch(fetchUserProfiles.request({}));
  await pass();
  // The id given to the hook equals the name of the profile saved below; the creation's status is
  // looked up by that name.
  const created = mount(() => useCreateProfile('Ola'));
  act(() => created.current.saveProfile({ name: 'Ola', language: 'en', maturityRating: 7 }));
  expect(created.current.isLoading).toBe(true);
  await pass();
  expect(created.current).toMatchObject({ isLoading: false, requestError: undefined });
  // The list was loaded before the creation, and the new profile is expected at its end.
  const ola = store.getState().user.profiles?.at(-1);
  expect(ola?.name).toBe('Ola');

  store.dispatch(setCurrentProfile.success(ola));
  const updated = mount(() => useUpdateProfile(ola?.uuid));
  const onSuccess = jest.fn();
  // A PIN that isn't made of digits is refused, which gives the failure to check: an error text,
  // and no call of onSuccess.
  act(() => updated.current.handleUpdateProfile({ uuid: `${ola?.uuid}`, pin: 'no digits' }, onSuccess));
  await pass();
  expect(updated.current).toMatchObject({ isSuccess: false, requestError: expect.any(String) });
  act(() => updated.current.resetUpdateProfileStatus());
  expect(updated.current.requestError).toBeUndefined();
  expect(onSuccess).not.toHaveBeenCalled();

  // The same mounted hook is used again after the reset, so a failed update must not stand in the
  // way of the next one. onSuccess has then run once in all, for this update alone.
  act(() => updated.current.handleUpdateProfile({ uuid: `${ola?.uuid}`, pin: '1234' }, onSuccess));
  await pass();
  expect(updated.current.isSuccess).toBe(true);
  expect(onSuccess).toHaveBeenCalledTimes(1);
});
