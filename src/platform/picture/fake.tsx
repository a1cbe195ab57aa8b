/*
 * Draws with React Native's own image; the two content props are taken out and have no effect.
 */
import { Image } from 'react-native';
import type { Picture as PictureType } from './types';

export const Picture: PictureType = ({ contentFit, contentPosition, onLoad, ...props }) => (
  <Image {...props} onLoad={({ nativeEvent }) => onLoad?.(nativeEvent.source)} />
);
