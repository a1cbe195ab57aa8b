/*
 * Chooses the asset that playback starts with and memoizes the choice. Movies and live assets
 * stand for themselves. Others give way to the last watched episode unless they are finished, then
 * to the first episode of a season, and stand for themselves if there is none.
 */
import { useMemo } from 'react';
import { type Asset, AssetType } from './asset';
import { isAssetLiveType } from './live';
import { sortByOrder } from './sort';

interface WatchedAsset {
  asset?: Asset;
  isFinished?: boolean;
  lastWatchedEpisodeDetails?: Asset;
}

function findAssetWithContent({ asset, isFinished, lastWatchedEpisodeDetails }: WatchedAsset) {
  if (!asset || asset.type === AssetType.MOVIE || isAssetLiveType(asset)) return asset;
  if (lastWatchedEpisodeDetails && !isFinished) return lastWatchedEpisodeDetails;
  // The sort works in place, but on the new array that filter made, so the asset's own children
  // keep their order. Empty seasons go first, or an empty season 1 would win over one with
  // episodes.
  const seasons = sortByOrder(asset.children?.filter(({ children }) => children?.length)) ?? [];
  // Season 0 holds the extras.
  const firstSeason = seasons.find(({ order }) => order === 1) ?? seasons[0];
  // Episodes are taken in the order given; just the seasons are sorted.
  return firstSeason?.children?.[0] ?? asset;
}

/** What the watch button plays: the asset itself, or the episode to go on or begin with. */
export function useAssetWithContent({ asset, isFinished, lastWatchedEpisodeDetails }: WatchedAsset) {
  const assetWithContent = useMemo(
    () => findAssetWithContent({ asset, isFinished, lastWatchedEpisodeDetails }),
    [asset, isFinished, lastWatchedEpisodeDetails],
  );
  return { assetWithContent };
}
