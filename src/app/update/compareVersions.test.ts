/*
 * Checks comparison by number, with leading words dropped and missing or unreadable parts counted
 * as 0.
 */
import { compareVersions } from './compareVersions';

test.each([
  ['1.2.3', '1.2.10', -1],
  ['1.2', '1.2.1', -1],
  ['ver2.0', '2.0.0', 0],
  ['1.2.beta', '1.2.0', 0],
  ['1.2.3rc', '1.2.3', 0],
  ['release-1.4', '1.3.9', 1],
  ['10.0', '9.9.9', 1],
])('%s against %s: %s', (current, other, expected) => {
  expect(compareVersions(current, other)).toBe(expected);
});
