import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PulseProps {
  /** The opacities between which it breathes, without end. */
  between: readonly [number, number];
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export const PULSE_MS = 1800;
