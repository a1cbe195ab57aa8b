/*
 * Builds a portrait as SVG in layers on a frame of 100 by 100 units. The chosen style supplies up
 * to two parts: one painted before the neck and clothes, so that they cover it, and one painted
 * after the face, so that it lies on the forehead. Paths and circles share one coordinate system,
 * with the face centred on x = 50; a new style has to fit the same head. The wanted size is used
 * only when the finished picture is written out.
 */
import { mix } from '../posters/color.ts';
import { createPainter, type Painter } from '../posters/painter.ts';

/** How somebody looks. */
export interface Looks {
  skin: string;
  hair: string;
  style: keyof typeof styles;
  clothes: string;
  ground: string;
  /** A beanie's or a scarf's colour. */
  hat?: string;
  beard?: 'full' | 'short' | 'moustache';
  glasses?: 'round' | 'square';
}

type Part = (p: Painter, color: string) => void;

interface Style {
  behind?: Part;
  front?: Part;
}

const parted = 'M30 47C27 26 41 20 50 22 59 20 73 26 70 47 68 39 60 35 49 27 43 35 33 38 30 47Z';
const fringe =
  'M30 47C26 25 40 18 51 19 64 18 74 27 70 47 69 42 68 39 66 37 56 40 41 40 34 36 32 39 31 42 30 47Z';

/**
 * Builds a mass of hair from equal circles; the points have to lie closer together than two radii,
 * or gaps show.
 */
const curls = (p: Painter, color: string, points: number[][], radius: number) => {
  for (const [x = 0, y = 0] of points) p.circle(x, y, radius, color);
};

/**
 * `satisfies` checks each entry against Style yet keeps the keys, and `keyof typeof styles` above
 * turns them into the permitted names. An empty entry such as `bald` is valid: both parts are
 * optional.
 */
const styles = {
  bald: {},
  short: {
    front: (p, color) =>
      p.path(
        'M31 46C26 24 40 18 53 18 66 18 73 27 69 46 68 40 67 36 64 33 54 36 46 33 41 29 36 33 32 38 31 46Z',
        color,
      ),
  },
  quiff: {
    front: (p, color) =>
      p.path(
        'M31 46C29 36 30 30 34 27 32 17 50 11 62 16 71 19 73 30 69 46 68 40 67 36 65 34 54 35 45 33 38 31 34 35 32 40 31 46Z',
        color,
      ),
  },
  curly: {
    front: (p, color) =>
      curls(
        p,
        color,
        [
          [32, 37],
          [33, 29],
          [39, 23],
          [47, 20],
          [55, 20],
          [62, 24],
          [67, 30],
          [68, 38],
        ],
        6.4,
      ),
  },
  afro: {
    behind: (p, color) => p.circle(50, 36, 28, color),
    // The part behind arrives already darkened by 0.18. The same share here gives the hairline the
    // tone of the hair around it.
    front: (p, color) => p.path('M30 46C27 20 73 20 70 46 66 33 34 33 30 46Z', mix(color, '#000000', 0.18)),
  },
  bob: {
    behind: (p, color) => p.path('M26 64C20 8 80 8 74 64 66 71 34 71 26 64Z', color),
    front: (p, color) => p.path(fringe, color),
  },
  long: {
    behind: (p, color) => p.path('M24 92C28 74 22 60 26 42 29 10 71 10 74 42 78 60 72 74 76 92Z', color),
    front: (p, color) => p.path(parted, color),
  },
  waves: {
    behind: (p, color) => {
      p.path('M27 74C20 60 24 50 26 40 30 12 70 12 74 40 76 50 80 60 73 74Z', color);
      curls(
        p,
        color,
        [
          [27, 52],
          [25, 62],
          [28, 72],
          [73, 52],
          [75, 62],
          [72, 72],
        ],
        7,
      );
    },
    front: (p, color) => p.path(fringe, color),
  },
  bun: {
    behind: (p, color) => p.circle(50, 15, 9, color),
    front: (p, color) => p.path(parted, color),
  },
  plait: {
    behind: (p, color) =>
      curls(
        p,
        color,
        [
          [70, 58],
          [73, 66],
          [73, 74],
          [71, 82],
          [68, 89],
        ],
        5,
      ),
    front: (p, color) => p.path(parted, color),
  },
  beanie: {
    front: (p, color) => {
      p.path('M30 35C28 8 72 8 70 35Z', color);
      // The band starts at 31 and the cap ends at 35, so it has to come second to cover the cap's
      // straight edge.
      p.rect(28, 31, 44, 8, mix(color, '#ffffff', 0.22), 'rx="4"');
    },
  },
  scarf: {
    behind: (p, color) => {
      p.path(
        'M50 14C26 14 22 36 25 54 27 68 20 76 16 84 34 94 66 94 84 84 80 76 73 68 75 54 78 36 74 14 50 14Z',
        color,
      );
    },
    // The second subpath is the opening for the face. Without the even-odd rule it could be filled
    // like the rest and hide the face, which is drawn earlier.
    front: (p, color) =>
      p.path(
        'M50 14C28 14 24 34 26 52 28 68 40 76 50 76 60 76 72 68 74 52 76 34 72 14 50 14ZM50 27C62 27 67 36 66 47 65 60 58 68 50 68 42 68 35 60 34 47 33 36 38 27 50 27Z',
        color,
        'fill-rule="evenodd"',
      ),
  },
} satisfies Record<string, Style>;

const beards: Record<NonNullable<Looks['beard']>, string> = {
  full: 'M31 48C32 58 34 72 50 74 66 72 68 58 69 48 66 54 62 53 57 53 52 51 48 51 43 53 38 53 34 54 31 48ZM44 59Q50 56 56 59 50 64 44 59Z',
  short:
    'M33 54C36 66 42 70 50 70 58 70 64 66 67 54 63 60 60 58 56 55 52 54 48 54 44 55 40 58 37 60 33 54ZM44 59Q50 56 56 59 50 64 44 59Z',
  moustache: 'M41 57C44 53 48 53 50 54 52 53 56 53 59 57 55 57 52 57 50 56 48 57 45 57 41 57Z',
};

function drawFace(p: Painter, { skin, hair, beard, glasses }: Looks) {
  const dark = mix(skin, '#2a1010', 0.72);
  p.circle(31, 47, 4, mix(skin, '#7a2f1c', 0.12));
  p.circle(69, 47, 4, mix(skin, '#7a2f1c', 0.12));
  p.path('M31 42C31 22 69 22 69 42 69 60 61 69 50 69 39 69 31 60 31 42Z', skin);
  p.circle(38, 54, 4.4, '#e4593c', 'opacity=".16"');
  p.circle(62, 54, 4.4, '#e4593c', 'opacity=".16"');
  // The full and short beards hold a second subpath around the mouth. Even-odd leaves it open, and
  // the skin beneath shows as lips; that is why the mouth line below is left out for these two.
  if (beard) p.path(beards[beard], hair, 'fill-rule="evenodd"');
  p.circle(42.5, 46, 1.8, dark);
  p.circle(57.5, 46, 1.8, dark);
  p.line('M38.5 41Q42 39 46 40.6M54 40.6Q58 39 61.5 41', mix(hair, dark, 0.4), 1.5, 'stroke-linecap="round"');
  p.line('M50.5 46Q48 51 50.8 52.4', mix(skin, dark, 0.4), 1.2, 'stroke-linecap="round"');
  if (beard !== 'full' && beard !== 'short')
    p.line('M44.5 59Q50 63.4 55.5 59', mix(skin, '#7c1f1f', 0.62), 1.6, 'stroke-linecap="round"');
  if (glasses) {
    const lens = glasses === 'round' ? 'rx="6.2"' : 'rx="2.4"';
    // Each lens is 12.4 wide, so its middle falls on an eye: 36.3 + 6.2 = 42.5 and 51.3 + 6.2 =
    // 57.5. With a radius of 6.2 the round one becomes a full circle.
    for (const x of [36.3, 51.3])
      p.rect(
        x,
        40.6,
        12.4,
        glasses === 'round' ? 12.4 : 10,
        '#ffffff',
        `${lens} fill-opacity=".14" stroke="#1b1d24" stroke-width="1.3"`,
      );
    p.line('M48.7 45.4h2.6M36.3 45L31 44M63.7 45l5.3-1', '#1b1d24', 1.3);
  }
}

/** A head and shoulders, for a round or a square frame. */
export function drawPortrait(looks: Looks, size: number) {
  // Without a hat colour the style is painted in the hair's. With one, the style's parts take it,
  // while brows and beard keep the hair's colour.
  const { skin, clothes, ground, hat = looks.hair } = looks;
  const p = createPainter({ w: 100, h: 100, x: 50, u: 100 }, ground);
  // The annotation widens the entry to Style, so that both parts can be read even from an entry
  // that lacks one.
  const { behind, front }: Style = styles[looks.style];
  p.sky(mix(ground, '#ffffff', 0.22), ground);
  behind?.(p, mix(hat, '#000000', 0.18));
  p.path('M41 60h18v16q-9 10-18 0Z', mix(skin, '#6b2412', 0.2));
  // Ends at 102, just below the frame, so that no ground shows under the shoulders.
  p.path('M6 102C7 84 24 79 40 74 44 83 56 83 60 74 76 79 93 84 94 102Z', clothes);
  p.line('M40 74C44 84 56 84 60 74', mix(clothes, '#ffffff', 0.25), 1.6);
  drawFace(p, looks);
  front?.(p, hat);
  return p.toSvg(size, size);
}
