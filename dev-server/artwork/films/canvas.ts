export type Color = readonly [red: number, green: number, blue: number];
type Point = readonly [x: number, y: number];

export const clamp = (value: number, low = 0, high = 1) => Math.min(high, Math.max(low, value));

/** From 0 to 1 while `value` goes from one edge to the other, with soft ends. */
export function ease(from: number, to: number, value: number): number {
  const share = clamp((value - from) / (to - from));
  return share * share * (3 - 2 * share);
}

/** "#rrggbb" as three numbers from 0 to 1. */
export function rgb(hex: string): Color {
  const value = Number.parseInt(hex.slice(1), 16);
  return [(value >> 16) / 255, ((value >> 8) & 255) / 255, (value & 255) / 255];
}

export const blend = (from: Color, to: Color, share: number): Color => [
  from[0] + (to[0] - from[0]) * share,
  from[1] + (to[1] - from[1]) * share,
  from[2] + (to[2] - from[2]) * share,
];

/** The color at a place between evenly or freely spaced stops. */
export function ramp(stops: readonly (readonly [place: number, color: Color])[], place: number): Color {
  const next = stops.findIndex(([at]) => at >= place);
  const [to, color] = stops[next] ?? stops[stops.length - 1]!;
  if (next <= 0) return color;
  const [from, previous] = stops[next - 1]!;
  return blend(previous, color, (place - from) / (to - from));
}

/**
 * A picture in floating point, so that dark gradients stay smooth until the last step. All shapes have soft
 * edges: hard ones flicker when they move slowly.
 */
export class Canvas {
  readonly pixels: Float32Array;
  private readonly coverage: Float32Array;

  constructor(
    readonly width = 1280,
    readonly height = 720,
  ) {
    this.pixels = new Float32Array(width * height * 3);
    this.coverage = new Float32Array((width + 2) * height);
  }

  /** Fills everything, from top to bottom. */
  sky(colorAt: (y: number) => Color): void {
    for (let y = 0; y < this.height; y++) {
      const [red, green, blue] = colorAt(y);
      for (let at = y * this.width * 3, end = at + this.width * 3; at < end; at += 3) {
        this.pixels[at] = red;
        this.pixels[at + 1] = green;
        this.pixels[at + 2] = blue;
      }
    }
  }

  /** Land, water or clouds: all that lies below a line. */
  land(
    topAt: (x: number) => number,
    colorAt: (y: number) => Color,
    { softness = 1, opacity = 1 } = {},
  ): void {
    const tops = Float32Array.from({ length: this.width }, (_, x) => topAt(x));
    const first = Math.max(0, Math.floor(tops.reduce((a, b) => Math.min(a, b), this.height) - softness));
    for (let y = first; y < this.height; y++) {
      const [red, green, blue] = colorAt(y);
      for (let x = 0, at = y * this.width * 3; x < this.width; x++, at += 3) {
        const share = clamp((y - tops[x]!) / softness + 0.5) * opacity;
        if (share > 0) this.mix(at, red, green, blue, share);
      }
    }
  }

  polygon(points: readonly Point[], color: Color | ((y: number) => Color), opacity = 1): void {
    const { width, height, coverage } = this;
    const xs = points.map(([x]) => x);
    const ys = points.map(([, y]) => y);
    const top = Math.max(0, Math.floor(Math.min(...ys)));
    const bottom = Math.min(height, Math.ceil(Math.max(...ys)));
    const left = Math.max(0, Math.floor(Math.min(...xs)));
    const right = Math.min(width, Math.ceil(Math.max(...xs)) + 1);
    if (top >= bottom || left >= right) return;
    points.forEach((point, index) => {
      this.addEdge(point, points[(index + 1) % points.length]!);
    });
    for (let y = top; y < bottom; y++) {
      const [red, green, blue] = typeof color === 'function' ? color(y) : color;
      const row = y * (width + 2);
      let covered = 0;
      for (let x = left; x < right; x++) {
        covered += coverage[row + x]!;
        const share = Math.min(1, Math.abs(covered)) * opacity;
        if (share > 0.002) this.mix((y * width + x) * 3, red, green, blue, share);
      }
      coverage.fill(0, row + left, row + right + 2);
    }
  }

  rect(x: number, y: number, width: number, height: number, color: Color, opacity = 1): void {
    this.polygon(
      [
        [x, y],
        [x + width, y],
        [x + width, y + height],
        [x, y + height],
      ],
      color,
      opacity,
    );
  }

  /** A line with width, for wires and poles. */
  line([x1, y1]: Point, [x2, y2]: Point, width: number, color: Color, opacity = 1): void {
    const length = Math.hypot(x2 - x1, y2 - y1) || 1;
    const dx = (-(y2 - y1) / length) * (width / 2);
    const dy = ((x2 - x1) / length) * (width / 2);
    this.polygon(
      [
        [x1 + dx, y1 + dy],
        [x2 + dx, y2 + dy],
        [x2 - dx, y2 - dy],
        [x1 - dx, y1 - dy],
      ],
      color,
      opacity,
    );
  }

  disc(x: number, y: number, radius: number, color: Color, { softness = 1, opacity = 1 } = {}): void {
    this.eachNear(x, y, radius + softness, (at, distance) => {
      const share = clamp((radius - distance) / softness + 0.5) * opacity;
      if (share > 0) this.mix(at, ...color, share);
    });
  }

  /** Light that adds to what is there and fades out without a rim. */
  glow(x: number, y: number, radius: number, color: Color, strength = 1, flatness = 1): void {
    this.eachNear(
      x,
      y,
      radius,
      (at, distance) => {
        const near = 1 - distance / radius;
        if (near > 0) this.light(at, color, near * near * near * strength);
      },
      flatness,
    );
  }

  /** Calls back for each pixel of a stretch, with its place in `pixels`. */
  each(
    left: number,
    top: number,
    right: number,
    bottom: number,
    draw: (at: number, x: number, y: number) => void,
  ) {
    const first = Math.max(0, Math.floor(left));
    const last = Math.min(this.width, Math.ceil(right));
    for (let y = Math.max(0, Math.floor(top)); y < Math.min(this.height, Math.ceil(bottom)); y++) {
      for (let x = first, at = (y * this.width + first) * 3; x < last; x++, at += 3) draw(at, x, y);
    }
  }

  mix(at: number, red: number, green: number, blue: number, share: number): void {
    const { pixels } = this;
    pixels[at]! += (red - pixels[at]!) * share;
    pixels[at + 1]! += (green - pixels[at + 1]!) * share;
    pixels[at + 2]! += (blue - pixels[at + 2]!) * share;
  }

  light(at: number, [red, green, blue]: Color, strength: number): void {
    const { pixels } = this;
    pixels[at]! += red * strength * (1 - pixels[at]!);
    pixels[at + 1]! += green * strength * (1 - pixels[at + 1]!);
    pixels[at + 2]! += blue * strength * (1 - pixels[at + 2]!);
  }

  /**
   * What stands above the shore, upside down in the water, torn by ripples that grow towards the viewer. They are
   * back in place after a `sway` of a full turn, 2π.
   */
  reflect(shore: number, { strength = 0.6, tint = [0, 0, 0] as Color, ripple = 1, sway = 0 } = {}): void {
    const { width, height, pixels } = this;
    for (let y = Math.ceil(shore); y < height; y++) {
      const depth = y - shore;
      const near = depth / (height - shore);
      const wave = Math.sin(depth * (0.9 - 0.6 * near) - sway * 7) + Math.sin(depth * 0.37 + sway * 4);
      const shift = Math.round(wave * near * 5 * ripple);
      const source = clamp(
        Math.round(shore - depth * 0.92 - 1 + wave * near * 3 * ripple),
        0,
        Math.floor(shore) - 1,
      );
      const share = strength * (1 - 0.35 * near);
      for (let x = 0; x < width; x++) {
        const from = (source * width + clamp(x + shift, 0, width - 1)) * 3;
        const to = (y * width + x) * 3;
        pixels[to] = tint[0] + (pixels[from]! - tint[0]) * share;
        pixels[to + 1] = tint[1] + (pixels[from + 1]! - tint[1]) * share;
        pixels[to + 2] = tint[2] + (pixels[from + 2]! - tint[2]) * share;
      }
    }
  }

  /** Goes over to one color; 1 leaves nothing else. */
  fade(share: number, [red, green, blue]: Color = [0, 0, 0]): void {
    if (share <= 0) return;
    for (let at = 0; at < this.pixels.length; at += 3) this.mix(at, red, green, blue, share);
  }

  /** Goes over to another picture. */
  dissolve(other: Canvas, share: number): void {
    this.pixels.forEach((value, at) => {
      this.pixels[at] = value + (other.pixels[at]! - value) * share;
    });
  }

  /** Three bytes for each pixel; the fixed pattern of half steps hides the edges between shades. */
  toBytes(): Buffer {
    const bytes = Buffer.allocUnsafe(this.pixels.length);
    for (let y = 0, at = 0; y < this.height; y++) {
      for (let x = 0; x < this.width; x++) {
        const half = DITHER[(y & 3) * 4 + (x & 3)]!;
        for (let channel = 0; channel < 3; channel++, at++) bytes[at] = clamp(this.pixels[at]!) * 255 + half;
      }
    }
    return bytes;
  }

  private eachNear(
    x: number,
    y: number,
    radius: number,
    draw: (at: number, distance: number) => void,
    flatness = 1,
  ): void {
    this.each(x - radius, y - radius / flatness, x + radius, y + radius / flatness, (at, column, row) => {
      draw(at, Math.hypot(column + 0.5 - x, (row + 0.5 - y) * flatness));
    });
  }

  /** Notes how much of each pixel lies right of an edge; summed along a row it gives the exact coverage. */
  private addEdge(from: Point, to: Point): void {
    if (from[1] === to[1]) return;
    const { width, height, coverage } = this;
    const direction = from[1] < to[1] ? 1 : -1;
    const [[x1, y1], [x2, y2]] = direction > 0 ? [from, to] : [to, from];
    const slope = (x2 - x1) / (y2 - y1);
    // A flat edge crosses several pixels in one row.
    const step = 1 / Math.min(24, Math.ceil(Math.abs(slope)) + 1);
    for (let y = Math.max(0, y1); y < Math.min(height, y2); ) {
      const row = Math.floor(y);
      const end = Math.min(row + 1, y + step, y2);
      const middle = clamp(x1 + slope * ((y + end) / 2 - y1), 0, width);
      const column = Math.floor(middle);
      const covered = (end - y) * direction;
      coverage[row * (width + 2) + column]! += covered * (1 - (middle - column));
      coverage[row * (width + 2) + column + 1]! += covered * (middle - column);
      y = end;
    }
  }
}

const DITHER = [0, 8, 2, 10, 12, 4, 14, 6, 3, 11, 1, 9, 15, 7, 13, 5].map((step) => (step + 0.5) / 16);
