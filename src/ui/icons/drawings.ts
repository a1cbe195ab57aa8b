/** Paths on a grid of 24. */
interface Paths {
  /**
   * Stroked in the icon's colour, on top of the fill.
   */
  line?: string;
  /**
   * Painted by the even-odd rule: a shape that lies inside another one becomes a hole, whichever
   * way the two run.
   */
  fill?: string;
}
/**
 * `Icon` falls back to the drawing's own paths when the active form is asked for and there is
 * none. The two are never merged, so an active form has to repeat the line it wants to keep, as
 * `Home` does with the house.
 */
export interface Drawing extends Paths {
  /** Takes the place of both paths. */
  active?: Paths;
}

/**
 * Gives a place on a circle as the "x y" of a path. In SVG y grows downwards, so the sine goes to
 * x and the cosine is taken off y, which puts 0 degrees at the top and 90 at the right: `point(12,
 * 12, 8, 90)` is `20 12`. Angles may leave the range of 0 to 360: -45 is the upper left, and 405
 * is the same place as 45.
 */
const point = (cx: number, cy: number, radius: number, degrees: number) => {
  const angle = (degrees * Math.PI) / 180;
  // A hundredth of a grid step can't be seen in an icon, and long fractions stay out of the path:
  // 17.65685 becomes 17.66.
  const round = (value: number) => Math.round(value * 100) / 100;
  return `${round(cx + radius * Math.sin(angle))} ${round(cy - radius * Math.cos(angle))}`;
};

/** Runs clockwise; 0 degrees is at the top. */
const arc = (cx: number, cy: number, r: number, from: number, to: number) =>
  `M${point(cx, cy, r, from)}A${r} ${r} 0 ${to - from > 180 ? 1 : 0} 1 ${point(cx, cy, r, to)}`;

/**
 * Takes two half circles, since an arc that ends where it starts draws nothing. `circle(12, 12,
 * 8.5)` starts at 3.5 on the left, goes 17 across and 17 back, and `z` joins the ends.
 */
const circle = (cx: number, cy: number, r: number) =>
  `M${cx - r} ${cy}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

/**
 * Runs clockwise from just after the top left corner. Each side is shortened by a radius at both
 * ends, and the bottom and left ones have the subtraction turned round to run backwards. `r` may
 * be at most half the shorter side, or the sides would change direction; at exactly half, as in a
 * box 1.8 wide with a radius of 0.9, the short sides shrink to nothing and a pill is left.
 */
const box = (x: number, y: number, width: number, height: number, r: number) =>
  `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}` +
  `h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}a${r} ${r} 0 0 1 ${r} ${-r}z`;

/**
 * The stroke runs along the edge of the fill, so the shape comes out half a line larger than its
 * path, with rounded corners.
 */
const solid = (path: string): Paths => ({ line: path, fill: path });

/**
 * Reaches from 3.5 to 20.5, which leaves room for the outer half of the stroke within the grid.
 */
const ring = circle(12, 12, 8.5);
const plus = 'M12 5v14M5 12h14';
const check = 'M4.75 12.5l4.75 4.75L19.25 7.5';
/**
 * A closed outline without the door, which `Home` adds: a short line at rest, and a hole in the
 * filled house when active.
 */
const house =
  'M4 10.9a2 2 0 0 1 .75-1.56l6-4.8a2 2 0 0 1 2.5 0l6 4.8a2 2 0 0 1 .75 1.56V18a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2z';
/**
 * Two lines above a box, each wider than the one over it: 7, 12 and 16.5.
 */
const stack = `M8.5 4h7M6 7.25h12${box(3.75, 10.5, 16.5, 9.75, 2)}`;
/**
 * Lies within the box of `stack`. Filled alone it is a solid triangle; filled together with that
 * box, in the active form, it is cut out of it.
 */
const stackPlay = 'M10.5 13.1v4.5l3.9-2.25z';
/**
 * Kept apart from its base because only this part is closed and filled; the base is a mere line.
 */
const crown = 'M5.2 16.5 3.5 8l4.9 3.2L12 5.25l3.6 5.95L20.5 8l-1.7 8.5z';
const crownBase = 'M5.5 19.75h13';
/**
 * Solid dots when filled alone, holes when filled together with `ring`.
 */
const dots = `${circle(8.2, 12, 1.1)}${circle(12, 12, 1.1)}${circle(15.8, 12, 1.1)}`;
/**
 * A second figure half behind the first: of its head only the right side is drawn, from 10 to 170
 * degrees, and of its shoulders only the outer curve.
 */
const friend = `${arc(15, 8, 3.5, 10, 170)}M17.5 14.25a5.75 5.5 0 0 1 3.75 5.25`;
/**
 * The hand without its cuff, which each icon adds in its own way: `ThumbUp` as an outline joined
 * on at x 8, `ThumbUpFilled` as a narrow bar set a little apart, so that the two don't run
 * together.
 */
const thumbUp =
  'M8 10.75 11.6 4a2.2 2.2 0 0 1 2.2 2.2v3.3h4.5a2 2 0 0 1 1.97 2.34l-1.1 6.5A2 2 0 0 1 17.2 20H8z';
/**
 * `thumbUp` turned half round, each point being 24 less the other's: 8 10.75 becomes 16 13.25.
 * Nothing ties the two together, so a change to one has to be carried over by hand.
 */
const thumbDown =
  'M16 13.25 12.4 20a2.2 2.2 0 0 1-2.2-2.2v-3.3H5.7a2 2 0 0 1-1.97-2.34l1.1-6.5A2 2 0 0 1 6.8 4H16z';
const heart =
  'M12 20.1C7.3 17 3.5 13.6 3.5 9.3A4.7 4.7 0 0 1 12 6.9a4.7 4.7 0 0 1 8.5 2.4c0 4.3-3.8 7.7-8.5 10.8z';
const upvote = 'M12 4 4.5 12.25h4v7.5h7v-7.5h4z';
const bookmark = 'M6.5 6a2 2 0 0 1 2-2h7a2 2 0 0 1 2 2v14L12 16.25 6.5 20z';
const star = 'M12 3.75l2.5 5.2 5.75.8-4.2 4 1.05 5.7L12 16.7l-5.1 2.75 1.05-5.7-4.2-4 5.75-.8z';
/**
 * Ends at x 11.5, which is also the centre of the waves in `Volume`. The space to the right is
 * left for them, or for the cross in `VolumeOff`.
 */
const speaker = 'M4 9.75h3l4.5-4v12.5l-4.5-4H4z';
/**
 * From -45 to 270 degrees is a sweep of 315, more than half a turn, so `arc` sets its flag for the
 * long way round. The gap is at the upper left, where the arrow's head stands.
 */
const turnBack = `${arc(12, 12.5, 7.75, -45, 270)}M6.6 3.75v3.5h3.5`;
/**
 * The end is written as 405 and not as 45, because `arc` subtracts the start from it: 405 - 90
 * gives 315 and the long way round, where 45 would give -45 and the short one.
 */
const turnForward = `${arc(12, 12.5, 7.75, 90, 405)}M17.4 3.75v3.5h-3.5`;
/** The seconds that the player's seek buttons skip. */
const ten = `M9.1 11.1l1.5-1v5.3${box(13, 10.1, 2.6, 5.3, 1.3)}`;

/**
 * The paths of each icon under the name that `Icon` looks up. `satisfies` checks every entry
 * against `Drawing` without widening the type, so the exact names remain for `IconName`.
 * Coordinates have to stay within 0 to 24, the view box that `Icon` sets, with some room for the
 * stroke. Where lines would run into each other they are broken off: the arcs of `NoConnection`
 * leave a gap around the slash.
 */
export const drawings = {
  // Tabs
  Home: {
    line: `${house}M12 14.25v2.5`,
    active: { line: house, fill: `${house}${box(11.1, 13.4, 1.8, 4.2, 0.9)}` },
  },
  Search: { line: `${circle(10.75, 10.75, 6.75)}M15.75 15.75 20.25 20.25` },
  MyStuff: {
    line: stack,
    fill: stackPlay,
    active: { line: stack, fill: `${box(3.75, 10.5, 16.5, 9.75, 2)}${stackPlay}` },
  },
  Crown: { line: crown + crownBase, active: { line: crown + crownBase, fill: crown } },
  Community: {
    line: `${circle(9, 8, 3.5)}M2.75 19.5a6.25 5.5 0 0 1 12.5 0${friend}`,
    active: {
      line: `${circle(9, 8, 3.5)}M2.75 19.5a6.25 5.5 0 0 1 12.5 0z${friend}`,
      fill: `${circle(9, 8, 3.5)}M2.75 19.5a6.25 5.5 0 0 1 12.5 0z`,
    },
  },
  More: { line: ring, fill: dots, active: { line: ring, fill: ring + dots } },
  Profile: {
    line: `${circle(12, 8, 4)}M4.75 20a7.25 6 0 0 1 14.5 0`,
    active: solid(`${circle(12, 8, 4)}M4.75 20a7.25 6 0 0 1 14.5 0z`),
  },

  // Signs
  Close: { line: 'M6 6l12 12M18 6 6 18' },
  BackArrow: { line: 'M20 12H4.5M11 5.25 4.25 12 11 18.75' },
  ChevronDown: { line: 'M5.5 9l6.5 6.5L18.5 9' },
  ChevronUp: { line: 'M5.5 15 12 8.5l6.5 6.5' },
  ChevronLeft: { line: 'M15 5.5 8.5 12l6.5 6.5' },
  ChevronRight: { line: 'M9 5.5l6.5 6.5L9 18.5' },
  Check: { line: check },
  Plus: { line: plus },
  Minus: { line: 'M5 12h14' },
  Circle: { line: ring },
  Info: { line: `${ring}M12 11.25v5`, fill: circle(12, 8, 1.1) },
  Warning: {
    line: 'M10.3 4.9a2 2 0 0 1 3.4 0l7 11.9a2 2 0 0 1-1.72 3H5.02a2 2 0 0 1-1.72-3zM12 9.25v4.25',
    fill: circle(12, 16.5, 1.1),
  },
  NoConnection: {
    line: `M5 4.5l14.5 14.5${arc(12, 18.5, 4.5, -45, -2)}${arc(12, 18.5, 9, -45, -27)}${arc(12, 18.5, 9, 14, 45)}${arc(12, 18.5, 13.5, -12, 45)}`,
    fill: circle(12, 18.75, 1.25),
  },
  Menu: { line: 'M4 6.5h16M4 12h16M4 17.5h16' },
  MoreVertical: { fill: `${circle(12, 5.5, 1.6)}${circle(12, 12, 1.6)}${circle(12, 18.5, 1.6)}` },

  // Player
  Play: solid('M7.5 5.25v13.5L18.75 12z'),
  Pause: { fill: `${box(6, 4.5, 4, 15, 1.25)}${box(14, 4.5, 4, 15, 1.25)}` },
  Replay: { line: turnBack },
  Rewind: { line: turnBack + ten },
  Forward: { line: turnForward + ten },
  SkipNext: { line: 'M5.75 5.75v12.5L15.5 12zM18.75 5.5v13', fill: 'M5.75 5.75v12.5L15.5 12z' },
  Settings: {
    line: `M3.5 7.5h9M17.5 7.5h3M3.5 16.5h3M11.5 16.5h9${circle(15, 7.5, 2.5)}${circle(9, 16.5, 2.5)}`,
  },
  Tracks: { line: `${box(3, 5, 18, 14, 2.5)}M6.75 12h3.5M13.25 12h4M6.75 15.25h6.5M16.25 15.25h1` },
  Episodes: { line: `${box(3.5, 9, 17, 11, 2)}M6 5.75h12`, fill: 'M10.5 12.1v4.8l4.1-2.4z' },
  Fullscreen: {
    line: 'M4 9V6a2 2 0 0 1 2-2h3M15 4h3a2 2 0 0 1 2 2v3M20 15v3a2 2 0 0 1-2 2h-3M9 20H6a2 2 0 0 1-2-2v-3',
  },
  Volume: { line: `${speaker}${arc(11.5, 12, 4, 45, 135)}${arc(11.5, 12, 7.5, 45, 135)}` },
  VolumeOff: { line: `${speaker}M15.5 9.75l4.5 4.5M20 9.75l-4.5 4.5` },
  Cast: {
    line: `M3.25 9V7a2 2 0 0 1 2-2h13.5a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H14.5${arc(3.25, 19, 4, 0, 90)}${arc(3.25, 19, 7.25, 0, 90)}`,
    fill: circle(3.75, 18.5, 1.25),
  },
  Airplay: {
    line: 'M6.5 17H5a2 2 0 0 1-2-2V7a2 2 0 0 1 2-2h14a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2h-1.5M12 14.5l4.5 5.5h-9z',
  },
  Live: {
    line: `${arc(12, 12, 5, 50, 130)}${arc(12, 12, 5, 230, 310)}${arc(12, 12, 8.75, 50, 130)}${arc(12, 12, 8.75, 230, 310)}`,
    fill: circle(12, 12, 2),
  },

  // Titles
  CrownFilled: { line: crown + crownBase, fill: crown },
  ThumbUp: { line: `${thumbUp}M8 10.75H5.25a1.5 1.5 0 0 0-1.5 1.5v6.25a1.5 1.5 0 0 0 1.5 1.5H8` },
  ThumbUpFilled: solid(`${thumbUp}${box(3.9, 11.2, 1, 8.8, 0.5)}`),
  ThumbDown: { line: `${thumbDown}M16 13.25h2.75a1.5 1.5 0 0 0 1.5-1.5V5.5a1.5 1.5 0 0 0-1.5-1.5H16` },
  ThumbDownFilled: solid(`${thumbDown}${box(19.1, 4, 1, 8.8, 0.5)}`),
  AddToList: { line: plus },
  AddedToList: { line: check },
  Bookmark: { line: bookmark, active: solid(bookmark) },
  Share: {
    line: 'M12 15V3.75M7.75 7.75 12 3.5l4.25 4.25M8 11H6.5a2 2 0 0 0-2 2v5.5a2 2 0 0 0 2 2h11a2 2 0 0 0 2-2V13a2 2 0 0 0-2-2H16',
  },
  // Community
  Heart: { line: heart, active: solid(heart) },
  Comment: {
    line: 'M12 4.25c4.9 0 8.75 3.25 8.75 7.4S16.9 19.05 12 19.05c-1.05 0-2.05-.15-2.97-.42L4.75 20.25l1-3.6c-1.55-1.3-2.5-3.05-2.5-5 0-4.15 3.85-7.4 8.75-7.4z',
  },
  Bell: {
    line: 'M12 4a5.75 5.75 0 0 0-5.75 5.75c0 3.6-.9 5.1-1.9 6.2-.35.4-.1 1.05.45 1.05h14.4c.55 0 .8-.65.45-1.05-1-1.1-1.9-2.6-1.9-6.2A5.75 5.75 0 0 0 12 4zM9.75 19.75c.55.5 1.3.8 2.25.8s1.7-.3 2.25-.8',
  },
  Camera: {
    line: 'M4.5 7.5h3l1.5-2.5h6l1.5 2.5h3a1.5 1.5 0 0 1 1.5 1.5v9a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 18V9a1.5 1.5 0 0 1 1.5-1.5zM12 9.5a3.75 3.75 0 1 0 0 7.5 3.75 3.75 0 0 0 0-7.5z',
  },
  Document: {
    line: 'M6.5 3.5h7l4.5 4.5v11a1.5 1.5 0 0 1-1.5 1.5h-10A1.5 1.5 0 0 1 5 19V5a1.5 1.5 0 0 1 1.5-1.5zM13.5 3.5V8H18M8.5 12.5h6M8.5 16h6',
  },
  Photo: {
    line: `${box(3.5, 4.5, 17, 15, 2)}M3.75 16.25l4.5-4.5 7.5 7.5M13.25 16.75l2.75-2.75 4.25 4.25${circle(15.25, 9, 1.25)}`,
  },
  Poll: { line: `${box(3.5, 4.5, 17, 15, 2)}M8 15.5v-3M12 15.5v-7M16 15.5v-5` },
  Send: { line: 'M20.25 3.75 3.75 10.1l6.6 3.55 3.55 6.6zM20.25 3.75l-9.9 9.9' },
  Upvote: { line: upvote, active: solid(upvote) },
  Pin: { line: 'M9 3.75h6M10 3.75v5.5L6.75 13.5h10.5L14 9.25v-5.5M12 13.5v6.75' },
  Download: { line: 'M12 4v11.25M7.25 10.75 12 15.5l4.75-4.75M4.5 20h15' },
  Downloaded: { line: 'M6.5 10.25l4 4L17.5 6.5M4.5 20h15' },
  Trailer: { line: `${box(3, 4.5, 18, 15, 2)}M7.5 4.5v15M16.5 4.5v15M3 12h4.5M16.5 12H21` },
  Filter: { line: 'M3.75 6.5h16.5M7 12h10M10.25 17.5h3.5' },
  Sort: { line: 'M8 5v14M4.25 15.25 8 19l3.75-3.75M16 19V5M12.25 8.75 16 5l3.75 3.75' },
  Genre: {
    line: `${box(3.75, 3.75, 6.5, 6.5, 1.5)}${box(13.75, 3.75, 6.5, 6.5, 1.5)}${box(3.75, 13.75, 6.5, 6.5, 1.5)}${box(13.75, 13.75, 6.5, 6.5, 1.5)}`,
  },
  Calendar: { line: `${box(4, 5, 16, 15, 2)}M4 10h16M8.25 3v4M15.75 3v4` },
  Clock: { line: `${ring}M12 7.25V12l3.25 2` },
  Star: { line: star, active: solid(star) },

  // Account
  Lock: { line: `${box(5, 10.5, 14, 9.75, 2)}M8 10.5V7.75a4 4 0 0 1 8 0v2.75M12 14.5v2` },
  Eye: {
    line: `M2.75 12S6 5.75 12 5.75 21.25 12 21.25 12 18 18.25 12 18.25 2.75 12 2.75 12z${circle(12, 12, 2.75)}`,
  },
  EyeOff: {
    line: 'M2.75 9.5C5 12.9 8.3 14.75 12 14.75s7-1.85 9.25-5.25M12 14.75v3.5M6.5 13.25l-2 2.9M17.5 13.25l2 2.9',
  },
  Edit: {
    line: 'M4 20l.9-4.2L15.6 5.1a2 2 0 0 1 2.83 0l.47.47a2 2 0 0 1 0 2.83L8.2 19.1zM13.5 7.25l3.25 3.25',
  },
  Trash: {
    line: 'M4.25 6.5h15.5M9 6.5V5a1.25 1.25 0 0 1 1.25-1.25h3.5A1.25 1.25 0 0 1 15 5v1.5M6 6.5l.8 12a2 2 0 0 0 2 1.85h6.4a2 2 0 0 0 2-1.85l.8-12M10 10.75v5.5M14 10.75v5.5',
  },
  Globe: {
    line: `${ring}M3.5 12h17M12 3.5c2.5 2.3 3.75 5.1 3.75 8.5S14.5 18.2 12 20.5C9.5 18.2 8.25 15.4 8.25 12S9.5 5.8 12 3.5z`,
  },
  Card: { line: `${box(3, 5, 18, 14, 2)}M3 9.75h18M6.5 15h4` },
  Mail: { line: `${box(3, 5, 18, 14, 2)}M3.75 7l8.25 6 8.25-6` },
  Phone: { line: `${box(6.5, 3, 11, 18, 2.25)}M10.75 17.75h2.5` },
  Logout: { line: 'M9.5 4H6a2 2 0 0 0-2 2v12a2 2 0 0 0 2 2h3.5M9.75 12h10.5M16 7.75 20.25 12 16 16.25' },
  Tv: { line: `${box(3, 5, 18, 12, 2)}M8 20.25h8` },
  Kids: {
    line: `${circle(12, 13, 7.25)}${arc(6, 6.75, 2.5, -150, 65)}${arc(18, 6.75, 2.5, -65, 150)}M10 15.75a2.5 2 0 0 0 4 0`,
    fill: `${circle(9.25, 11.75, 1.1)}${circle(14.75, 11.75, 1.1)}`,
  },
  Facebook: { line: `${ring}M12.25 20.25v-9a2 2 0 0 1 2-2h1.25M9.75 13h5` },
  Google: { line: `${arc(12, 12, 8, 90, 405)}M20 12h-7.5` },
  Apple: {
    fill: 'M16.6 12.7c0-2.1 1.7-3.1 1.8-3.2-1-1.4-2.5-1.6-3-1.7-1.3-.1-2.5.8-3.1.8s-1.7-.7-2.7-.7c-1.4 0-2.7.8-3.4 2.1-1.5 2.5-.4 6.3 1 8.3.7 1 1.6 2.1 2.7 2.1s1.5-.7 2.7-.7 1.6.7 2.7.7 1.9-1 2.6-2c.8-1.1 1.1-2.2 1.2-2.3-.1 0-2.5-1-2.5-3.4zM14.5 6.6c.6-.7 1-1.6.9-2.6-.8 0-1.8.6-2.4 1.2-.5.6-1 1.6-.9 2.5.9.1 1.8-.4 2.4-1.1z',
  },
} as const satisfies Record<string, Drawing>;

/**
 * Follows the table by itself: a new entry can be used at once, and a removed one fails the type
 * check wherever it is still named.
 */
export type IconName = keyof typeof drawings;
