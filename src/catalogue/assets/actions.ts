import type { Asset } from '@/common/asset';
import { createAsyncAction } from '@/core/store/asyncAction';
import { createAction } from '@/core/store/createAction';

export type AssetsById = Record<string, Asset>;

export const fetchAsset = createAsyncAction<string, Asset>('FETCH_ASSET');
/** Loads those of the ids that are not held yet, or have grown old. */
export const fetchListedAssets = createAction<string[]>('FETCH_LISTED_ASSETS');
/** Goes on asking for listed titles that failed to load. */
export const fetchFailedAssets = createAction<string[]>('FETCH_FAILED_ASSETS');
export const setMultipleAssets = createAction<AssetsById>('SET_MULTIPLE_ASSETS');
/** It has left the catalogue. */
export const dropAsset = createAction<string>('DROP_ASSET');
export const resetAssets = createAction('RESET_ASSETS');
