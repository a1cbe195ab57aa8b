/*
 * Reads the ratings and their outdated marks from the store.
 */
import type { ThumbRatingState } from './reducer';

interface WithThumbRating {
  thumbRating: ThumbRatingState;
}

export const selectThumbRating = (state: WithThumbRating) => state.thumbRating.thumbRatingData;

/**
 * Undefined means that no rating is held yet; a title known to be unrated gives NONE.
 */
export const selectAssetThumbRating = (state: WithThumbRating, assetId: string | undefined) =>
  assetId ? selectThumbRating(state)?.[assetId] : undefined;

export const selectIsThumbRatingOutdated = ({ thumbRating }: WithThumbRating, assetId = '') =>
  !!thumbRating.outdated?.includes(assetId);
