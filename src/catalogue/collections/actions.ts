/*
 * Declares the two actions that change collections: one requests a collection by its id and
 * delivers it, the other carries one watched asset.
 */
import { createAsyncAction } from '@/core/store/asyncAction';
import { createAction } from '@/core/store/createAction';
import type { Collection, WatchedAsset } from './records';

export const fetchCollection = createAsyncAction<string, { collectionId: string; collection: Collection }>(
  'FETCH_COLLECTION',
);
export const updateContinueWatchingCollection = createAction<WatchedAsset>(
  'UPDATE_CONTINUE_WATCHING_COLLECTION',
);
