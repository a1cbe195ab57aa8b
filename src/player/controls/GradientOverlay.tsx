/*
 * Lays dark gradients between the picture and the controls, in one of two arrangements chosen by
 * whether a text track is selected. None of them takes touches.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { createStyles } from '@/ui/theme/useTheme';

/**
 * All three are black and differ only in opacity, so a fade never shifts the hue.
 */
const DARK = 'rgba(0, 0, 0, 0.8)';
const LIGHT = 'rgba(0, 0, 0, 0.3)';
const CLEAR = 'rgba(0, 0, 0, 0)';

/**
 * Shared by the layers that cover the whole picture, running from the top left corner to the
 * bottom right.
 */
const diagonal = {
  start: { x: 0, y: 0 },
  end: { x: 1, y: 1 },
  style: StyleSheet.absoluteFill,
  pointerEvents: 'none',
} as const;

const style = createStyles({
  top: { position: 'absolute', top: 0, left: 0, right: 0, height: 120 },
  bottom: { position: 'absolute', bottom: 0, left: 0, right: 0, height: 84 },
});

/** Darkens the corners, where the controls are. */
export function GradientOverlay() {
  // Without subtitles two mirrored diagonals overlap, their stops adding up to 1 (0.7538 and
  // 0.2462). In the top left corner 0.8 lies under 0.3, which together hide 1 - 0.2 × 0.7 = 0.86
  // of the picture.
  const hasSubtitles = useVideoPlayerState(({ selectedTextTrack }) => selectedTextTrack.type !== 'disabled');
  if (hasSubtitles) return <EdgeGradients />;
  return (
    <>
      <LinearGradient {...diagonal} colors={[DARK, LIGHT]} locations={[0, 0.7538]} />
      <LinearGradient {...diagonal} colors={[LIGHT, DARK]} locations={[0.2462, 1]} />
    </>
  );
}

/** The subtitles are part of the film, and lie just above the slider: there it stays light. */
const EdgeGradients = () => (
  <>
    <LinearGradient {...diagonal} colors={[LIGHT, LIGHT]} />
    <LinearGradient colors={[DARK, CLEAR]} style={style.top} pointerEvents="none" />
    <LinearGradient colors={[CLEAR, DARK]} style={style.bottom} pointerEvents="none" />
  </>
);
