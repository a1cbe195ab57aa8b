/*
 * Reads and edits the watchlist through one path, where the method tells the edits apart: PUT
 * adds, DELETE removes.
 */
import { list, record, text } from '@/common/shapes';
import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import type { WatchlistAnswer } from './actions';

const path = '/favorites/watchlist';
const answerShape = record<WatchlistAnswer>({ assetUuids: list(text) });

export async function getWatchlist(): Promise<WatchlistAnswer> {
  return recordOf(await api().get(path), answerShape);
}

export async function addToWatchlist(assetUuid: string) {
  await api().put(path, { assetUuid }, { isRepeatable: true });
}

/**
 * The uuid travels in the options as `data`, whereas `put` takes it as an argument.
 */
export async function removeFromWatchlist(assetUuid: string) {
  await api().delete(path, { data: { assetUuid }, isRepeatable: true });
}
