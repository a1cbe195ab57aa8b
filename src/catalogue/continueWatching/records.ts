import type { ContinueWatchingEvent } from '@/common/asset';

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

export function shouldAddContinueWatchingItemToState(item: ContinueWatchingItem | undefined) {
  return typeof item?.currentSecond === 'number' && item.currentSecond > 0 && !item.finished;
}
