import type { UnknownAction } from 'redux';
import { viewerChanged } from '@/core/user/actions';
import { editAssetThumbRating, fetchAssetThumbRating, type ThumbRatingStatus } from './actions';

export interface ThumbRatingState {
  thumbRatingData?: Record<string, ThumbRatingStatus>;
}

export function thumbRatingReducer(state: ThumbRatingState = {}, action: UnknownAction): ThumbRatingState {
  if (fetchAssetThumbRating.success.match(action)) {
    const { assetUuid, like } = action.payload;
    return { thumbRatingData: { ...state.thumbRatingData, [assetUuid]: like } };
  }
  if (editAssetThumbRating.success.match(action)) {
    const { assetUuid, actionType } = action.payload;
    return { thumbRatingData: { ...state.thumbRatingData, [assetUuid]: actionType } };
  }
  if (viewerChanged.match(action)) return {};
  return state;
}
