/*
 * Shows what the viewer has begun and goes on playing at a press, without a stop at the title's
 * details. The positions are fetched again when the app comes back to the foreground, and
 * usePrepareContinueWatching joins them with the titles held. Until the first of those titles is
 * there, Carousel gets no collection and shows its skeleton.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useUpgradeToWatchHandler } from '@/catalogue/actions/useUpgradeToWatchHandler';
import { fetchListedAssets } from '@/catalogue/assets/actions';
import { fetchContinueWatching } from '@/catalogue/continueWatching/actions';
import { useMoveToAssetPlayer } from '@/catalogue/moves/useMoveToAssetPlayer';
import { useProgressBarRoom } from '@/catalogue/tiles/ProgressBar';
import { useReloadAfterFailure } from '@/catalogue/useReloadAfterFailure';
import { type Asset, DataType, PageComponentType, Watchable } from '@/common/asset';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { selectCurrentProfileUuid } from '@/core/user/selectors';
import { useAppStateChange } from '@/ui/common/useAppStateChange';
import { Carousel } from './Carousel';
import { usePrepareContinueWatching } from './usePrepareContinueWatching';

export const ContinueWatchingCarousel = memo(function ContinueWatchingCarousel({ id }: { id: string }) {
  const dispatch = useDispatch();
  // Positions are asked for on return to the app only while a profile is chosen.
  const hasProfile = !!useSelector(selectCurrentProfileUuid);
  useReloadAfterFailure(fetchContinueWatching.request(), DataType.CONTINUE_WATCHING);
  // Whoever has gone on with a film elsewhere would begin its download here at an old place.
  useAppStateChange({ onForeground: () => hasProfile && dispatch(fetchContinueWatching.request()) });
  const collection = usePrepareContinueWatching();
  const moveToAssetPlayer = useMoveToAssetPlayer();
  const { onUpgradeToWatchPress } = useUpgradeToWatchHandler();
  const { isSuccess: haveAssetsLoaded } = useRequestStatus(fetchListedAssets);
  const progressBarRoom = useProgressBarRoom();

  // Made anew at each drawing, which costs the tiles nothing because Carousel reads it through a
  // ref.
  const play = (asset: Asset) => {
    // A title that the plan doesn't cover leads to the upgrade instead of the player.
    if (asset.watchable === Watchable.PLAN_UPGRADE_REQUIRED) onUpgradeToWatchPress('page');
    else moveToAssetPlayer({ asset, shouldReturnToRootPage: true });
  };

  // No collection means that no positions are held, so there is no row at all, not even a
  // skeleton.
  if (!collection) return null;
  // One title is enough to show the row. With none, it counts as loading until the listed titles
  // have been fetched, and an empty row is drawn after that.
  const isLoading = !collection.assets?.length && !haveAssetsLoaded;
  // The skeleton is given the room of the progress bars as padding, which the loaded row doesn't
  // get.
  return (
    <View style={isLoading && { paddingBottom: progressBarRoom }}>
      <Carousel
        collection={isLoading ? undefined : collection}
        collectionType={PageComponentType.CONTINUE_WATCHING}
        sourceMetadata={{ source_type: 'continue_watching', source_id: id }}
        onItemPress={play}
      />
    </View>
  );
});
