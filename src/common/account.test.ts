/*
 * Checks the resolution a plan allows and the names of social sign-ins, mostly through edge cases.
 */
import { getHighestAvailableResolutionOnPlan, getSocialProviderName, Resolution } from './account';

// 540 is the least without a cap, a cap of 0 counts as none, and 'auto' is dropped for not being a
// number.
test.each([
  [['720', '1080'], undefined, 1080],
  [[], undefined, 540],
  [undefined, undefined, 540],
  [['270', '360'], undefined, 540],
  [['2160'], 1080, 1080],
  [[4320], 0, 2160],
  [['auto', '720'], undefined, 720],
])('a plan with %j and the cap %s allows %d', (qualities, cap, height) => {
  expect(getHighestAvailableResolutionOnPlan(qualities, cap)).toBe(height);
});

test('a picture height leads to its name', () => {
  expect(Resolution[1080]).toBe('FHD');
});

test('only social sign-ins have a social provider', () => {
  expect(['google.com', 'apple.com', 'password', ''].map(getSocialProviderName)).toEqual([
    'GOOGLE',
    'APPLE',
    '',
    '',
  ]);
});
