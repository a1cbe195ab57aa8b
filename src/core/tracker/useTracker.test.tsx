/*
 * Tests the tracking hook against a real user store and a fake tracker that records what is sent.
 * Each test renders the hook once, changes the viewer by dispatching actions, and then compares
 * the recorded events and their contexts.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { combineReducers } from 'redux';
import { EventContext, SchemaVersion, TrackEvent } from '@/common/analytics';
import { createSagaStore } from '@/core/store/createSagaStore';
import { setCurrentProfile, setFirebaseUser, setUserDetails, viewerChanged } from '@/core/user/actions';
import type { Profile } from '@/core/user/records';
import { userReducer } from '@/core/user/reducer';
import { fakeBuildSettings } from '@/platform/buildSettings/fake';
import { device } from '@/platform/device/fake';
import { fakeTracker } from '@/platform/tracker/fake';
import { useTracker } from './useTracker';

const profile: Profile = {
  uuid: 'p1',
  name: 'Anna',
  language: 'en',
  maturityRating: 21,
  defaultProfile: true,
  playbackSettings: {},
};

async function start() {
  const store = createSagaStore(combineReducers({ user: userReducer }), []);
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(useTracker, { wrapper });
  await act(async () => {}); // The installation id arrives.
  // Signing in takes two steps: the identity, which renews the right to send a login event, and
  // the account details, without which ordinary events are dropped.
  const signIn = (uid: string) =>
    act(() => {
      store.dispatch(setFirebaseUser({ uid, isAnonymous: false, providerData: [] }));
      store.dispatch(setUserDetails({ uid }));
    });
  // Taken once and used after later sign-ins, which works because the function reads the store at
  // each call.
  return { store, signIn, track: result.current.trackEvent };
}

/**
 * The event's name stands between the first two slashes of its schema.
 */
const sent = () => fakeTracker.events.map(({ event }) => event.schema.split('/')[1]);
const contexts = () => fakeTracker.events.at(-1)?.contexts;
const clientContext = {
  schema: 'iglu:com.vestrel/client_context/jsonschema/1-0-0',
  data: { client_id: 'test', client_version: device.appVersion },
};

// The recorded events are shared by the tests, so they are cleared before each.
beforeEach(() => fakeTracker.reset());

test('"application_ready" leaves once, "application_login" once for each sign-in, both without the user', async () => {
  const { store, signIn, track } = await start();
  const login = () => track({ event: TrackEvent.APPLICATION_LOGIN, version: SchemaVersion.V310 });
  track({ event: TrackEvent.APPLICATION_READY });
  // Only the identity is known here, not the account. Going from no identity to `anna` clears
  // nothing, so the login sent next is the one that counts for this sign-in.
  act(() => void store.dispatch(setFirebaseUser({ uid: 'anna', isAnonymous: false, providerData: [] })));
  login();
  signIn('anna');
  // Dropped: the identity is still `anna`, so the login counts as sent.
  login();
  track({ event: TrackEvent.APPLICATION_READY });
  expect(sent()).toEqual(['application_ready', 'application_login']);
  expect(fakeTracker.events.at(-1)).toEqual({
    event: { schema: 'iglu:com.vestrel/application_login/jsonschema/3-1-0', data: {} },
    contexts: [clientContext],
  });

  // The identity goes and comes back, which allows a second login for `anna`; the switch to `ben`
  // allows the third.
  act(() => void store.dispatch(viewerChanged('account')));
  signIn('anna');
  login();
  signIn('ben');
  login();
  expect(sent()).toEqual(['application_ready', ...Array(3).fill('application_login')]);
});

test('other events wait for nobody: without a known account they are dropped', async () => {
  const { store, signIn, track } = await start();
  expect(track({ event: TrackEvent.SEARCH })).toBeUndefined();
  signIn('anna');
  // The dropped event is not kept and sent after sign-in.
  expect(sent()).toEqual([]);

  track({
    event: TrackEvent.SEARCH,
    eventContext: { context: EventContext.PLAYBACK_CONTEXT, data: { a: 1 } },
  });
  const user = (profile_id: string) => ({
    schema: 'iglu:com.vestrel/user_context/jsonschema/1-1-0',
    data: { account_id: 'anna', profile_id, installation_id: 'installation-1' },
  });
  const playback = { schema: 'iglu:com.vestrel/playback_context/jsonschema/1-0-0', data: { a: 1 } };
  // Until a profile is chosen, the account's id stands in as the profile's. The event's own
  // context comes last.
  expect(contexts()).toEqual([user('anna'), clientContext, playback]);

  act(() => void store.dispatch(setCurrentProfile.success(profile)));
  track({ event: TrackEvent.SEARCH });
  // The context given with the earlier event does not carry over to this one.
  expect(contexts()).toEqual([user('p1'), clientContext]);
});

test.each([
  ['development', 'dev'],
  ['staging', 'staging'],
  ['', ''],
])('the environment "%s" is the client "%s"', async (ENVIRONMENT, client_id) => {
  fakeBuildSettings.set({ ENVIRONMENT });
  const { track } = await start();
  track({ event: TrackEvent.APPLICATION_READY });
  // No one is signed in, so the client context is the first and only one.
  expect(contexts()?.[0]?.data).toMatchObject({ client_id });
  fakeBuildSettings.set();
});
