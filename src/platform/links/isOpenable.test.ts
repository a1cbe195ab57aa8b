/*
 * Checks that the scheme alone decides, in capitals or not. It must stand at the very start and
 * end with its colon, so a leading space, `httpsx:` and a bare path are refused.
 */
import { isOpenable } from './isOpenable';

it.each([
  ['https://example.com/help', true],
  ['HTTP://example.com', true],
  ['mailto:help@example.com', true],
  ['tel:+48123456789', true],
  ['market://details?id=com.example', true],
  ['itms-apps://apps.apple.com/app/id1', true],
  ['javascript:alert(1)', false],
  [' javascript:alert(1)', false],
  ['data:text/html,https://example.com', false],
  ['intent://scan/#Intent;scheme=https;end', false],
  ['httpsx://example.com', false],
  ['/settings', false],
  ['', false],
])('%s: %s', (url, expected) => {
  expect(isOpenable(url)).toBe(expected);
});
