import type { ContinueWatchingEvent } from '@/common/asset';
import { flag, type Members, number, record, text } from '@/common/shapes';

/** How far one profile has watched one movie or episode. */
export interface ContinueWatchingItem {
  assetUuid: string;
  /** An episode's show. */
  rootId?: string;
  /** An episode's season. */
  parentId?: string;
  currentSecond: number;
  finished?: boolean;
  event?: ContinueWatchingEvent;
  /** Milliseconds since the epoch. */
  createdAt?: number;
}

export type ContinueWatchingMap = Record<string, ContinueWatchingItem>;

/** Nothing rather than an empty map. */
export const mapOf = (items: ContinueWatchingItem[] = []): ContinueWatchingMap | undefined =>
  items.length ? Object.fromEntries(items.map((item) => [item.assetUuid, item])) : undefined;

export const itemMembers: Members<ContinueWatchingItem> = {
  assetUuid: text,
  rootId: text,
  parentId: text,
  currentSecond: number,
  finished: flag,
  event: text,
  createdAt: number,
};

export const itemShape = record(itemMembers, 'assetUuid', 'currentSecond');

/** The film or the show. */
export const titleOf = ({ rootId, assetUuid }: ContinueWatchingItem) => rootId ?? assetUuid;

export const isHalfWatched = (item?: ContinueWatchingItem): item is ContinueWatchingItem =>
  typeof item?.currentSecond === 'number' && item.currentSecond > 0 && !item.finished;

/** Of a show only the episode that was watched last counts. */
export function layOver(held: ContinueWatchingMap = {}, item: ContinueWatchingItem): ContinueWatchingMap {
  const others = Object.entries(held).filter(([, other]) => titleOf(other) !== titleOf(item));
  return { ...Object.fromEntries(others), [item.assetUuid]: item };
}
