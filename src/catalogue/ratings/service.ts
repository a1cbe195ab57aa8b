/*
 * Reads, sets and removes ratings over the API, with the asset's id in the path for reading and in
 * the body for writing.
 */
import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import type { ThumbRating, ThumbRatingEdit } from './actions';

const path = '/favorites/like';

/** Nothing for an asset without a rating. */
export async function getThumbRatingForAsset(assetUuid: string): Promise<ThumbRating | undefined> {
  const response = await api().get(`${path}/${encodeURIComponent(assetUuid)}`);
  return response.data ? recordOf(response) : undefined;
}

/**
 * Takes LIKE or DISLIKE; the watcher sends NONE to the removal below.
 */
export async function addThumbRatingAsset({ assetUuid, actionType }: ThumbRatingEdit) {
  await api().put(path, { assetUuid, like: actionType }, { isRepeatable: true });
}

export async function removeThumbRatingForAsset({ assetUuid }: ThumbRatingEdit) {
  await api().delete(path, { data: { assetUuid }, isRepeatable: true });
}
