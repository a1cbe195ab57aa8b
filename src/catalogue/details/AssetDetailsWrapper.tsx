/*
 * Fits a movie or live item to the general details page: picks the watch button and trailer, and
 * passes on the viewer's progress. It loads no progress itself; the caller supplies it along with
 * the decision to show it.
 */
import { useButtonToDisplay } from '@/catalogue/actions/useButtonToDisplay';
import type { ContinueWatchingItem } from '@/catalogue/continueWatching/records';
import { ProgressBar } from '@/catalogue/tiles/ProgressBar';
import type { Asset } from '@/common/asset';
import { isAssetLiveType } from '@/common/live';
import { getAssetTrailer } from '@/common/watchButton';
import { DetailsPage } from './DetailsPage';

interface AssetDetailsWrapperProps {
  /** A movie or a live item. */
  asset: Asset;
  onWatchPress: () => void;
  /**
   * Governs both the button's continue state and the progress bar, so the two can't disagree. Left
   * out, no bar is rendered even if an item is given.
   */
  shouldDisplayContinueWatching?: boolean;
  continueWatching?: {
    continueWatchingItem?: ContinueWatchingItem;
    isFetchingProgress: boolean;
    isFinished: boolean;
  };
}

export function AssetDetailsWrapper({
  asset,
  onWatchPress,
  shouldDisplayContinueWatching,
  continueWatching,
}: AssetDetailsWrapperProps) {
  // useButtonToDisplay is a hook called among the props, which works because it runs
  // unconditionally on each render.
  return (
    <DetailsPage
      asset={asset}
      testPrefix={isAssetLiveType(asset) ? 'Live' : 'Movie'}
      watchButton={{
        buttonToDisplay: useButtonToDisplay(asset),
        onPress: onWatchPress,
        continueWatching: shouldDisplayContinueWatching,
        isLoading: continueWatching?.isFetchingProgress,
        isFinished: continueWatching?.isFinished,
      }}
      trailer={getAssetTrailer(asset)}
      progress={
        shouldDisplayContinueWatching && (
          <ProgressBar
            type="details"
            showTime
            duration={asset.duration}
            progress={continueWatching?.continueWatchingItem?.currentSecond}
          />
        )
      }
    />
  );
}
