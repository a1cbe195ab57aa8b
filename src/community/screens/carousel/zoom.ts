export interface Place {
  scale: number;
  x: number;
  y: number;
}

export const RESTING: Place = { scale: 1, x: 0, y: 0 };
export const CLOSEST = 4;

/** Keeps the picture over its frame, whatever the fingers ask for. */
export function keepInside({ scale, x, y }: Place, width: number, height: number): Place {
  const near = Math.min(CLOSEST, Math.max(1, scale));
  const within = (offset: number, length: number) => {
    const room = (length * (near - 1)) / 2;
    return Math.min(room, Math.max(-room, offset)) || 0;
  };
  return { scale: near, x: within(x, width), y: within(y, height) };
}
