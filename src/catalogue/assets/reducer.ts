import type { UnknownAction } from 'redux';
import { viewerChanged } from '@/core/user/actions';
import { type AssetsById, fetchAsset, resetAssets, setMultipleAssets } from './actions';

export interface AssetsState {
  assetsData?: AssetsById;
}

export function assetsReducer(state: AssetsState = {}, action: UnknownAction): AssetsState {
  if (fetchAsset.success.match(action)) {
    return { assetsData: { ...state.assetsData, [action.payload.id]: action.payload } };
  }
  if (setMultipleAssets.match(action)) return { assetsData: { ...state.assetsData, ...action.payload } };
  if (resetAssets.match(action) || viewerChanged.match(action)) return {};
  return state;
}
