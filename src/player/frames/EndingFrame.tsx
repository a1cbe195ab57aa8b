/*
 * Chooses one of three frames by the next episode: one that can be watched is offered, one that
 * needs a higher plan leads to the upgrade, and otherwise recommendations for the current asset
 * appear. Whichever it is, the same callback takes the viewer back to the credits.
 */
import { isAssetWatchable, Watchable } from '@/common/asset';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { NextEpisodeFrame } from './NextEpisodeFrame';
import { RecommendationFrame } from './RecommendationFrame';
import { UpgradeNextEpisode } from './UpgradeNextEpisode';

interface EndingFrameProps {
  onWatchCredits: () => void;
}

/** What comes after the film, offered while its credits run. */
export function EndingFrame({ onWatchCredits }: EndingFrameProps) {
  const { changeEpisode } = useVideoPlayerContext();
  const asset = useVideoPlayerState((state) => state.asset);
  const nextEpisode = useVideoPlayerState((state) => state.nextEpisode);

  if (!asset) return null;
  if (nextEpisode && isAssetWatchable(nextEpisode.watchable)) {
    return (
      <NextEpisodeFrame
        nextEpisode={nextEpisode}
        onWatchNextEpisode={() => changeEpisode(nextEpisode)}
        onWatchCredits={onWatchCredits}
      />
    );
  }
  if (nextEpisode?.watchable === Watchable.PLAN_UPGRADE_REQUIRED) {
    return <UpgradeNextEpisode onWatchCredits={onWatchCredits} />;
  }
  // Reached without a next episode, and also with one that is barred for another reason than the
  // plan.
  return <RecommendationFrame assetId={asset.id} onHide={onWatchCredits} />;
}
