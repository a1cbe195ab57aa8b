interface Size {
  width: number;
  height: number;
}

const NARROWEST = 0.8;
const WIDEST = 1.91;
/** Until the shape is known. Most have this one, so that what is below them stays where it is. */
const USUAL = 16 / 9;

/** By address. The service doesn't send the sizes of pictures and films: once seen, they have their places at once. */
const shapes = new Map<string, number>();

export function keepShape(url: string, { width, height }: Size) {
  if (width && height) shapes.set(url, Math.min(WIDEST, Math.max(NARROWEST, width / height)));
}

/** The aspect ratio of its box in a post. */
export const shapeOf = (url = '') => shapes.get(url) ?? USUAL;
