/*
 * Paints three short advertisements, one frame per call, from the number of seconds since the
 * start. Each function covers the canvas with a background first and then lays shapes over it from
 * back to front, so the order of calls decides what hides what. Movement comes from easing and
 * sine waves of the time, and no function keeps anything between frames. The hill and cloud
 * outlines are made once and shared by the frames.
 */
import { blend, type Canvas, ease, rgb } from './canvas.ts';
import { createRidge, drawClouds, shades } from './scenery.ts';

const hills = createRidge('advert hills', { period: 380, octaves: 2 });
const clouds = createRidge('advert clouds', { period: 210, octaves: 3 });

/** A cup with the sun behind it. */
export function coffee(canvas: Canvas, seconds: number): void {
  const enter = ease(0, 0.9, seconds);
  const rise = ease(0.2, 2.6, seconds);
  canvas.sky((y) => blend(rgb('#f7dcb4'), rgb('#f3b57c'), y / 720));
  // The cup comes up from 60 pixels below its place during the first 0.9 seconds; the later shapes
  // hang on x and y and move with it.
  const [x, y] = [400, 470 + (1 - enter) * 60];
  // The widest ring goes first and the solid sun last, on top. Once risen, the radii are 282, 238,
  // 194 and 150.
  for (let ring = 3; ring >= 0; ring--) {
    canvas.disc(x, 400 - rise * 60, 150 + ring * 44 * rise, rgb('#ee8a4f'), {
      softness: 2,
      opacity: ring === 0 ? 1 : 0.16,
    });
  }
  canvas.land(
    () => 560,
    () => rgb('#7a3b2a'),
  );
  // The darker land starts 8 pixels lower and leaves a strip of the first one as the table's edge.
  canvas.land(
    () => 568,
    () => rgb('#5f2c22'),
  );
  const white = rgb('#fff6e8');
  const shadow = rgb('#e4cdb6');
  // A white disc with a smaller one in it makes the handle; the bowl drawn next hides its left
  // side.
  canvas.disc(x + 128, y + 14, 50, white, { softness: 1.5 });
  canvas.disc(x + 128, y + 14, 28, rgb('#d87e4c'), { softness: 1.5 });
  // Goes from the right rim down and round to the left one. The power of 0.7 makes the sides
  // fuller than a half ellipse, and the lowest point, y + 86, meets the saucer's top at 556 when
  // the cup is in place.
  const bowl = Array.from({ length: 25 }, (_, step) => {
    const angle = (step / 24) * Math.PI;
    return [x + Math.cos(angle) * 126, y - 44 + Math.sin(angle) ** 0.7 * 130] as const;
  });
  // The two rim corners run left to right, so the bowl's points, right to left, close the outline
  // without crossing it.
  canvas.polygon([[x - 126, y - 64], [x + 126, y - 64], ...bowl], white);
  canvas.polygon(
    [[x + 40, y - 64], [x + 126, y - 64], ...bowl.filter(([column]) => column > x + 40)],
    shadow,
    0.7,
  );
  canvas.polygon(
    [
      [x - 170, 556],
      [x + 170, 556],
      [x + 120, 574],
      [x - 120, 574],
    ],
    white,
  );
  canvas.polygon(
    [
      [x - 114, y - 64],
      [x + 114, y - 64],
      [x + 108, y - 56],
      [x - 108, y - 56],
    ],
    rgb('#4a2119'),
  );
  for (let wisp = -1; wisp <= 1; wisp++) {
    for (let step = 0; step < 26; step++) {
      const high = step / 26;
      // The sway grows with the height, so the steam stays put at the cup and swings at the top.
      const sway = Math.sin(high * 6 + wisp * 1.7 - seconds * 2.4) * 16 * high;
      canvas.disc(x + wisp * 46 + sway, y - 80 - high * 150, 9 + high * 9, white, {
        softness: 10,
        opacity: 0.2 * (1 - high) * enter,
      });
    }
  }
}

/** A kite over hills. */
export function kite(canvas: Canvas, seconds: number): void {
  canvas.sky((y) => blend(rgb('#3fa7d6'), rgb('#c9ecf2'), y / 560));
  drawClouds(canvas, clouds, {
    y: 200,
    height: 70,
    shift: seconds * 30,
    color: rgb('#ffffff'),
    opacity: 0.8,
  });
  drawClouds(canvas, clouds, {
    y: 380,
    height: 60,
    shift: 800 + seconds * 50,
    color: rgb('#ffffff'),
    opacity: 0.7,
  });
  canvas.land(
    (x) => 600 - hills(x + seconds * 24) * 130,
    (y) => blend(rgb('#7cc48d'), rgb('#59a779'), ease(480, 700, y)),
  );
  // The near hills use the same ridge 900 further on, so they do not repeat the far ones, and pass
  // about twice as fast to look closer.
  canvas.land(
    (x) => 690 - hills(x + 900 + seconds * 50) * 130,
    (y) => blend(rgb('#3e8e6c'), rgb('#2c6f5b'), ease(560, 720, y)),
  );
  const x = 900 + Math.sin(seconds * 1.1) * 70;
  const y = 250 + Math.cos(seconds * 1.5) * 36;
  const tilt = 0.5 + Math.sin(seconds * 1.3) * 0.14;
  // Turns an offset from the kite's middle by the tilt, so the sail and its sticks lean as one.
  const at = (dx: number, dy: number) =>
    [x + dx * Math.cos(tilt) - dy * Math.sin(tilt), y + dx * Math.sin(tilt) + dy * Math.cos(tilt)] as const;
  // The waves grow with the step: the first point keeps a fixed distance from the kite's middle,
  // close to its lower corner, while the far end swings widely.
  const tail = Array.from(
    { length: 40 },
    (_, step) =>
      [
        x - 58 - step * 7 + Math.sin(step * 0.3 - seconds * 4) * step * 0.5,
        y + 92 + step * 5 + Math.cos(step * 0.34 - seconds * 4) * step * 0.7,
      ] as const,
  );
  // Leaving out the first point makes the index refer to the point before, so each line joins two
  // neighbours.
  tail.slice(1).forEach((point, index) => {
    canvas.line(tail[index]!, point, 3, rgb('#f4f1de'));
  });
  tail.forEach(([column, row], index) => {
    // Puts a bow at points 5, 12, 19, 26 and 33.
    if (index % 7 === 5)
      canvas.polygon(
        [
          [column - 14, row - 8],
          [column, row],
          [column + 14, row - 8],
          [column + 14, row + 8],
          [column, row],
          [column - 14, row + 8],
        ],
        rgb('#f2c14e'),
      );
  });
  canvas.polygon([at(0, -110), at(74, -20), at(0, 110)], rgb('#e4572e'));
  canvas.polygon([at(0, -110), at(-74, -20), at(0, 110)], rgb('#f2c14e'));
  canvas.polygon([at(-74, -20), at(74, -20), at(0, 110)], rgb('#ffffff'), 0.18);
  canvas.line(at(0, -110), at(0, 110), 3, rgb('#8d2f1b'));
  canvas.line(at(-74, -20), at(74, -20), 3, rgb('#8d2f1b'));
}

const room = shades([
  [0, '#12343b'],
  [1, '#1d4d52'],
]);

/** A lamp goes on over an open book. */
export function lamp(canvas: Canvas, seconds: number): void {
  // The light comes up from 0.8 to 1.1 seconds, then flickers. The last ease has its edges
  // reversed and falls from 1.25 to 1.3, so between 1.2 and 1.25 both are 1 and the lamp is at
  // half strength.
  const on = ease(0.8, 1.1, seconds) * (1 - 0.5 * ease(1.15, 1.2, seconds) * ease(1.3, 1.25, seconds));
  canvas.sky((y) => room(y / 720));
  const light = rgb('#ffdf9e');
  canvas.glow(470, 330, 620, light, 0.55 * on);
  canvas.land(
    () => 566,
    (y) => blend(rgb('#7b4b2f'), rgb('#4d2c1f'), ease(566, 720, y)),
  );
  canvas.polygon(
    [
      [384, 300],
      [556, 300],
      [700, 568],
      [240, 568],
    ],
    (y) => blend(light, rgb('#b9a06e'), ease(300, 568, y)),
    0.38 * on,
  );
  canvas.glow(470, 575, 300, light, 0.7 * on, 5);
  const brass = rgb('#e0a33e');
  canvas.rect(800, 250, 12, 312, brass);
  canvas.polygon(
    [
      [752, 566],
      [768, 548],
      [844, 548],
      [860, 566],
    ],
    brass,
  );
  canvas.line([806, 256], [500, 196], 12, brass);
  canvas.disc(806, 254, 14, rgb('#b97f25'));
  canvas.polygon(
    [
      [436, 190],
      [504, 190],
      [564, 304],
      [376, 304],
    ],
    (y) => blend(rgb('#f08a4b'), rgb('#d3602b'), ease(190, 304, y)),
  );
  canvas.polygon(
    [
      [392, 304],
      [548, 304],
      [536, 316],
      [404, 316],
    ],
    blend(rgb('#6b5a45'), rgb('#fff4d6'), on),
  );
  const page = blend(rgb('#5d7873'), rgb('#fff6e2'), on);
  const turn = ease(2.4, 3.6, seconds);
  canvas.polygon(
    [
      [310, 556],
      [470, 564],
      [470, 540],
      [330, 530],
    ],
    page,
  );
  canvas.polygon(
    [
      [470, 564],
      [630, 556],
      [610, 530],
      [470, 540],
    ],
    blend(page, rgb('#c9b48a'), 0.25),
  );
  // The free edge of the turning page follows half an ellipse: 150 to the right at 0, 110 up at
  // one half, 150 to the left at 1.
  const [dx, dy] = [Math.cos(Math.PI * turn) * 150, Math.sin(Math.PI * turn) * 110];
  canvas.polygon(
    [
      [470, 562],
      [470, 540],
      [470 + dx, 531 - dy],
      [470 + dx * 1.06, 556 - dy],
    ],
    page,
    turn > 0 && turn < 1 ? 1 : 0,
  );
  // The cover comes last, over the lower edges of the pages.
  canvas.polygon(
    [
      [300, 560],
      [470, 569],
      [640, 560],
      [640, 566],
      [470, 576],
      [300, 566],
    ],
    rgb('#a33b2c'),
  );
}
