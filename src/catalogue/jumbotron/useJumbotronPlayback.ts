/*
 * Works out what a hero row plays and which button it shows. Watching progress leads to the last
 * watched episode, which together with the asset gives the content to play; the button and the
 * trailer choice are derived from that. The returned asset can therefore differ from the one
 * passed in.
 */
import { useCallback } from 'react';
import { useButtonToDisplay } from '@/catalogue/actions/useButtonToDisplay';
import { useAsset } from '@/catalogue/assets/useAsset';
import { useAssetWatchingProgress } from '@/catalogue/continueWatching/useAssetWatchingProgress';
import { useMoveToPlayer } from '@/catalogue/moves/useMoveToPlayer';
import { getLastWatchedEpisodeUuid } from '@/catalogue/show/getLastWatchedEpisodeUuid';
import { type Asset, ContentType, getAssetContentWithType } from '@/common/asset';
import { isAssetLiveType } from '@/common/live';
import { useAssetWithContent } from '@/common/useAssetWithContent';
import { getAssetTrailer, shouldDisplayTrailerButtonOnJumbotron } from '@/common/watchButton';

/** What the watch button of a hero row says and plays. */
export function useJumbotronPlayback(asset: Asset) {
  const { continueWatchingProgress, isFetchingProgress, isFinished } = useAssetWatchingProgress(asset);
  const { asset: lastWatchedEpisodeDetails, isLoading: isLoadingEpisode } = useAsset(
    getLastWatchedEpisodeUuid(continueWatchingProgress),
  );
  // Until there is content to play, the row's own asset stands in, so the values below have an
  // asset to work with.
  const { assetWithContent = asset } = useAssetWithContent({ asset, lastWatchedEpisodeDetails, isFinished });
  const buttonToDisplay = useButtonToDisplay(assetWithContent);
  const trailer = getAssetTrailer(asset);
  const shouldDisplayTrailerButton = shouldDisplayTrailerButtonOnJumbotron(
    assetWithContent,
    trailer?.content,
  );
  const moveToPlayer = useMoveToPlayer();

  // The trailer replaces asset and content together, while parent stays the row's own asset even
  // when an episode is played.
  const onPressWatch = useCallback(() => {
    const type = isAssetLiveType(assetWithContent) ? ContentType.LIVE : ContentType.MAIN;
    const main = { asset: assetWithContent, content: getAssetContentWithType(assetWithContent, type) };
    moveToPlayer({
      ...(shouldDisplayTrailerButton ? trailer : main),
      parent: asset,
      shouldReturnToRootPage: true,
    });
  }, [asset, assetWithContent, shouldDisplayTrailerButton, trailer, moveToPlayer]);

  // Without progress, Number(undefined) is NaN and NaN > 0 is false, so a title never begun
  // doesn't count as being watched.
  return {
    asset: assetWithContent,
    buttonToDisplay,
    shouldDisplayTrailerButton,
    isWatchingProgress: Number(continueWatchingProgress?.currentSecond) > 0,
    isLoading: isFetchingProgress || isLoadingEpisode,
    isFinished,
    onPressWatch,
  };
}
