import type { ContinueWatchingItem } from '@/catalogue/continueWatching/records';

/** The episode to go on with; nothing for what has no season, and for what has only been opened. */
export function getLastWatchedEpisodeUuid(item: ContinueWatchingItem | undefined) {
  return item?.parentId && Number(item.currentSecond) > 0 ? item.assetUuid : undefined;
}
