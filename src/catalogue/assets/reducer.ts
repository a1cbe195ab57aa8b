import isEqual from 'fast-deep-equal';
import type { UnknownAction } from 'redux';
import { viewerChanged } from '@/core/user/actions';
import { type AssetsById, dropAsset, fetchAsset, resetAssets, setMultipleAssets } from './actions';

export interface AssetsState {
  assetsData?: AssetsById;
}

export function assetsReducer(state: AssetsState = {}, action: UnknownAction): AssetsState {
  if (fetchAsset.success.match(action)) {
    const asset = action.payload;
    // Titles are asked for again and again, and nearly always equal.
    if (isEqual(state.assetsData?.[asset.id], asset)) return state;
    return { assetsData: { ...state.assetsData, [asset.id]: asset } };
  }
  if (setMultipleAssets.match(action)) return { assetsData: { ...state.assetsData, ...action.payload } };
  if (dropAsset.match(action)) {
    const { [action.payload]: dropped, ...others } = state.assetsData ?? {};
    return dropped ? { assetsData: others } : state;
  }
  if (resetAssets.match(action) || viewerChanged.match(action)) return {};
  return state;
}
