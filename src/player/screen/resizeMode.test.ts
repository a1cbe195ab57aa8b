/*
 * Covers a known key, an unknown one, a missing one, and 'toString', which a plain lookup would
 * find as an inherited method.
 */
import { mapResizeModeKeyToValue } from './resizeMode';

it('leaves a screen fit that doesn’t exist to the video element', () => {
  expect(['COVER', 'FILL', 'toString', undefined].map(mapResizeModeKeyToValue)).toEqual([
    'cover',
    undefined,
    undefined,
    undefined,
  ]);
});
