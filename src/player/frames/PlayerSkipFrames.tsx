import { useEffect, useMemo } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { FrameType } from '@/common/asset';
import { isPlayingAd } from '@/common/playlist';
import { useFrameSkip } from '@/common/useFrameSkip';
import { selectIsOnline } from '@/core/settings/selectors';
import { SIDE_MARGIN } from '@/player/controls/sideMargin';
import { useIsModalOpen } from '@/player/settings/useIsModalOpen';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { createStyles } from '@/ui/theme/useTheme';
import { EndingFrame } from './EndingFrame';
import { getActiveFrame, withLastingCredits } from './getActiveFrame';
import { SkipButton } from './SkipButton';
import { useFrameFade } from './useFrameFade';

const style = createStyles({
  layer: { ...StyleSheet.absoluteFill, zIndex: 21 },
  corner: { position: 'absolute', right: SIDE_MARGIN, bottom: 85 },
});

/** Follows the film through its marked stretches, and offers what each of them calls for while there is a connection. */
export function PlayerSkipFrames() {
  const { seekTo } = useVideoPlayerContext();
  const frame = useFrameUnderPosition();
  const { opacity, isShown } = useFrameFade(frame);
  const isCovered = useIsModalOpen();
  const isOnline = useSelector(selectIsOnline);
  const { onFrameSkip, onFrameHide, shouldHideFrame } = useFrameSkip({ setPlayerTime: seekTo });

  if (!isOnline || !frame || isPlayingAd(frame.type) || shouldHideFrame(frame.type)) return null;
  return (
    <Animated.View
      style={[style.layer, { opacity: isCovered ? 0 : opacity }]}
      pointerEvents={isShown ? 'box-none' : 'none'}
    >
      {frame.type === FrameType.CAPTIONS ? (
        <EndingFrame onWatchCredits={() => onFrameHide(FrameType.CAPTIONS)} />
      ) : (
        <View style={style.corner}>
          <SkipButton frame={frame} onFrameSkip={onFrameSkip} />
        </View>
      )}
    </Animated.View>
  );
}

/** Also tells the rest of the player, for which an advertisement break is a frame like the others. */
function useFrameUnderPosition() {
  const { setCurrentFrame, setIsPlayingAds } = useVideoPlayerContext();
  const duration = useVideoPlayerState(({ videoData }) => videoData?.duration);
  const marked = useVideoPlayerState(({ assetPlayback }) => assetPlayback?.frames);
  const frames = useMemo(() => withLastingCredits(marked, duration ?? 0), [marked, duration]);
  // Before the film has loaded its position says nothing, and a break at its start is already known. Without a stream
  // the film stands still.
  const frame = useVideoPlayerState(({ videoData, assetPlayback, currentSecond, currentFrame }) =>
    videoData && assetPlayback ? getActiveFrame(frames, currentSecond) : currentFrame,
  );

  useEffect(() => {
    setCurrentFrame(frame);
    setIsPlayingAds(isPlayingAd(frame?.type));
  }, [frame, setCurrentFrame, setIsPlayingAds]);

  return frame;
}
