import { Image } from 'expo-image';
import type { Picture as PictureType } from './types';

const FADE_MS = 180;

export const Picture: PictureType = (props) => <Image transition={FADE_MS} {...props} />;
