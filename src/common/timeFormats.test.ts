/*
 * Tables of seconds with the texts or positions expected for them, covering durations, clock times
 * and seek steps, followed by the watched percentage.
 */
import { calculateWatchingPercent, formatDuration } from './duration';
import { getSeekedTime, SeekOptions, toHHmmss, toHoursMinutes } from './timeFormats';

test.each([
  [5400, '1h 30m'],
  [3600, '1h'],
  [3599, '1h'],
  [7169, '1h 59m'],
  [7170, '2h'],
  [1500, '25m'],
  [30, '1m'],
  [29, ''],
])('a title of %d seconds lasts %j', (seconds, duration) => {
  expect(formatDuration(seconds)).toBe(duration);
});

// Here fractions are cut off instead, so 59.9 stays at 59. Hours run on past 24, and a negative
// position is held at zero.
test.each([
  [0, '00:00:00', '0 min'],
  [59.9, '00:00:59', '0 min'],
  [3000, '00:50:00', '50 min'],
  [5400, '01:30:00', '1 hours 30 min'],
  [86399, '23:59:59', '23 hours 59 min'],
  [360000, '100:00:00', '100 hours 0 min'],
  [-5, '00:00:00', '0 min'],
])('second %d is %s, or %s', (seconds, clock, words) => {
  expect([toHHmmss(seconds), toHoursMinutes(seconds)]).toEqual([clock, words]);
});

// 5 - 10 is held at 0 and 97 + 10 at the duration of 100; a duration of 0 leaves the position as
// it was.
test.each([
  [{ currentSecond: 50, duration: 100, seekOption: SeekOptions.FORWARD }, 60],
  [{ currentSecond: 5, duration: 100, seekOption: SeekOptions.BACKWARD }, 0],
  [{ currentSecond: 97, duration: 100, seekOption: SeekOptions.FORWARD }, 100],
  [{ currentSecond: 7, duration: 0, seekOption: SeekOptions.BACKWARD }, 7],
])('a step from %j leads to second %d', (step, second) => {
  expect(getSeekedTime(step)).toBe(second);
});

test('the watched part has no upper limit and needs a duration', () => {
  expect(calculateWatchingPercent({ progress: 59, duration: 60 })).toBe(98);
  expect(calculateWatchingPercent({ progress: 90, duration: 60 })).toBe(150);
  expect(calculateWatchingPercent({ progress: 90 })).toBeUndefined();
});
