/**
 * Blends colours channel by channel and rounds each result: halfway from #000000 to #ffffff gives
 * 127.5, so 128, written as #808080.
 */
const channels = (color: string) =>
  [1, 3, 5].map((index) => Number.parseInt(color.slice(index, index + 2), 16));

/** Between two "#rrggbb" colours; 0 gives the first. */
export function mix(from: string, to: string, share: number) {
  const target = channels(to);
  const mixed = channels(from).map((value, index) =>
    Math.round(value + ((target[index] ?? 0) - value) * share),
  );
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}
