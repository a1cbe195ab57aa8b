import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import type { AppDataState } from '@/core/store/appActions';
import { RequestStatuses } from '@/core/store/asyncAction';
import { selectFirebaseUserId } from '@/core/user/selectors';
import { device } from '@/platform/device';
import { orientation } from '@/platform/orientation';
import { splash } from '@/platform/splash';
import { Video } from '@/platform/video';
import type { VideoHandle } from '@/platform/video/types';

const FADE_MS = 500;
const LONGEST_MS = 7000;
/** For films that come over the network. */
const LATEST_START_MS = 1000;
/** One request of the first page leads to the next. */
const QUIET_MS = 100;

type State = { app: AppDataState } & Parameters<typeof selectFirebaseUserId>[0];

const selectIsPageThere = (state: State) =>
  !!selectFirebaseUserId(state) &&
  state.app.requestActions.every(({ status }) => status !== RequestStatuses.PENDING);

const look = { backgroundColor: 'black' };

const markForErrorTracker = (player: VideoHandle | null) =>
  player?.setErrorTrackerCustomData?.(JSON.stringify({ splashScreenVideo: true }));

function useSplashScreenSource() {
  const [uri, setUri] = useState<string>();
  useEffect(() => {
    const held = device.isTablet ? orientation.current() : Promise.resolve('portrait' as const);
    held.then((side) => setUri(splash.films[side]));
  }, []);
  return uri;
}

/** Ends the film early where it would only be in the way. */
function useGiveWay(hide: () => void) {
  const isPageThere = useSelector(selectIsPageThere);
  const hasBegun = useRef(false);

  useEffect(() => {
    if (splash.playsToEnd || !isPageThere) return;
    const timer = setTimeout(hide, QUIET_MS);
    return () => clearTimeout(timer);
  }, [isPageThere, hide]);

  useEffect(() => {
    if (splash.playsToEnd) return;
    const timer = setTimeout(() => hasBegun.current || hide(), LATEST_START_MS);
    return () => clearTimeout(timer);
  }, [hide]);

  return useCallback(() => {
    hasBegun.current = true;
  }, []);
}

/** A film over the first page, which loads meanwhile. */
export function SplashScreen() {
  const [isShown, setIsShown] = useState(true);
  const [isFading, setIsFading] = useState(false);
  const opacity = useRef(new Animated.Value(1)).current;
  const uri = useSplashScreenSource();

  const hide = useCallback(() => {
    setIsFading(true);
    const fade = Animated.timing(opacity, { toValue: 0, duration: FADE_MS, useNativeDriver: true });
    fade.start(() => setIsShown(false));
  }, [opacity]);
  const noteBegin = useGiveWay(hide);

  useEffect(() => {
    const timer = setTimeout(hide, LONGEST_MS);
    return () => clearTimeout(timer);
  }, [hide]);

  if (!isShown) return null;
  return (
    <Animated.View
      aria-hidden
      pointerEvents={isFading ? 'none' : 'auto'}
      style={[StyleSheet.absoluteFill, look, { opacity }]}
    >
      {uri && (
        <Video
          ref={markForErrorTracker}
          source={{ uri }}
          resizeMode="cover"
          whenSoundRefused="mute"
          style={[StyleSheet.absoluteFill, look]}
          onReadyForDisplay={noteBegin}
          onEnd={hide}
          onError={hide}
        />
      )}
    </Animated.View>
  );
}
