import type { Splash } from './types';

export const splash: Splash = {
  films: {
    portrait: require('../../../assets/splash/splash_portrait.mp4'),
    landscape: require('../../../assets/splash/splash_landscape.mp4'),
  },
  playsToEnd: false,
};
