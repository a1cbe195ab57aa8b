import type { ComponentType } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';

export interface PictureProps {
  source?: { uri?: string } | number;
  /** The whole picture, or the whole box filled; "cover" when absent. */
  contentFit?: 'cover' | 'contain';
  /** Which part stays in sight; "center" when absent. */
  contentPosition?: 'center' | 'left' | 'top';
  accessibilityLabel?: string;
  style?: StyleProp<ImageStyle>;
  testID?: string;
  /** With the picture's own size. */
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
}

/** A picture that is kept once loaded and fades in over its box. */
export type Picture = ComponentType<PictureProps>;
