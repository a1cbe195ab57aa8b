import type { Asset } from '@/common/asset';
import { sortByOrder } from '@/common/sort';

/** In the order in which they are watched; nothing for a season that isn't there or has none. */
export function getSeasonEpisodes(show: Asset, seasonId: string | undefined) {
  const episodes = show.children?.find(({ id }) => id === seasonId)?.children;
  return episodes?.length ? sortByOrder([...episodes]) : undefined;
}
