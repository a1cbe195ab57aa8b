import { Resolution } from './account';

const BIT_RATES: Record<Resolution, number> = {
  [Resolution.SD270]: 400_000,
  [Resolution.SD360]: 1_200_000,
  [Resolution.SD540]: 3_500_000,
  [Resolution.HD]: 5_000_000,
  [Resolution.FHD]: 8_500_000,
  [Resolution.UHD]: 20_000_000,
};

/** Bit/s that a picture of this height may need. */
export function resolutionToBitRate(resolution?: number): number {
  return BIT_RATES[resolution as Resolution] ?? BIT_RATES[Resolution.HD];
}
