/*
 * Reads position and length of the television's film once and shares them between the timeline and
 * the buttons, so both show and move the same position.
 */
import type { Asset } from '@/common/asset';
import { useMediaStatus } from './mediaStatus';
import { PlaybackButtons } from './PlaybackButtons';
import { Timeline } from './Timeline';
import { useTelevisionPosition } from './useTelevisionPosition';

interface PlaybackControlsProps {
  asset: Asset;
  canSeek: boolean;
}

/** What counts from the position; on its own, because it renders every second. */
export function PlaybackControls({ asset, canSeek }: PlaybackControlsProps) {
  // Missing and zero lengths both become 0. The timeline gets that 0, but the buttons fall back to
  // the asset: with no length from the television and 5400 on the asset, they get 5400.
  const duration = useMediaStatus((status) => status?.mediaInfo?.streamDuration) || 0;
  const { currentSecond, moveTo } = useTelevisionPosition();
  return (
    <>
      {canSeek && <Timeline currentSecond={currentSecond} duration={duration} moveTo={moveTo} />}
      <PlaybackButtons
        canSeek={canSeek}
        currentSecond={currentSecond}
        duration={duration || asset.duration}
        moveTo={moveTo}
      />
    </>
  );
}
