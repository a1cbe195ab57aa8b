import { CANCEL } from 'redux-saga';
import { ContinueWatchingEvent } from '@/common/asset';
import { flag, list, number, record, text } from '@/common/shapes';
import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { HttpError } from '@/core/api/http';
import { device } from '@/platform/device';
import type { Place } from './places';
import { type ContinueWatchingItem, isHalfWatched } from './records';

const path = '/favorites/watching';
const pathOf = (assetId: string) => `${path}/${encodeURIComponent(assetId)}`;
const NOT_FOUND = 404;

const itemShape = record<ContinueWatchingItem>(
  {
    assetUuid: text,
    rootId: text,
    parentId: text,
    currentSecond: number,
    finished: flag,
    event: text,
    createdAt: number,
  },
  'assetUuid',
  'currentSecond',
);

export async function getContinueWatching(): Promise<ContinueWatchingItem[]> {
  const response = await api().get(path);
  const data = response.data || [];
  return list(itemShape)(Array.isArray(data) ? data : Object.values(recordOf(response))) ?? [];
}

/** Others may be watching here by the time that a request leaves. */
const inTheNameOf = (profile?: string): Record<string, string> =>
  profile ? { 'x-profile-id': profile } : {};

/** For a show: the episode watched last. Without a profile that of whoever is watching. */
export async function getAssetWatchingProgress(assetId: string, profile?: string) {
  const { data } = await api().get(pathOf(assetId), { headers: inTheNameOf(profile) });
  return itemShape(data);
}

/** The same for a title that may never have been watched. */
export async function findWatchingProgress(assetId: string, profile?: string) {
  try {
    return await getAssetWatchingProgress(assetId, profile);
  } catch (error) {
    if (error instanceof HttpError && error.response?.status === NOT_FOUND) return undefined;
    throw error;
  }
}

/** Cancelled by a saga, it is never sent: it could wait for its token until another account is there. */
export function sendPlace(place: Place): Promise<ContinueWatchingItem> {
  const request = new AbortController();
  return Object.assign(postPlace(place, request.signal), { [CANCEL]: () => request.abort() });
}

async function postPlace(place: Place, signal: AbortSignal) {
  const { account, profile, isGuess, createdAt, ...item } = place;
  const isNext = item.event === ContinueWatchingEvent.NEXT_INITIALIZED;
  // It is offered next, but not from its beginning again.
  const before = isNext ? await findWatchingProgress(item.assetUuid, profile) : undefined;
  const { currentSecond } = isHalfWatched(before) ? before : item;
  const body = { ...item, currentSecond, deviceId: await device.uniqueId() };
  // The page may be closing.
  const options = { signal, headers: inTheNameOf(profile), isRepeatable: true, keepalive: true };
  return recordOf(await api().post<ContinueWatchingItem>(pathOf(item.assetUuid), body, options), itemShape);
}
