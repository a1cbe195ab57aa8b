/*
 * Shows nothing and notes what it is told: whether the logo is kept, and the last isPageThere
 * rendered.
 */
import type { SplashProps } from './types';

export const fakeSplash = { isPageThere: false, hasLogo: false };

export const keepLogo = () => {
  fakeSplash.hasLogo = true;
};
export const hideLogo = () => {
  fakeSplash.hasLogo = false;
};

export function Splash({ isPageThere }: SplashProps) {
  fakeSplash.isPageThere = isPageThere;
  return null;
}
