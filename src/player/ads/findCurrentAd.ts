/*
 * Picks the ad whose span holds a second, both ends included; where two spans touch, the one
 * listed first wins.
 */
import type { Frame } from '@/common/asset';

export function findCurrentAd(frame: Frame | undefined, second: number) {
  return frame?.ads?.find(({ start, end }) => start <= second && second <= end);
}
