/*
 * Holds the shapes and helpers that scenes combine: most paint directly on the painter they are
 * given, while blob and turn only return path text for the caller to use. Standing things take the
 * point they rest on and a height, and grow upwards from it. Random variation comes from the
 * painter, so repeated calls with the same arguments give different trees, rain or reflections.
 */
import { type Painter, round } from '../painter.ts';

/** Things that several pictures hold. People stand on their point, one unit tall. */

/** Light that lies on water below its source. */
export function shimmer(p: Painter, x: number, top: number, bottom: number, width: number, color: string) {
  const rows = 26;
  for (let row = 0; row < rows; row += 1) {
    const depth = row / rows;
    // The power of 1.6 crowds the rows near the source and spreads them towards the viewer:
    // halfway through the count, a row is only about a third of the way down.
    const y = top + (bottom - top) * depth ** 1.6;
    const half = (width / 2) * (0.35 + depth) * p.between(0.4, 1);
    const middle = x + p.between(-0.15, 0.15) * width * (0.3 + depth);
    // Strokes grow thicker and fainter with depth, from an opacity of 0.8 down to about 0.22.
    p.add(
      `<ellipse cx="${round(middle)}" cy="${round(y)}" rx="${round(half)}" ry="${round(0.3 + depth * 1.1)}" fill="${color}" opacity="${round((1 - depth * 0.75) * 0.8)}"/>`,
    );
  }
}

/** Somebody in a long coat, seen from behind. */
export function figure(p: Painter, x: number, y: number, height: number, fill: string) {
  // The soles are at 0 and the top of the head at -92 - 8 = -100, so height covers the whole
  // person.
  p.at(x, y, height / 100, () => {
    p.path(
      'M-4-85C-11-83-15-79-16-70L-19-42-14-41-12-60-14-24-9-23-8 0-1 0-1-22 1-22 1 0 8 0 9-23 14-24 12-60 14-41 19-42 16-70C15-79 11-83 4-85Z',
      fill,
    );
    p.add(`<ellipse cy="-92" rx="6.5" ry="8" fill="${fill}"/>`);
  });
}

export function conifer(p: Painter, x: number, y: number, height: number, fill: string) {
  const half = height * 0.2;
  let d = `M${round(x)} ${round(y - height)}`;
  const tiers = 6;
  // One closed outline: down the right side from the tip, then up the left. Hence the tiers run 1
  // to 6 and then 6 to 1, and the order of outer and inner points swaps too. Otherwise the line
  // would cross itself.
  for (const side of [1, -1]) {
    const points = Array.from({ length: tiers }, (_, index) => {
      const tier = side > 0 ? index + 1 : tiers - index;
      const reach = (tier / tiers) * half * p.between(0.8, 1.15);
      // The lowest branches end 6 percent of the height above y.
      const low = y - height + (tier / tiers) * height * 0.94;
      const outer = `${round(x + side * reach)} ${round(low)}`;
      const inner = `${round(x + side * reach * 0.45)} ${round(low - height * 0.03)}`;
      return side > 0 ? `L${outer}L${inner}` : `L${inner}L${outer}`;
    });
    d += points.join('');
  }
  p.path(`${d}Z`, fill);
}

/** A row of firs on the line of a hill. */
export function forest(p: Painter, top: (x: number) => number, height: number, fill: string, spacing = 0.3) {
  // Starts and ends outside the picture so that no tree is missing at the edges, which means top
  // must accept such x values. Height and spacing have to be above 0, or x never advances and the
  // loop does not end.
  for (let x = -height * 0.2; x < p.w + height * 0.2; x += height * spacing * p.between(0.6, 1.4)) {
    // Sinking the foot by 0.08 of the height hides the gap under the branches, which is at most
    // 0.06 * 1.1 = 0.066 for the tallest tree.
    conifer(p, x, top(x) + height * 0.08, height * p.between(0.6, 1.1), fill);
  }
}

export function rain(p: Painter, count: number, length: number, color: string) {
  let d = '';
  for (let index = 0; index < count; index += 1) {
    // Drops fall to the left, so some start beyond the right edge to fill the lower right corner.
    const x = p.between(0, p.w * 1.1);
    const y = p.between(-length, p.h);
    const size = length * p.between(0.4, 1);
    d += `M${round(x)} ${round(y)}l${round(-size * 0.2)} ${round(size)}`;
  }
  // All drops form a single path, so the opacity applies once and crossing streaks do not add up.
  p.line(d, color, 0.5, 'opacity=".35"');
}

/** A closed line around a point that is only nearly a circle. */
export function blob(x: number, y: number, radius: number, wobble: (angle: number) => number, squash = 1) {
  // The last point is one step short of a full turn and Z closes the gap. The wobble should give
  // matching values near 0 and 2π, or a notch shows at the right.
  const points = Array.from({ length: 48 }, (_, index) => {
    const angle = (index / 48) * Math.PI * 2;
    const reach = radius * wobble(angle);
    return `${round(x + Math.cos(angle) * reach)} ${round(y + Math.sin(angle) * reach * squash)}`;
  });
  return `M${points.join('L')}Z`;
}

/** The point at an angle and a distance from another one. */
export const turn = (angle: number, radius: number, x = 0, y = 0) =>
  `${round(x + Math.cos(angle) * radius)} ${round(y + Math.sin(angle) * radius)}`;

export function cloud(p: Painter, x: number, y: number, size: number, fill: string, opacity = 1) {
  // The flat base runs from -50 to 50, so size is the width of the base and the puffs bulge a
  // little past it.
  p.at(x, y, size / 100, () =>
    p.path(
      'M-50 0C-62-2-62-20-48-22-48-38-28-44-18-34-10-50 16-50 22-34 34-42 50-34 48-20 60-20 62-2 50 0Z',
      fill,
      `opacity="${opacity}"`,
    ),
  );
}
