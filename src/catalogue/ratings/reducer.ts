/*
 * Keeps thumb ratings by asset id, fed by successful loads and edits alike. Aged data stays
 * readable but is listed as outdated until a new value for that asset arrives.
 */
import type { UnknownAction } from 'redux';
import { dataAged, viewerChanged } from '@/core/user/actions';
import { editAssetThumbRating, fetchAssetThumbRating, type ThumbRatingStatus } from './actions';

export interface ThumbRatingState {
  thumbRatingData?: Record<string, ThumbRatingStatus>;
  /** The ids of the titles whose ratings are still to be loaded anew. */
  outdated?: string[];
}

export function thumbRatingReducer(state: ThumbRatingState = {}, action: UnknownAction): ThumbRatingState {
  // Builds both fields, so the old state needn't be spread. NONE is stored too: a key means that
  // the rating is known, not that there is one.
  const hold = (assetUuid: string, like: ThumbRatingStatus) => ({
    outdated: state.outdated?.filter((id) => id !== assetUuid),
    thumbRatingData: { ...state.thumbRatingData, [assetUuid]: like },
  });

  if (fetchAssetThumbRating.success.match(action)) {
    return hold(action.payload.assetUuid, action.payload.like);
  }
  if (editAssetThumbRating.success.match(action)) {
    return hold(action.payload.assetUuid, action.payload.actionType);
  }
  if (dataAged.match(action)) return { ...state, outdated: Object.keys(state.thumbRatingData ?? {}) };
  if (viewerChanged.match(action)) return {};
  return state;
}
