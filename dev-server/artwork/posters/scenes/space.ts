/*
 * Paints four poster scenes as SVG, each a function that takes a painter and a palette of five
 * colours. The picture builds up inside the painter from back to front, so a shape hides what was
 * drawn before it and the order of calls matters. Positions hang on x, w and h and sizes mostly on
 * u, which lets a scene follow the format of its poster. A group opened with p.add stays open
 * until its closing tag is added, and clips and tilts hold for what is drawn in between.
 */
import { mix } from '../color.ts';
import { createNoise } from '../noise.ts';
import { round, type Scene } from '../painter.ts';
import { figure } from './parts.ts';

/** A ringed giant, and a ship like a grain of dust in front of it. */
export const ringedPlanet: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(dark, deep, mix(deep, accent, 0.25), dark);
  p.stars(120, h, light);
  const c = { x: x + u * 0.06, y: h * 0.38 };
  const r = u * 0.36;
  p.glow(c.x - r * 0.4, c.y - r * 0.4, r * 2.3, accent, 0.4);
  const tilt = `transform="rotate(-22 ${round(c.x)} ${round(c.y)})"`;
  // Called twice, with the planet painted in between: the back half first, the front half last, so
  // that the rings seem to pass around the disc. The clip sits inside the tilted group and turns
  // with it, which makes the cut run along the long axis of the ellipses.
  const rings = (front: boolean) => {
    const clip = p.define(
      'clipPath',
      '',
      `<rect x="${c.x - u * 2}" y="${front ? c.y : c.y - u}" width="${u * 4}" height="${u}"/>`,
    );
    p.add(`<g ${tilt}><g clip-path="${clip}">`);
    // Reach and width are parts of r. The ring at 1.78 with width 0.2 covers 1.68 to 1.88, and the
    // outermost starts at 1.935, which leaves a thin dark gap.
    for (const [reach, width, color, opacity] of [
      [1.98, 0.09, accent, 0.55],
      [1.78, 0.2, light, 0.85],
      [1.56, 0.1, mid, 0.9],
      [1.4, 0.12, light, 0.5],
    ] as const) {
      p.add(
        `<ellipse cx="${round(c.x)}" cy="${round(c.y)}" rx="${round(r * reach)}" ry="${round(r * reach * 0.24)}" fill="none" stroke="${color}" stroke-width="${round(r * width)}" opacity="${opacity}"/>`,
      );
    }
    p.add('</g></g>');
  };
  rings(false);
  const disc = p.define('clipPath', '', `<circle cx="${round(c.x)}" cy="${round(c.y)}" r="${round(r)}"/>`);
  // The disc clip stays outside the tilt, and the bands inside it lean with the rings.
  p.add(`<g clip-path="${disc}"><g ${tilt}>`);
  // A square with half a side of 1.2 r holds the whole disc at whatever angle it is turned.
  p.rect(c.x - r * 1.2, c.y - r * 1.2, r * 2.4, r * 2.4, mid);
  const noise = createNoise(p.random);
  for (let band = 0; band < 15; band += 1) {
    // Bands start 0.133 r apart but reach down 0.16 r, so neighbours overlap a little before the
    // waves shift their edges. A wave reads the noise over a span of 5, and the step of 9 per band
    // keeps those spans apart.
    const y = c.y - r + (band / 15) * r * 2;
    const points = Array.from(
      { length: 21 },
      (_, index) =>
        `${round(c.x - r * 1.1 + index * r * 0.11)} ${round(y + (noise(index / 4 + band * 9, 2) - 0.5) * r * 0.16)}`,
    );
    p.path(
      `M${points.join('L')}V${round(y + r * 0.16)}H${round(c.x - r * 1.1)}Z`,
      [accent, light, mid, mix(accent, light, 0.5)][band % 4] ?? mid,
      'opacity=".7"',
    );
  }
  p.add('</g>');
  // The shading comes after the tilted group has closed, so the light falls from the upper left
  // whatever the tilt. It is still inside the disc clip.
  p.circle(
    c.x,
    c.y,
    r,
    p.ball([c.x - r * 0.45, c.y - r * 0.5], r * 1.75, [light, 0.3], [dark, 0], [dark, 0.72], [dark, 0.96]),
  );
  p.add('</g>');
  rings(true);
  const ship = { x: x - u * 0.3, y: h * 0.38 + u * 0.38 };
  // The trail widens away from the ship, and its colour runs out before the blunt end, which
  // therefore stays unseen.
  p.path(
    `M${ship.x} ${ship.y}L${ship.x - u * 0.5} ${ship.y + u * 0.36}L${ship.x - u * 0.47} ${ship.y + u * 0.39}Z`,
    p.fade([ship.x, ship.y], [ship.x - u * 0.4, ship.y + u * 0.3], [light, 0.9], [accent, 0]),
  );
  // Measured in plain units and not in u, so the ship stays a speck on a larger poster.
  p.path(
    `M${ship.x + 7} ${ship.y - 5}L${ship.x - 3} ${ship.y - 1.4}L${ship.x + 1.4} ${ship.y + 3}Z`,
    '#ffffff',
  );
  p.rect(0, h * 0.66, w, h * 0.34, p.fade([0, h * 0.66], [0, h], [dark, 0], [dark, 0.9]));
};

/** The sun gone, and a city that has gone with it. */
export const eclipse: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const c = { x, y: h * 0.33 };
  const r = u * 0.25;
  p.rect(0, 0, w, h, dark);
  p.glow(c.x, c.y, u * 0.95, deep, 1);
  p.glow(c.x, c.y, u * 0.62, mid, 0.9);
  const rays = 90;
  let d = '';
  for (let ray = 0; ray < rays; ray += 1) {
    const angle = (ray / rays) * Math.PI * 2;
    // The cube keeps most rays short. A draw of 0.5 gives 1.26 r sideways and 1.20 r straight up;
    // the longest reach is 2.22 r sideways and 1.78 r upwards.
    const reach = r * (1.12 + p.random() ** 3 * 1.1 * (0.6 + 0.4 * Math.abs(Math.cos(angle))));
    const spread = 0.05;
    const at = (a: number, length: number) =>
      `${round(c.x + Math.cos(a) * length)} ${round(c.y + Math.sin(a) * length)}`;
    // Rays stand 0.07 radians apart and are 0.1 wide at the foot, so they join into a closed ring.
    // Their feet lie at 0.98 r, where the black disc covers them.
    d += `M${at(angle - spread, r * 0.98)}L${at(angle, reach)}L${at(angle + spread, r * 0.98)}Z`;
  }
  p.path(d, p.ball([c.x, c.y], r * 2.1, [light, 0.9], [light, 0.75], [accent, 0.4], [accent, 0]));
  p.glow(c.x, c.y, r * 1.5, light, 1);
  p.circle(c.x, c.y, r, '#020204');
  p.circle(c.x, c.y, r, 'none', `stroke="${light}" stroke-width=".8"`);
  // The offsets 0.72 and 0.7 make a distance of about 1.004 r, which puts the bright point right
  // on the rim.
  p.circle(c.x + r * 0.72, c.y - r * 0.7, 2, '#ffffff');
  p.glow(c.x + r * 0.72, c.y - r * 0.7, r * 0.55, '#ffffff', 1);
  let city = `M0 ${h}`;
  // Houses stand wall to wall until the right edge is passed; the last may stick out beyond it.
  // The power of 1.4 favours low roofs.
  for (let at = 0; at < w; ) {
    const width = p.between(u * 0.04, u * 0.12);
    const top = h * 0.76 - p.random() ** 1.4 * u * 0.3;
    city += `L${round(at)} ${round(top)}L${round(at + width)} ${round(top)}`;
    at += width;
  }
  p.path(`${city}V${h}Z`, p.fade([0, h * 0.6], [0, h * 0.85], mix(deep, '#000000', 0.55), '#000000'));
};

/** What a telescope finds in ten days of nothing. */
export const galaxy: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.rect(0, 0, w, h, dark);
  p.glow(x, h * 0.4, u * 1.1, deep, 0.9);
  p.stars(160, h, light);
  const c = { x, y: h * 0.39 };
  // Moves the origin to the centre of the galaxy, so the stars can be placed on a plain circle
  // around 0, 0 and come out flattened and tilted.
  p.add(
    `<g transform="rotate(-28 ${round(c.x)} ${round(c.y)}) translate(${round(c.x)} ${round(c.y)}) scale(1 .48)">`,
  );
  p.glow(0, 0, u * 0.6, mid, 0.7);
  for (let star = 0; star < 620; star += 1) {
    // The power pushes stars outwards: a draw of 0.5 lands at 0.59 of the radius.
    const reach = p.random() ** 0.75;
    // Picks one of two arms half a turn apart. Each winds 6.2 radians, nearly a full turn, and the
    // scatter narrows from 0.575 radians either way at the core to 0.375 at the rim.
    const arm = Math.floor(p.between(0, 2)) * Math.PI;
    const angle = arm + reach * 6.2 + p.between(-0.5, 0.5) * (1.15 - reach * 0.4);
    const color = reach < 0.25 ? light : p.random() > 0.72 ? accent : mix(light, mid, reach * 0.8);
    const distance = reach * u * 0.58;
    p.circle(
      Math.cos(angle) * distance,
      Math.sin(angle) * distance,
      0.35 + p.random() ** 3 * 1.6,
      color,
      `opacity="${round(1 - reach * 0.55)}"`,
    );
  }
  p.glow(0, 0, u * 0.26, light, 1);
  p.add('</g>');
  for (const [dx, dy, size, color] of [
    [-0.36, -0.42, 0.06, accent],
    [0.34, -0.5, 0.04, mid],
    [0.4, 0.42, 0.05, light],
    [-0.3, 0.5, 0.035, accent],
  ] as const) {
    p.at(
      c.x + dx * u,
      c.y + dy * u,
      1,
      () => p.glow(0, 0, u * size, color, 1),
      ` rotate(${dx * 90}) scale(1 .5)`,
    );
  }
};

/** Children at a window as large as their world. */
export const porthole: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const c = { x, y: h * 0.38 };
  const r = u * 0.42;
  p.rect(0, 0, w, h, p.fade([0, 0], [0, h], mix(dark, mid, 0.12), dark));
  // The offset of 0.26 is about 15 degrees, so none of the twelve seams is level or upright. They
  // start under the frame, which is painted over their inner ends.
  for (let seam = 0; seam < 12; seam += 1) {
    const angle = (seam / 12) * Math.PI * 2 + 0.26;
    p.line(
      `M${round(c.x + Math.cos(angle) * r)} ${round(c.y + Math.sin(angle) * r)}L${round(c.x + Math.cos(angle) * w)} ${round(c.y + Math.sin(angle) * w)}`,
      mix(dark, mid, 0.35),
      0.8,
    );
  }
  p.circle(
    c.x,
    c.y,
    r * 1.12,
    p.fade([0, c.y - r], [0, c.y + r], mix(mid, light, 0.25), mix(dark, mid, 0.3)),
  );
  const pane = p.define('clipPath', '', `<circle cx="${round(c.x)}" cy="${round(c.y)}" r="${round(r)}"/>`);
  p.add(`<g clip-path="${pane}">`);
  p.rect(c.x - r, c.y - r, r * 2, r * 2, p.fade([c.x - r, c.y - r], [c.x + r, c.y + r], deep, mid, accent));
  p.glow(c.x + r * 0.35, c.y + r * 0.15, r * 1.1, accent, 0.8);
  p.glow(c.x - r * 0.4, c.y - r * 0.35, r * 0.9, light, 0.45);
  // Stars are strewn over the square around the pane, and the clip cuts off those in the corners,
  // about one in five.
  for (let star = 0; star < 70; star += 1)
    p.circle(
      p.between(c.x - r, c.x + r),
      p.between(c.y - r, c.y + r),
      0.4 + p.random() ** 4 * 1.6,
      '#ffffff',
      `opacity="${round(p.between(0.4, 1))}"`,
    );
  p.circle(
    c.x + r * 0.3,
    c.y - r * 0.32,
    r * 0.23,
    p.ball([c.x + r * 0.22, c.y - r * 0.4], r * 0.34, light, mix(light, deep, 0.75)),
  );
  p.add('</g>');
  // Drawn after the clip has closed, or the outer half of the line would be cut away.
  p.circle(c.x, c.y, r, 'none', `stroke="${light}" stroke-width="1" opacity=".7"`);
  const foot = c.y + r * 1.2;
  p.path(`M0 ${foot - 2}H${w}V${h}H0Z`, p.fade([0, foot], [0, h], mix(dark, accent, 0.16), dark));
  p.path(
    `M${c.x - r * 0.7} ${foot}H${c.x + r * 0.7}L${c.x + r * 1.2} ${h}H${c.x - r * 1.2}Z`,
    p.fade([0, foot], [0, h], [accent, 0.4], [accent, 0]),
  );
  for (const [dx, tall] of [
    [-0.32, 0.3],
    [-0.04, 0.36],
    [0.2, 0.25],
  ] as const) {
    figure(p, c.x + dx * r * 1.3, foot + u * 0.03, u * tall, '#05060c');
  }
};
