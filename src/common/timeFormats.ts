export const SeekOptions = { FORWARD: 'FORWARD', BACKWARD: 'BACKWARD' } as const;
export type SeekOptions = (typeof SeekOptions)[keyof typeof SeekOptions];

/** Seconds of one step back or forward. */
export const SEEK_TIME = 10;

const wholeHours = (seconds: number) => Math.max(0, Math.floor(seconds / 3600));
const wholeMinutes = (seconds: number) => Math.max(0, Math.floor((seconds % 3600) / 60));

/** 65 gives "00:01:05"; a position before the start gives "00:00:00". */
export function toHHmmss(seconds: number) {
  return [wholeHours(seconds), wholeMinutes(seconds), Math.max(0, Math.floor(seconds % 60))]
    .map((field) => String(field).padStart(2, '0'))
    .join(':');
}

/** 3600 gives "1 hours 0 min". */
export function toHoursMinutes(seconds: number) {
  const hours = wholeHours(seconds);
  return `${hours > 0 ? `${hours} hours ` : ''}${wholeMinutes(seconds)} min`;
}

interface SeekStep {
  currentSecond: number;
  duration?: number;
  seekOption: SeekOptions;
}

/** Where one step leads; without a duration nothing can be sought. */
export function getSeekedTime({ currentSecond, duration, seekOption }: SeekStep) {
  if (!duration) return currentSecond;
  const step = seekOption === SeekOptions.BACKWARD ? -SEEK_TIME : SEEK_TIME;
  return Math.min(duration, Math.max(0, currentSecond + step));
}

export function isValueInRange(value: number, start: number, end: number) {
  return start <= value && value <= end;
}
