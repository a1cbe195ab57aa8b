import type { SplashProps } from './types';

export const fakeSplash = { isPageThere: false };

export function Splash({ isPageThere }: SplashProps) {
  fakeSplash.isPageThere = isPageThere;
  return null;
}
