import type { Frame } from '@/common/asset';
import { createAsyncAction } from '@/core/store/asyncAction';
import { createAction } from '@/core/store/createAction';
import type { Owner, Place } from './places';
import type { ContinueWatchingItem } from './records';
import type { ContinueWatchingState } from './reducer';

export interface ProgressUpdate {
  continueWatchingItem: ContinueWatchingItem;
  frames?: Frame[];
  /** Whose place it is, if not that of whoever watches now. */
  owner?: Owner;
  /** The names of what the same viewer has saved here just before. */
  saved?: string[];
}

export const fetchContinueWatching = createAsyncAction<void, ContinueWatchingItem[]>(
  'FETCH_CONTINUE_WATCHING',
);
export const fetchContinueWatchingItem = createAsyncAction<string, ContinueWatchingItem>(
  'FETCH_CONTINUE_WATCHING_ITEM',
);
/** The viewer is there now; in the end, what the backend has of it. */
export const updateWatchingProgress = createAsyncAction<ProgressUpdate, ContinueWatchingItem>(
  'UPDATE_WATCHING_PROGRESS',
);

export const placeLeft = createAction<Place>('PLACE_LEFT');
/** Goes to the backend now: no other device was there since. */
export const placeSent = createAction<Place>('PLACE_SENT');
/** The backend needn't hear of it any more. */
export const placeSettled = createAction<Place>('PLACE_SETTLED');
/** What the device has kept from before the app's start. */
export const placesRecalled =
  createAction<Pick<ContinueWatchingState, 'lastList' | 'places'>>('PLACES_RECALLED');
/** Sends all places of a film or a show. */
export const sendPlaces = createAsyncAction<string>('SEND_PLACES');
