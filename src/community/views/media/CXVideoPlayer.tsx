/*
 * Plays one film over all the room it gets, with a press area, a mute button and a progress bar on
 * top. The host's videoCarouselCallback supplies the player; it receives the source, paused and
 * muted, and reports progress, loading and errors back into the state kept here. That state is
 * local, so stopping or muting here leaves the store untouched.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRetryOnline } from '@/core/settings/useRetryOnline';
import { TouchArea } from '@/platform/touchArea';
import { STYLES } from '../../client/theme';
import { useCXFeed } from '../../screens/startup/CXFeedContext';
import { useIsInFront } from '../../screens/startup/useIsInFront';
import { CXIcon } from '../kit/CXIcon';
import { CXLoader } from '../kit/CXLoader';
import { MissingMedia } from '../kit/MissingMedia';

const looks = StyleSheet.create({
  // The host's film is as high as the window, which the tab bar shares.
  box: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  touch: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  start: {
    width: 72,
    height: 72,
    borderRadius: 36,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  mute: {
    position: 'absolute',
    right: 16,
    bottom: 40,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  track: { position: 'absolute', right: 16, bottom: 20, left: 16, height: 3, backgroundColor: '#ffffff4d' },
  bar: { height: 3 },
});

interface CXVideoPlayerProps {
  url: string;
  /**
   * In the unit of the player's currentTime, as the bar divides one by the other. At 0 no bar is
   * drawn.
   */
  duration?: number;
}

/** A film on the whole screen: a press stops it and lets it go on. */
export function CXVideoPlayer({ url, duration = 0 }: CXVideoPlayerProps) {
  const { videoCarouselCallback } = useCXFeed();
  // Kept apart from isStopped, so a film that was playing goes on when the screen is in front
  // again, while one the viewer stopped stays stopped.
  const isInFront = useIsInFront();
  const [isStopped, setIsStopped] = useState(false);
  const [muted, setMuted] = useState(false);
  // Sets the width of the bar: 45 of a duration of 60 gives 75%, and 61 of 60 is held at 100%.
  const [position, setPosition] = useState(0);
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  useRetryOnline(hasFailed, () => setHasFailed(false));
  // This takes the player off the screen. When useRetryOnline clears the failure, the player is
  // mounted anew, while isStopped and muted keep their values because they live here.
  if (hasFailed) {
    return (
      <View style={looks.box}>
        <MissingMedia />
      </View>
    );
  }
  return (
    <View style={looks.box}>
      {videoCarouselCallback?.({
        source: url,
        paused: isStopped || !isInFront,
        muted,
        // Rounding down, 12.2 and 12.9 both give 12, so reports within the same second don't
        // change the position. Progress also shows that the film is running, which ends the
        // loader.
        setProgress({ currentTime }) {
          setPosition(Math.floor(currentTime));
          setIsLoading(false);
        },
        setLoading: setIsLoading,
        onError: () => setHasFailed(true),
      })}
      <TouchArea
        accessibilityRole="button"
        accessibilityLabel={isStopped ? 'Play' : 'Pause'}
        testID="Carousel__PlayPauseButton"
        onPress={() => setIsStopped(!isStopped)}
        style={looks.touch}
      >
        {isLoading && !isStopped && <CXLoader color="white" />}
        {isStopped && (
          <View style={looks.start}>
            <CXIcon drawing="Play" color="white" width={34} height={34} />
          </View>
        )}
      </TouchArea>
      <TouchArea
        accessibilityRole="button"
        accessibilityLabel={muted ? 'Sound on' : 'Sound off'}
        testID="Carousel__MuteButton"
        onPress={() => setMuted(!muted)}
        style={looks.mute}
      >
        <CXIcon drawing={muted ? 'VolumeOff' : 'Volume'} color="white" width={22} height={22} />
      </TouchArea>
      {duration > 0 && (
        <View style={looks.track}>
          <View
            style={[
              looks.bar,
              {
                width: `${Math.min(100, (100 * position) / duration)}%`,
                backgroundColor: STYLES.$COLORS.PRIMARY,
              },
            ]}
          />
        </View>
      )}
    </View>
  );
}
