export const clipString = (text: string, max = 9) =>
  text.length > max ? `${text.slice(0, max - 3)}...` : text;

/** "Anna Maria Nowak" gives "AN". */
export function nameInitials(name = '') {
  const words = name.trim().split(/\s+/);
  const ends = words.length > 1 ? [words[0], words.at(-1)] : words;
  return ends.map((word = '') => [...word][0]?.toUpperCase() ?? '').join('');
}

const units = ['B', 'KB', 'MB', 'GB'];

export function formatBytes(size: number) {
  const power = Math.min(units.length - 1, Math.floor(Math.log10(Math.max(size, 1)) / 3));
  const amount = size / 1000 ** power;
  return `${amount.toFixed(amount < 10 && power > 0 ? 1 : 0)} ${units[power]}`;
}

const MINUTE = 60_000;
const spans = [
  ['y', 525_600 * MINUTE],
  ['w', 10_080 * MINUTE],
  ['d', 1_440 * MINUTE],
  ['h', 60 * MINUTE],
  ['m', MINUTE],
] as const;

/** How long ago that was, such as "5m"; nothing for the last minute, which callers show as "now". */
export function timeStamp(time: number | string) {
  const passed = Date.now() - Number(time);
  const span = spans.find(([, length]) => passed >= length);
  return span && `${Math.floor(passed / span[1])}${span[0]}`;
}
