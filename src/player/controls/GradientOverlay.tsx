import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

const DARK = 'rgba(0, 0, 0, 0.8)';
const LIGHT = 'rgba(0, 0, 0, 0.3)';

const diagonal = {
  start: { x: 0, y: 0 },
  end: { x: 1, y: 1 },
  style: StyleSheet.absoluteFill,
  pointerEvents: 'none',
} as const;

/** Darkens the corners, where the controls are. */
export const GradientOverlay = () => (
  <>
    <LinearGradient {...diagonal} colors={[DARK, LIGHT]} locations={[0, 0.7538]} />
    <LinearGradient {...diagonal} colors={[LIGHT, DARK]} locations={[0.2462, 1]} />
  </>
);
