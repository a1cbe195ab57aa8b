import { CANCEL } from 'redux-saga';
import { ContinueWatchingEvent } from '@/common/asset';
import { list } from '@/common/shapes';
import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { ifFound } from '@/core/api/ifFound';
import { device } from '@/platform/device';
import type { Place } from './places';
import { type ContinueWatchingItem, isHalfWatched, itemShape } from './records';

const path = '/favorites/watching';
const pathOf = (assetId: string) => `${path}/${encodeURIComponent(assetId)}`;

/**
 * Gives the backend's dates in this device's time, since the clocks may be far apart: rather too early than too late, or
 * a place that was sent from here could seem newer than the next one.
 */
async function ask(address: string, headers?: Record<string, string>) {
  const askedAt = Date.now();
  const response = await api().get(address, { headers });
  // The header leaves out the milliseconds.
  const ahead = Date.parse(response.headers.date ?? '') + 1000 - askedAt;
  const toItem = (value: unknown) => {
    const item = itemShape(value);
    return item?.createdAt && ahead ? { ...item, createdAt: item.createdAt - ahead } : item;
  };
  return { response, toItem };
}

export async function getContinueWatching(): Promise<ContinueWatchingItem[]> {
  const { response, toItem } = await ask(path);
  const data = response.data || [];
  return list(toItem)(Array.isArray(data) ? data : Object.values(recordOf(response))) ?? [];
}

/** Others may be watching here by the time that a request leaves. */
const inTheNameOf = (profile?: string): Record<string, string> =>
  profile ? { 'x-profile-id': profile } : {};

/** For a show: the episode watched last. Without a profile that of whoever is watching. */
export async function getAssetWatchingProgress(assetId: string, profile?: string) {
  const { response, toItem } = await ask(pathOf(assetId), inTheNameOf(profile));
  return toItem(response.data);
}

/** The same for a title that may never have been watched. */
export const findWatchingProgress = (assetId: string, profile?: string) =>
  ifFound(getAssetWatchingProgress(assetId, profile));

/** Cancelled by a saga, it is never sent: it could wait for its token until another account is there. */
export function sendPlace(place: Place): Promise<ContinueWatchingItem> {
  const request = new AbortController();
  return Object.assign(postPlace(place, request.signal), { [CANCEL]: () => request.abort() });
}

async function postPlace(place: Place, signal: AbortSignal) {
  const { account, profile, isGuess, createdAt, known, ...item } = place;
  const isNext = item.event === ContinueWatchingEvent.NEXT_INITIALIZED;
  // It is offered next, but not from its beginning again.
  const before = isNext ? await findWatchingProgress(item.assetUuid, profile) : undefined;
  const { currentSecond } = isHalfWatched(before) ? before : item;
  const body = { ...item, currentSecond, deviceId: await device.uniqueId() };
  // The page may be closing.
  const options = { signal, headers: inTheNameOf(profile), isRepeatable: true, keepalive: true };
  const sentAt = Date.now();
  const answer = await api().post<ContinueWatchingItem>(pathOf(item.assetUuid), body, options);
  return { ...recordOf(answer, itemShape), createdAt: sentAt };
}
