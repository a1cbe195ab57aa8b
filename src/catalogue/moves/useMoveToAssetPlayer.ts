/*
 * Picks the main content of an asset, adds the show if the asset is an episode, and hands both to
 * useMoveToPlayer.
 */
import { useCallback } from 'react';
import { type Asset, AssetType, ContentType, getAssetContentWithType } from '@/common/asset';
import { useGetAssetRoot } from './useGetAssetRoot';
import { useMoveToPlayer } from './useMoveToPlayer';

interface MainPlayback {
  asset: Asset;
  shouldReturnToRootPage?: boolean;
}

/** Plays an asset's main content; does nothing for one that has none. */
export function useMoveToAssetPlayer() {
  const getAssetRoot = useGetAssetRoot();
  const moveToPlayer = useMoveToPlayer();
  return useCallback(
    ({ asset, shouldReturnToRootPage }: MainPlayback) => {
      const content = getAssetContentWithType(asset, ContentType.MAIN);
      if (!content) return;
      // If the show isn't held yet, this call requests it and gives undefined, so the episode
      // starts without a parent.
      const parent = asset.type === AssetType.EPISODE ? getAssetRoot(asset) : undefined;
      moveToPlayer({ asset, content, parent, shouldReturnToRootPage });
    },
    [getAssetRoot, moveToPlayer],
  );
}
