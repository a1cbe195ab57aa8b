import type { Splash } from './types';

export const splash: Splash = {
  films: { portrait: 'portrait.mp4', landscape: 'landscape.mp4' },
  playsToEnd: true,
};
