export interface SplashProps {
  /** A browser's viewer comes for a page, which the film may not hold up. On phones it plays to its end. */
  isPageThere: boolean;
}

export const FADE_MS = 500;
export const LONGEST_MS = 7000;
