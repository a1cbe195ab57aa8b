import { useEffect, useLayoutEffect } from 'react';
import { FADE_MS, LONGEST_MS, type SplashProps } from './types';

export const keepLogo = (): void => undefined;
export const hideLogo = (): void => undefined;

/** The page itself shows the film while the app loads, then its last picture: public/index.html. */
const film = document.querySelector<HTMLVideoElement>('#splash');

/** By the browser itself, because the first page's pictures keep scripts waiting. */
function leave() {
  if (!film) return;
  film.style.pointerEvents = 'none';
  film.animate({ opacity: 0 }, { duration: FADE_MS, fill: 'forwards' }).onfinish = () => film.remove();
}

export function Splash({ isPageThere }: SplashProps) {
  useLayoutEffect(() => {
    if (!film) return;
    // From beneath the app, where it gives way to whatever goes wrong, to its top.
    film.style.zIndex = '1';
    if (film.readyState < film.HAVE_CURRENT_DATA) leave();
    return () => film.remove();
  }, []);

  useLayoutEffect(() => {
    if (isPageThere) leave();
  }, [isPageThere]);

  useEffect(() => {
    const timer = setTimeout(leave, LONGEST_MS);
    return () => clearTimeout(timer);
  }, []);

  return null;
}
