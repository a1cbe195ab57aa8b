/*
 * Runs the saga in a real store with the reducers it needs, while the remote service and the crash
 * reports are fakes. One test goes through a refused load, a published set, an unchanged one and
 * an empty one, in this order, since each step builds on the state before it.
 */
import { combineReducers } from 'redux';
import { appReducer } from '@/core/store/appReducer';
import { selectIsError } from '@/core/store/appSelectors';
import { createSagaStore } from '@/core/store/createSagaStore';
import { userReducer } from '@/core/user/reducer';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { fakeRemoteConfig } from '@/platform/remoteConfig/fake';
import { fetchRemoteConfig, fetchRemoteConfigId } from './actions';
import { remoteConfigReducer } from './reducer';
import { RemoteConfigKey, selectRemoteConfig, selectRemoteConfigByKey } from './selectors';
import { remoteConfigSaga } from './watcher';

function start() {
  const store = createSagaStore(
    combineReducers({ app: appReducer, user: userReducer, remoteConfig: remoteConfigReducer }),
    [remoteConfigSaga],
  );
  const value = (key: RemoteConfigKey) => selectRemoteConfigByKey(key)(store.getState());
  const load = async () => {
    store.dispatch(fetchRemoteConfig.request());
    // Timers are faked, so waits within the load pass only as time is moved on here.
    await jest.advanceTimersByTimeAsync(6000);
  };
  return { store, value, load };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('keys have no value before the first load, then the remote one, else the default', async () => {
  const { value, load, store } = start();
  fakeRemoteConfig.refuse();
  await load();
  // The default is true, yet a failed load stores nothing, not even the defaults.
  expect(value(RemoteConfigKey.ASSET_RECOMMENDATION_ENABLED)).toBeUndefined();
  expect(selectIsError(store.getState(), fetchRemoteConfig.request.type, fetchRemoteConfigId)).toBe(true);
  // The name is the watcher's report prefix with the kind of failure and the error's name behind
  // it.
  expect(fakeCrashReports.reports.map(({ name }) => name)).toEqual(['saga/fetchRemoteConfig/error/Error']);

  fakeRemoteConfig.publish({ VIDEO_PLAYER_SCREEN_FIT: 'contain', FIREBASE_AUTH_FALLBACK_ENABLED: 'Yes' });
  await load();
  // Not published, so this is the default from the watcher, as is the false below.
  expect(value(RemoteConfigKey.ASSET_RECOMMENDATION_ENABLED)?.asBoolean()).toBe(true);
  expect(value(RemoteConfigKey.ENABLE_SIGN_OUT_ALL_DEVICES)?.asBoolean()).toBe(false);
  expect(value(RemoteConfigKey.VIDEO_PLAYER_SCREEN_FIT)?.asString()).toBe('contain');
  expect(value(RemoteConfigKey.FIREBASE_AUTH_FALLBACK_ENABLED)?.asBoolean()).toBe(true);

  const held = selectRemoteConfig(store.getState());
  await load();
  // toBe compares identity: an equal answer must leave the held object in place.
  expect(selectRemoteConfig(store.getState())).toBe(held);
  fakeRemoteConfig.publish({});
  await load();
  // With nothing published any more, 'contain' gives way to the default 'cover'.
  expect(value(RemoteConfigKey.VIDEO_PLAYER_SCREEN_FIT)?.asString()).toBe('cover');
});
