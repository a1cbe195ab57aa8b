/*
 * Covers the app with a film, fades it out and then renders nothing. The film's end, its failure
 * and a timer all lead to hide, so a player that reports nothing can't keep the app covered.
 * keepLogo belongs before the first view, and the logo goes once Splash has mounted.
 */
import * as logo from 'expo-splash-screen';
import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated, Dimensions, Image, StyleSheet } from 'react-native';
import { device } from '@/platform/device';
import { Video } from '@/platform/video';
import type { VideoHandle } from '@/platform/video/types';
import { FADE_MS, LONGEST_MS, type SplashProps } from './types';

/** Else the system's logo goes with the first view, long before there is anything to show. */
export function keepLogo() {
  logo.preventAutoHideAsync().catch(() => undefined);
}

/** Called by whatever can come first: until then a phone shows nothing else. */
export const hideLogo = () => logo.hide();

const films = {
  portrait: require('../../../public/splash/portrait.mp4'),
  landscape: require('../../../public/splash/landscape.mp4'),
};

const look = { backgroundColor: 'black' };

/**
 * React calls a ref with null when the player goes, and a handle may lack the method.
 */
const markForErrorTracker = (player: VideoHandle | null) =>
  player?.setErrorTrackerCustomData?.(JSON.stringify({ splashScreenVideo: true }));

/**
 * A tablet window of 1024 by 768 gets the landscape film, one of 600 by 768 the portrait one. A
 * phone gets portrait however it is held.
 */
function chooseFilm() {
  const { width, height } = Dimensions.get('window');
  return device.isTablet && width > height ? films.landscape : films.portrait;
}

export function Splash(_: SplashProps) {
  const [isShown, setIsShown] = useState(true);
  const opacity = useRef(new Animated.Value(1)).current;
  // A tablet that is turned meanwhile doesn't begin anew.
  const [film] = useState(chooseFilm);

  const hide = useCallback(() => {
    const fade = Animated.timing(opacity, { toValue: 0, duration: FADE_MS, useNativeDriver: true });
    // The callback doesn't ask whether the fade finished, so an interrupted one removes the film
    // too.
    fade.start(() => setIsShown(false));
  }, [opacity]);

  useEffect(hideLogo, []);

  useEffect(() => {
    // Counts from mounting, not from the film's first picture: 7000 ms and a fade of 500 ms.
    const timer = setTimeout(hide, LONGEST_MS);
    return () => clearTimeout(timer);
  }, [hide]);

  if (!isShown) return null;
  return (
    <Animated.View aria-hidden style={[StyleSheet.absoluteFill, look, { opacity }]}>
      <Video
        ref={markForErrorTracker}
        source={{ uri: Image.resolveAssetSource(film).uri }}
        resizeMode="cover"
        mixesWithOthers
        style={[StyleSheet.absoluteFill, look]}
        onEnd={hide}
        onError={hide}
      />
    </Animated.View>
  );
}
