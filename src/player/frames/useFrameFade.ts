import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import type { Frame } from '@/common/asset';
import { useVideoPlayerState } from '@/player/state/VideoPlayerContext';

const FADE_MS = 500;
const DELAY_MS = 1000;
/** Seconds before its end in which a frame's button fades away. */
const LEAVING_SECONDS = 1;

/** What can't be seen can't be pressed either: a second tap on one button must not hit the next. */
export function useFrameFade(frame?: Frame) {
  const isLeaving = useVideoPlayerState(
    ({ currentSecond }) => frame !== undefined && currentSecond + LEAVING_SECONDS >= frame.end,
  );
  const opacity = useRef(new Animated.Value(0)).current;
  const [isShown, setIsShown] = useState(false);

  useEffect(() => {
    if (frame) opacity.setValue(0);
  }, [frame, opacity]);

  useEffect(() => {
    if (!frame || isLeaving) return;
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: FADE_MS, useNativeDriver: false }).start();
    const timer = setTimeout(() => {
      setIsShown(true);
      fade(1);
    }, DELAY_MS);
    return () => {
      clearTimeout(timer);
      setIsShown(false);
      fade(0);
    };
  }, [frame, isLeaving, opacity]);

  return { opacity, isShown };
}
