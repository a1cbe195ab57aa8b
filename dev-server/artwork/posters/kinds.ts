import type { Design } from './design.ts';
import type { Frame } from './painter.ts';
import type { Box } from './title.ts';

/** What an image type needs. */
export interface Kind {
  frame: Frame;
  /** Where the name stands; absent where the interface writes it. */
  titleBox?: (design: Design, isLive: boolean) => Box;
  /** Nothing but the name, to stand on another picture. */
  isLogo?: boolean;
  isWide?: boolean;
  /** Where the name comes close to the subject, and may need a calmer ground. */
  shadeFrom?: 'left' | 'bottom';
}

const MARGIN = 14;

function poster(w: number, h: number, u: number): Kind {
  const titleBox = ({ title: { place, room } }: Design): Box => ({
    x: MARGIN,
    w: w - 2 * MARGIN,
    y: place === 'top' ? MARGIN + 4 : h * (1 - room) - MARGIN,
    h: h * room,
    across: 0.5,
    down: place === 'top' ? 0 : 1,
  });
  return { frame: { w, h, x: w / 2, u }, titleBox };
}

const wide = (x: number, u: number): Kind => ({ frame: { w: 320, h: 180, x, u } });

function besideSubject({ wide: { part } = {} }: Design, isLive: boolean): Box {
  const box = { x: 17, w: 136, y: 30, h: 120, across: 0, down: 0.5 };
  // Below the badge that says so, which takes nearly half of a small picture.
  if (isLive) return { ...box, y: 78, h: 86 };
  return part ? { ...box, h: 56, y: part === 'upper' ? 16 : 108 } : box;
}

const logo = (across: number): Kind => ({
  frame: { w: 236, h: 100, x: 118, u: 100 },
  titleBox: () => ({ x: 1 + across * 44, w: 190, y: 22, h: 76, across, down: 1 }),
  isLogo: true,
});

export const kinds: Record<string, Kind | undefined> = {
  portrait: poster(200, 300, 200),
  skyscraperWithLogo: poster(180, 360, 180),
  squareLogo: { ...poster(200, 200, 128), shadeFrom: 'bottom' },
  rectangle43Logo: { ...poster(240, 180, 116), shadeFrom: 'bottom' },
  thumbnail: { ...wide(225, 150), titleBox: besideSubject, isWide: true, shadeFrom: 'left' },
  logo: logo(0),
  logoCentred: logo(0.5),
  // The interface writes over these, at the left on tablets and at the bottom on phones.
  jumbotron: wide(220, 150),
  billboard: wide(220, 150),
  featureBannerHD: wide(220, 150),
  square: { frame: { w: 200, h: 200, x: 100, u: 150 } },
  // A phone cuts it to its middle third.
  backgroundCentred: wide(160, 110),
  child: wide(160, 150),
};
