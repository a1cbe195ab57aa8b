/*
 * Defines the actions that load and change a title's thumb rating, with the data they carry.
 */
import { createAsyncAction } from '@/core/store/asyncAction';

export const ThumbRatingStatus = { LIKE: 'LIKE', DISLIKE: 'DISLIKE', NONE: 'NONE' } as const;
export type ThumbRatingStatus = (typeof ThumbRatingStatus)[keyof typeof ThumbRatingStatus];

export interface ThumbRating {
  assetUuid: string;
  like: ThumbRatingStatus;
}

export interface ThumbRatingEdit {
  /**
   * NONE asks for the rating to be removed.
   */
  assetUuid: string;
  actionType: ThumbRatingStatus;
}

export const fetchAssetThumbRating = createAsyncAction<string, ThumbRating>('FETCH_ASSET_THUMB_RATING');
/**
 * Success carries the edit itself, so it can be stored without loading again.
 */
export const editAssetThumbRating = createAsyncAction<ThumbRatingEdit, ThumbRatingEdit>(
  'EDIT_ASSET_THUMB_RATING',
);
