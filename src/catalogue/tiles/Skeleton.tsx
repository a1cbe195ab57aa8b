/*
 * Gives loading placeholders one shared pulse and hides them from screen readers.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Pulse } from '@/platform/pulse';

interface SkeletonProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Holds the bones of a placeholder, which breathe together. */
export const Skeleton = ({ children, style }: SkeletonProps) => (
  <View aria-hidden>
    <Pulse between={[0.04, 0.1]} style={style}>
      {children}
    </Pulse>
  </View>
);

/**
 * The caller's style comes last, so it can replace the radius and the colour as well as set the
 * size.
 */
export const Bone = ({ style }: { style: ViewStyle }) => (
  <View style={[{ borderRadius: 8, backgroundColor: 'white' }, style]} />
);
