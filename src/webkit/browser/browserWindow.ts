import { useEffect, useRef, useState } from 'react';

const PHONE_WIDTH = 500;
const TABLET_WIDTH = 960;
const RESIZE_PAUSE = 50;

const readWindowSize = () => ({ width: window.innerWidth, height: window.innerHeight });

export function useWindowSize() {
  const [windowSize, setWindowSize] = useState(readWindowSize);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const readSoon = () => {
      clearTimeout(timer);
      timer = setTimeout(() => setWindowSize(readWindowSize()), RESIZE_PAUSE);
    };
    readSoon();
    window.addEventListener('resize', readSoon);
    return () => {
      clearTimeout(timer);
      window.removeEventListener('resize', readSoon);
    };
  }, []);

  return {
    windowSize,
    isTabletWindowSize: windowSize.width <= TABLET_WIDTH,
    isPhoneWindowSize: windowSize.width <= PHONE_WIDTH,
  };
}

const MODAL_ATTRIBUTE = 'data-modal-styles';

let openModals = 0;
let scrollPosition = 0;

function holdPage(value: string) {
  const { body } = document;
  // A second modal finds the page held already, and its position gone.
  if (openModals === 0) {
    scrollPosition = window.scrollY;
    body.style.top = `${-scrollPosition}px`;
  }
  openModals += 1;
  body.setAttribute(MODAL_ATTRIBUTE, value);
}

function releasePage() {
  openModals -= 1;
  if (openModals > 0) return;
  document.body.removeAttribute(MODAL_ATTRIBUTE);
  document.body.style.top = '';
  window.scrollTo({ top: scrollPosition, behavior: 'instant' });
}

/** The page behind an open modal doesn't scroll, and is where it was afterwards. */
export function useModalStyles(isOpen: boolean, value: string) {
  useEffect(() => {
    if (document.getElementById(MODAL_ATTRIBUTE)) return;
    const style = document.createElement('style');
    style.id = MODAL_ATTRIBUTE;
    style.textContent = `body[${MODAL_ATTRIBUTE}] { overflow: hidden; position: fixed; width: 100%; }`;
    document.head.append(style);
  }, []);

  useEffect(() => {
    if (!isOpen) return;
    holdPage(value);
    return releasePage;
  }, [isOpen, value]);
}

const PHONE = /Mobi|iPhone|iPod|BlackBerry|BB10|IEMobile|Windows Phone|webOS|Opera Mini|Kindle/i;
const TABLET = /Android|iPad|PlayBook|Silk/i;

export function isMobileOrTablet() {
  if (typeof navigator === 'undefined') return false;
  const { userAgent, maxTouchPoints } = navigator;
  // An iPad that asks for the desktop site calls itself a Macintosh; no Mac has a touch screen.
  const isDisguisedTablet = /Macintosh.*Safari/.test(userAgent) && maxTouchPoints > 1;
  return (PHONE.test(userAgent) && !/CrOS/.test(userAgent)) || TABLET.test(userAgent) || isDisguisedTablet;
}

let playerCount = 0;

/** Lets several players on one page be addressed apart. */
export function useUniquePlayerId() {
  const id = useRef<string>(undefined);
  id.current ??= `player${++playerCount}`;
  return id.current;
}
