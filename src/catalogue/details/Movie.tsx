/*
 * Shows a film's details and joins them to the viewer's progress: the same progress data decide
 * whether to offer continuing and are passed on to the wrapper. Watching opens the MAIN content.
 */
import { useAssetWatchingProgress } from '@/catalogue/continueWatching/useAssetWatchingProgress';
import { useMoveToPlayer } from '@/catalogue/moves/useMoveToPlayer';
import { type Asset, ContentType, getAssetContentWithType } from '@/common/asset';
import { AssetDetailsWrapper } from './AssetDetailsWrapper';

export function Movie({ asset }: { asset: Asset }) {
  const moveToPlayer = useMoveToPlayer();
  // Without a progress record, Number(undefined) is NaN and the comparison with 0 is false, so
  // continuing isn't offered. At second 600 it is, once fetching is over and unless the film is
  // finished.
  const { continueWatchingProgress, isFetchingProgress, isFinished } = useAssetWatchingProgress(asset);
  return (
    <AssetDetailsWrapper
      asset={asset}
      shouldDisplayContinueWatching={
        !isFetchingProgress && !isFinished && Number(continueWatchingProgress?.currentSecond) > 0
      }
      continueWatching={{
        continueWatchingItem: continueWatchingProgress,
        isFetchingProgress,
        isFinished,
      }}
      onWatchPress={() => moveToPlayer({ asset, content: getAssetContentWithType(asset, ContentType.MAIN) })}
    />
  );
}
