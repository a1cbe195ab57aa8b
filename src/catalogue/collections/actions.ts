import { createAction } from '@reduxjs/toolkit';
import { createAsyncAction } from '@/core/store/asyncAction';
import type { Collection, WatchedAsset } from './records';

export const fetchCollection = createAsyncAction<string, { collectionId: string; collection: Collection }>(
  'FETCH_COLLECTION',
);
export const updateContinueWatchingCollection = createAction<WatchedAsset>(
  'UPDATE_CONTINUE_WATCHING_COLLECTION',
);
export const resetCollections = createAction('RESET_COLLECTIONS');
