import { CANCEL } from 'redux-saga';
import { ContinueWatchingEvent } from '@/common/asset';
import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { HttpError } from '@/core/api/http';
import { device } from '@/platform/device';
import type { ProgressUpdate } from './actions';
import { type ContinueWatchingItem, shouldAddContinueWatchingItemToState } from './records';

const path = '/favorites/watching';
const NOT_FOUND = 404;

export async function getContinueWatching(): Promise<ContinueWatchingItem[]> {
  const response = await api().get(path);
  const data = response.data || [];
  return Array.isArray(data) ? data : Object.values(recordOf(response));
}

/** For a show: the episode watched last. */
export async function getAssetWatchingProgress(assetId: string): Promise<ContinueWatchingItem> {
  const { data } = await api().get(`${path}/${encodeURIComponent(assetId)}`);
  return data;
}

/** Cancelled by a saga, it is never sent: it could wait for its token until another profile is current. */
export function sendWatchingProgress(update: ProgressUpdate): Promise<ContinueWatchingItem> {
  const request = new AbortController();
  return Object.assign(postProgress(update, request.signal), { [CANCEL]: () => request.abort() });
}

async function postProgress({ continueWatchingItem: item, frames }: ProgressUpdate, signal: AbortSignal) {
  const isNext = item.event === ContinueWatchingEvent.NEXT_INITIALIZED;
  const currentSecond = (isNext && (await findPlace(item.assetUuid))) || item.currentSecond;
  const deviceId = await device.uniqueId();
  const body = { ...item, currentSecond, frames, deviceId };
  const address = `${path}/${encodeURIComponent(item.assetUuid)}`;
  // The page may be closing.
  return recordOf(await api().post(address, body, { signal, isRepeatable: true, keepalive: true }));
}

/** Where the viewer has left an episode before; it is offered next, but not from its beginning again. */
async function findPlace(assetId: string) {
  try {
    const item = await getAssetWatchingProgress(assetId);
    return shouldAddContinueWatchingItemToState(item) ? item.currentSecond : undefined;
  } catch (error) {
    if (error instanceof HttpError && error.response?.status === NOT_FOUND) return undefined;
    throw error;
  }
}
