/*
 * Stacks the gradients and the three groups of controls over the picture, and decides when they
 * are seen and when they can be touched. While the overlay is hidden nothing is mounted.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { useIsModalOpen } from '@/player/settings/useIsModalOpen';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { BottomWrapper } from './BottomWrapper';
import { GradientOverlay } from './GradientOverlay';
import { MiddleControls } from './MiddleControls';
import { TopBar } from './TopBar';

/**
 * Covers the whole picture, yet box-none lets taps between the buttons through to what lies below.
 */
const layer = { ...StyleSheet.absoluteFill, zIndex: 20 } as const;
/**
 * For the error state, in which the controls are also closed to touches; the gradients lie outside
 * the dimmed view and keep their strength.
 */
const lifeless = { opacity: 0.2 };

/** Everything that a tap on the picture brings. */
export function PlayerControlsOverlay() {
  const { overlayOpacity } = useVideoPlayerContext();
  const isOverlayVisible = useVideoPlayerState((state) => state.isOverlayVisible);
  const isInErrorState = useVideoPlayerState((state) => state.isInErrorState);
  // Under an open modal the controls turn transparent but stay mounted.
  const isCovered = useIsModalOpen();

  if (!isOverlayVisible) return null;
  return (
    <Animated.View style={[layer, { opacity: isCovered ? 0 : overlayOpacity }]} pointerEvents="box-none">
      <GradientOverlay />
      <View
        style={[StyleSheet.absoluteFill, isInErrorState && lifeless]}
        pointerEvents={isInErrorState ? 'none' : 'box-none'}
      >
        <TopBar />
        <MiddleControls />
        <BottomWrapper />
      </View>
    </Animated.View>
  );
}
