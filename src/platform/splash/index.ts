/*
 * Resolves the two bundled films to addresses by orientation, and states that they play to their
 * end.
 */
import { Image } from 'react-native';
import type { Splash } from './types';

export const splash: Splash = {
  films: {
    portrait: Image.resolveAssetSource(require('../../../assets/splash/splash_portrait.mp4')).uri,
    landscape: Image.resolveAssetSource(require('../../../assets/splash/splash_landscape.mp4')).uri,
  },
  playsToEnd: true,
};
