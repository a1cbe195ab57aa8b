import type { Frame } from '@/common/asset';
import { createAsyncAction } from '@/core/store/asyncAction';
import { createAction } from '@/core/store/createAction';
import type { ContinueWatchingItem } from './records';

export interface ProgressUpdate {
  continueWatchingItem: ContinueWatchingItem;
  frames?: Frame[];
  /** Names the sender in the report of a failure. */
  source?: string;
}

export const fetchContinueWatching = createAsyncAction<void, ContinueWatchingItem[]>(
  'FETCH_CONTINUE_WATCHING',
);
export const fetchContinueWatchingItem = createAsyncAction<string, ContinueWatchingItem>(
  'FETCH_CONTINUE_WATCHING_ITEM',
);
export const updateWatchingProgress = createAsyncAction<ProgressUpdate, ContinueWatchingItem>(
  'UPDATE_WATCHING_PROGRESS',
);
/** The backend knows this place, which was asked to be saved. */
export const progressArrived = createAction<ContinueWatchingItem>('WATCHING_PROGRESS_ARRIVED');
