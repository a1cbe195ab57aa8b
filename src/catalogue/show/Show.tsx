/*
 * Fills the details page of a show and ties its watch button to the episode to go on with. The
 * stored progress gives the id of that episode, its details are then loaded, and
 * useAssetWithContent picks the asset to play from these; the show itself stands in until there is
 * one. The button, the progress line and the first choice of season all follow from that asset.
 * The chosen season is kept here because the trailer depends on it as well as the page.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useButtonToDisplay } from '@/catalogue/actions/useButtonToDisplay';
import { useFreshAsset } from '@/catalogue/assets/useFreshAsset';
import { useAssetWatchingProgress } from '@/catalogue/continueWatching/useAssetWatchingProgress';
import { DetailsPage } from '@/catalogue/details/DetailsPage';
import { useMoveToPlayer } from '@/catalogue/moves/useMoveToPlayer';
import { ProgressBar } from '@/catalogue/tiles/ProgressBar';
import { type Asset, ContentType, getAssetContentWithType } from '@/common/asset';
import { useAssetWithContent } from '@/common/useAssetWithContent';
import { getAssetTrailer } from '@/common/watchButton';
import { useIsTablet } from '@/platform/device';
import { StyledText } from '@/ui/theme/StyledText';
import { getLastWatchedEpisodeUuid } from './getLastWatchedEpisodeUuid';

const looks = {
  belowTags: { marginTop: 20 },
  episode: { fontSize: 14, lineHeight: 20 },
  colon: { letterSpacing: 5 },
} as const;

/**
 * useButtonToDisplay is a hook although it is called among the props below, so no early return may
 * be put before it.
 */
export function Show({ asset }: { asset: Asset }) {
  const isTablet = useIsTablet();
  const moveToPlayer = useMoveToPlayer();
  // Everything below hangs on this item: without one no episode id is found, and so no progress is
  // shown.
  const { continueWatchingProgress: item, isFetchingProgress, isFinished } = useAssetWatchingProgress(asset);
  const { asset: lastWatchedEpisodeDetails, isLoading: isLoadingEpisode } = useFreshAsset(
    getLastWatchedEpisodeUuid(item),
  );
  const { assetWithContent: episode = asset } = useAssetWithContent({
    asset,
    lastWatchedEpisodeDetails,
    isFinished,
  });

  // The initial value counts for the first render only. Once the episode arrives, the effect below
  // moves the selection to its season; a choice made by the viewer then stays until the episode or
  // its parent changes.
  const [selectedSeasonId, setSelectedSeasonId] = useState(episode.parentId);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each other episode leads back to its season
  useEffect(() => setSelectedSeasonId(episode.parentId), [episode.id, episode.parentId]);

  // Holds the line back while progress is still being fetched, and drops it once the show is
  // finished.
  const hasProgress = lastWatchedEpisodeDetails && !isFetchingProgress && !isFinished;
  // Looked up for its number alone: order 2 with episode order 5 reads "S2E5", without leading
  // zeros. A season that isn't found leaves the place after the S empty.
  const season = asset.children?.find(({ id }) => id === episode.parentId);

  return (
    <DetailsPage
      asset={asset}
      testPrefix="Show"
      watchButton={{
        buttonToDisplay: useButtonToDisplay(episode),
        continueWatching: !!lastWatchedEpisodeDetails,
        isLoading: isFetchingProgress || isLoadingEpisode,
        isFinished,
        // Plays the episode, with the show passed along as its parent.
        onPress: () =>
          moveToPlayer({
            asset: episode,
            content: getAssetContentWithType(episode, ContentType.MAIN),
            parent: asset,
          }),
      }}
      trailer={getAssetTrailer(asset, selectedSeasonId)}
      progress={
        hasProgress && (
          <View style={!isTablet && looks.belowTags}>
            <StyledText weight="bold" numberOfLines={2} style={looks.episode}>
              {`S${season?.order ?? ''}E${episode.order ?? ''}`}
              <StyledText weight="bold" style={looks.colon}>
                :
              </StyledText>
              {episode.name}
            </StyledText>
            <ProgressBar type="details" showTime duration={episode.duration} progress={item?.currentSecond} />
          </View>
        )
      }
      selectedSeasonId={selectedSeasonId}
      setSelectedSeasonId={setSelectedSeasonId}
    />
  );
}
