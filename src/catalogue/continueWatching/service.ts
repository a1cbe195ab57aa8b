import { api } from '@/core/api/api';
import { device } from '@/platform/device';
import type { ProgressUpdate } from './actions';
import type { ContinueWatchingItem } from './records';

const path = '/favorites/watching';

export async function getContinueWatching(): Promise<ContinueWatchingItem[]> {
  const { data } = await api().get(path);
  return Object.values(data ?? []);
}

/** For a show: the episode watched last. */
export async function getAssetWatchingProgress(assetId: string): Promise<ContinueWatchingItem> {
  const { data } = await api().get(`${path}/${encodeURIComponent(assetId)}`);
  return data;
}

export async function sendWatchingProgress({
  continueWatchingItem,
  frames,
}: ProgressUpdate): Promise<ContinueWatchingItem> {
  const deviceId = await device.uniqueId();
  const { data } = await api().post(`${path}/${encodeURIComponent(continueWatchingItem.assetUuid)}`, {
    ...continueWatchingItem,
    frames,
    deviceId,
  });
  return data;
}
