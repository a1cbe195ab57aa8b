import type { SVGProps } from 'react';

/** The circle's length counts as 100, so that the style rules can dash it in hundredths. */
export function CircleSpinnerSvg(props: SVGProps<SVGSVGElement>) {
  return (
    <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" aria-hidden {...props}>
      <circle className="circle__svg-circle" cx="50" cy="50" r="45" pathLength="100" />
    </svg>
  );
}
