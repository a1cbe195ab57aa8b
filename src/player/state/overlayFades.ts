import { Animated } from 'react-native';
import { screenReader } from '@/platform/screenReader';
import type { VideoPlayerStore } from './videoPlayerStore';

const FADE_MS = 300;
const SHOWN_MS = 5000;

/**
 * Shows and hides the controls. A fade that starts ends the one before it, which then has no say any more: neither
 * does a broken fade-out hide them, nor does a broken fade-in hide them later.
 */
export function createOverlayFades({ dispatch, getState }: VideoPlayerStore, overlayOpacity: Animated.Value) {
  const setVisible = (payload: boolean) => dispatch({ type: 'isOverlayVisible', payload });

  /** Without them an ended film would leave an empty page, unless something else is shown there. */
  const mustStay = () => getState().isVideoEnded && !getState().isOverlayDisabled;

  const fade = (toValue: number, delay: number, onEnd: () => void) =>
    Animated.timing(overlayOpacity, { toValue, delay, duration: FADE_MS, useNativeDriver: false }).start(
      ({ finished }) => finished && onEnd(),
    );

  const fadeOutControls = (delay = 0) => {
    // Whoever has the controls read out is never through with them in time.
    if (delay && screenReader.isOn()) return;
    fade(0, delay, () => setVisible(false));
  };

  const fadeInControls = (isHiddenLater = true) => {
    // A press may have stopped them on their way out.
    if (getState().isOverlayDisabled) return fadeOutControls();
    setVisible(true);
    fade(1, 0, () => isHiddenLater && !mustStay() && fadeOutControls(SHOWN_MS));
  };

  return {
    fadeInControls,
    fadeOutControls,
    keepControls() {
      overlayOpacity.stopAnimation((opacity) =>
        opacity === 1 ? fadeOutControls(SHOWN_MS) : fadeInControls(),
      );
    },
    handleOnToggleControls() {
      overlayOpacity.stopAnimation((opacity) =>
        opacity === 0 || mustStay() ? fadeInControls() : fadeOutControls(),
      );
    },
    setIsOverlayVisible(isVisible: boolean) {
      if (!isVisible && mustStay()) return;
      // Else the next tap would find the controls half shown, and hide them.
      if (!isVisible) overlayOpacity.setValue(0);
      setVisible(isVisible);
    },
  };
}
