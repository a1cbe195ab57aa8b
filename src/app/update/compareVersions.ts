/**
 * Compares two dotted versions number by number from the left, and the first difference decides.
 * The results are -1, 0 and 1, as a sort function would give them.
 */
export const VersionComparison = {
  CURRENT_VERSION_LOWER: -1,
  VERSIONS_THE_SAME: 0,
  CURRENT_VERSION_HIGHER: 1,
} as const;
export type VersionComparison = (typeof VersionComparison)[keyof typeof VersionComparison];

/** "release-1.4" and "ver1.4" both begin with the number 1. */
const toNumbers = (version: string) =>
  version
    .replace(/^[a-z]+-?/i, '')
    .split('.')
    .map((part) => Number.parseInt(part, 10) || 0);

export function compareVersions(current: string, other: string): VersionComparison {
  const own = toNumbers(current);
  const others = toNumbers(other);
  for (let index = 0; index < Math.max(own.length, others.length); index++) {
    // A missing part counts as 0: "1.2" against "1.2.1" gives 0 - 1 in third place, so it is
    // lower.
    const difference = (own[index] ?? 0) - (others[index] ?? 0);
    if (difference > 0) return VersionComparison.CURRENT_VERSION_HIGHER;
    if (difference < 0) return VersionComparison.CURRENT_VERSION_LOWER;
  }
  return VersionComparison.VERSIONS_THE_SAME;
}
