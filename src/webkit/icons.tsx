/*
 * Holds the icons as inline SVG components. Each one sets its defaults first and spreads the
 * caller's props after them, so a caller can replace size, colour or class. Most of the drawing
 * rules come from two helpers, one for a single shape and one for strokes, and both end in the
 * same hidden base element. Icons with a box of another size use that base directly.
 */
import type { ReactNode, SVGProps } from 'react';

type IconProps = SVGProps<SVGSVGElement>;

/** Decoration only: the control around it has a name of its own. */
const Drawing = (props: IconProps) => <svg xmlns="http://www.w3.org/2000/svg" aria-hidden {...props} />;

/**
 * The shape's path data is taken out of the props before the rest goes to the svg element.
 */
interface SignProps extends IconProps {
  path: string;
}

/** One shape on a grid of 24, which may be stretched. */
const Sign = ({ path, ...props }: SignProps) => (
  <Drawing
    xmlnsXlink="http://www.w3.org/1999/xlink"
    viewBox="0 0 24 24"
    preserveAspectRatio="none"
    overflow="visible"
    {...props}
  >
    <g>
      <path d={path} vectorEffect="non-scaling-stroke" />
    </g>
  </Drawing>
);

/**
 * Takes the text colour around it. Given a width and a height that differ, the cross is stretched
 * to fill both.
 */
export const DismissIcon = (props: IconProps) => (
  <Sign
    width="41"
    height="41"
    fill="currentColor"
    path="M19 6.41L17.59 5 12 10.59 6.41 5 5 6.41 10.59 12 5 17.59 6.41 19 12 13.41 17.59 19 19 17.59 13.41 12z"
    {...props}
  />
);

export const ChevronDownIcon = (props: IconProps) => (
  <Sign
    width="24"
    height="24"
    fill="rgba(255, 255, 255, 0.5)"
    path="M7.41 7.84L12 12.42l4.59-4.58L18 9.25l-6 6-6-6z"
    {...props}
  />
);

export const PlayIcon = (props: IconProps) => (
  <Sign width="24" height="24" fill="currentColor" path="M8 5v14l11-7z" {...props} />
);

/** Has the size and the colour that its class gives it. */
export const InfoCircleIcon = (props: IconProps) => (
  <Sign
    fillRule="evenodd"
    path="M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20zm0 2a8 8 0 1 0 0 16 8 8 0 1 0 0-16zM11 11h2v6h-2zM11 7h2v2h-2z"
    {...props}
  />
);

/**
 * The children are the paths; they reach the svg element with the other props and inherit its
 * stroke.
 */
interface LinesProps extends IconProps {
  children: ReactNode;
}

/** Drawn with the apps' pen, on a grid of 24. */
const Lines = (props: LinesProps) => (
  <Drawing
    viewBox="0 0 24 24"
    fill="none"
    stroke="white"
    strokeWidth="1.75"
    strokeLinecap="round"
    strokeLinejoin="round"
    {...props}
  />
);

/**
 * Shared by the outlined and the filled thumb, so a change to the shape alters both. The cuff is a
 * path of its own in each icon.
 */
const thumbUp =
  'M8 10.75 11.6 4a2.2 2.2 0 0 1 2.2 2.2v3.3h4.5a2 2 0 0 1 1.97 2.34l-1.1 6.5A2 2 0 0 1 17.2 20H8z';
/**
 * The other thumb given half a turn about the point 12, 12: each absolute coordinate is 24 minus
 * its counterpart, so 8 10.75 becomes 16 13.25. Change the two together.
 */
const thumbDown =
  'M16 13.25 12.4 20a2.2 2.2 0 0 1-2.2-2.2v-3.3H5.7a2 2 0 0 1-1.97-2.34l1.1-6.5A2 2 0 0 1 6.8 4H16z';

/** A hand's size and place on the grid. */
const hand = { width: '22.667', height: '24.543', viewBox: '0.667 -0.272 22.667 24.543' };

export const ThumbUpIcon = (props: IconProps) => (
  <Lines {...hand} {...props}>
    <path d={thumbUp} />
    <path d="M8 10.75H5.25a1.5 1.5 0 0 0-1.5 1.5v6.25a1.5 1.5 0 0 0 1.5 1.5H8" />
  </Lines>
);

/**
 * Its box is smaller than that of the outlined thumb but has the same centre, 12 by 12. Width and
 * height equal the viewBox, so one unit stays one pixel and the pen keeps its thickness.
 */
export const ThumbUpFilledIcon = (props: IconProps) => (
  <Lines width="19.768" height="20.831" viewBox="2.116 1.584 19.768 20.831" {...props}>
    <path d={thumbUp} fill="white" />
    <path d="M4.4 11.5v8" />
  </Lines>
);

export const ThumbDownIcon = (props: IconProps) => (
  <Lines {...hand} {...props}>
    <path d={thumbDown} />
    <path d="M16 13.25h2.75a1.5 1.5 0 0 0 1.5-1.5V5.5a1.5 1.5 0 0 0-1.5-1.5H16" />
  </Lines>
);

export const ThumbDownFilledIcon = (props: IconProps) => (
  <Lines {...hand} {...props}>
    <path d={thumbDown} fill="white" />
    <path d="M19.6 12.5v-8" />
  </Lines>
);

/**
 * The grid of 24 is drawn 32 pixels wide, so a pen of 1.5 comes out 2 pixels thick.
 */
export const PlusIcon = (props: IconProps) => (
  <Lines width="32" height="32" strokeWidth="1.5" {...props}>
    <path d="M12 6.5v11M6.5 12h11" />
  </Lines>
);

export const CheckIcon = (props: IconProps) => (
  <Lines width="17" height="17" stroke="currentColor" strokeWidth="2.5" {...props}>
    <path d="M2.5 12.5 9 19 21.5 5.5" />
  </Lines>
);

/**
 * The even-odd rule leaves the inner rectangle open, so the page below the header shows through.
 */
export const CalendarIcon = (props: IconProps) => (
  <Drawing width="16" height="17" viewBox="0 0 16 17" fill="#F1F1F1" fillOpacity="0.6" {...props}>
    <path
      fillRule="evenodd"
      d="M4 .5h1.5V2h5V.5H12V2h1.5A1.5 1.5 0 0 1 15 3.5V14a1.5 1.5 0 0 1-1.5 1.5h-11A1.5 1.5 0 0 1 1 14V3.5A1.5 1.5 0 0 1 2.5 2H4zM2.5 6.5V14h11V6.5z"
    />
  </Drawing>
);

/** A crown in the colour that its class gives it. */
export const PremiumIcon = (props: IconProps) => (
  <Drawing width="22" height="16" viewBox="0 0 22 16" strokeWidth="0" {...props}>
    <path d="M1.5 2.5 6.7 6.3 11 .5l4.3 5.8 5.2-3.8-2 9h-15zM3.5 13.5h15v2h-15z" />
  </Drawing>
);

/**
 * The inner svg has no viewBox, so its paths are in pixels, moved by x and y. It sets its own
 * stroke, which a stroke given by the caller does not replace. The wheels are lines of almost no
 * length whose round caps make dots 3.5 wide.
 */
export const AddToCartIcon = (props: IconProps) => (
  <Drawing width="28" height="30" viewBox="0 0 28 30" fill="none" {...props}>
    <svg aria-hidden x="4.0498" y="4.6709" width="19.8" height="20.078" stroke="#F1F1F1" strokeWidth="1.75">
      <path d="M.5 1.5h2.7L6 12.7h9.6L18.5 5M10.8 2.2v6.4M7.6 5.4H14" strokeLinejoin="round" />
      <path d="M7 17.2h.01M14.8 17.2h.01" strokeWidth="3.5" strokeLinecap="round" />
    </svg>
  </Drawing>
);
