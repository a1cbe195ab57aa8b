/*
 * Holds the values of the last successful load and keeps the same object while the loaded values
 * are equal, so selectors see no change. A differing answer replaces the whole set without
 * merging.
 */
import type { UnknownAction } from 'redux';
import type { RemoteConfigValues } from '@/platform/remoteConfig/types';
import { fetchRemoteConfig } from './actions';

export interface RemoteConfigState {
  remoteConfig?: RemoteConfigValues;
}

export function remoteConfigReducer(state: RemoteConfigState = {}, action: UnknownAction): RemoteConfigState {
  if (!fetchRemoteConfig.success.match(action)) return state;
  return isSame(state.remoteConfig, action.payload) ? state : { remoteConfig: action.payload };
}

/** The values are asked for again and again, and nearly always equal. */
function isSame(held: RemoteConfigValues | undefined, loaded: RemoteConfigValues) {
  // Equal counts plus a match for each loaded key rule out additions and removals. The entries are
  // objects, so their texts are compared.
  const keys = Object.keys(loaded);
  return (
    held !== undefined &&
    keys.length === Object.keys(held).length &&
    keys.every((key) => held[key]?.asString() === loaded[key]?.asString())
  );
}
