import { CANCEL } from 'redux-saga';
import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { device } from '@/platform/device';
import type { ProgressUpdate } from './actions';
import type { ContinueWatchingItem } from './records';

const path = '/favorites/watching';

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

async function postProgress({ continueWatchingItem, frames }: ProgressUpdate, signal: AbortSignal) {
  const deviceId = await device.uniqueId();
  const body = { ...continueWatchingItem, frames, deviceId };
  const address = `${path}/${encodeURIComponent(continueWatchingItem.assetUuid)}`;
  return recordOf(await api().post(address, body, { signal }));
}
