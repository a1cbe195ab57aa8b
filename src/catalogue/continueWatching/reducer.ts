import type { UnknownAction } from 'redux';
import { viewerChanged } from '@/core/user/actions';
import {
  fetchContinueWatching,
  fetchContinueWatchingItem,
  placesRecalled,
  updateWatchingProgress,
} from './actions';
import { type Place, reducePlaces } from './places';
import { type ContinueWatchingMap, layOver, mapOf } from './records';

/** From before the app's start: without a connection nobody can choose a profile, nor load its list. */
export interface LastList {
  account: string;
  profile: string;
  items?: ContinueWatchingMap;
}

export interface ContinueWatchingState {
  /** What the backend has of whoever watches. Absent, never empty, while nothing is half watched. */
  continueWatchingData?: ContinueWatchingMap;
  lastList?: LastList;
  /** What the backend doesn't have yet, of everybody who has watched on this device. */
  places: Place[];
}

export function continueWatchingReducer(
  state: ContinueWatchingState = { places: [] },
  action: UnknownAction,
): ContinueWatchingState {
  const { continueWatchingData: held } = state;
  if (fetchContinueWatching.success.match(action)) {
    return { ...state, continueWatchingData: mapOf(action.payload) };
  }
  if (fetchContinueWatchingItem.success.match(action)) {
    const item = action.payload;
    return { ...state, continueWatchingData: { ...held, [item.assetUuid]: item } };
  }
  if (updateWatchingProgress.success.match(action)) {
    return { ...state, continueWatchingData: layOver(held, action.payload) };
  }
  if (viewerChanged.match(action)) {
    const { places, lastList } = state;
    return action.payload === 'account' ? { places } : { places, lastList };
  }
  const places = reducePlaces(state.places, action);
  if (placesRecalled.match(action)) return { ...state, lastList: action.payload.lastList, places };
  return places === state.places ? state : { ...state, places };
}
