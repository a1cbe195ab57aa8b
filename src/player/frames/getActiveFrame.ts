import type { Frame } from '@/common/asset';

export function getActiveFrame(frames?: Frame[], second?: number) {
  if (second === undefined) return undefined;
  const time = Math.round(second);
  return frames?.find(({ start, end }) => start <= time && time < end);
}
