/*
 * Leaves drawing to expo-image, adds the fade, and reduces its load event to the source with the
 * picture's size.
 */
import { Image } from 'expo-image';
import type { Picture as PictureType } from './types';

const FADE_MS = 180;

export const Picture: PictureType = ({ onLoad, ...props }) => (
  <Image transition={FADE_MS} {...props} onLoad={({ source }) => onLoad?.(source)} />
);
