/*
 * Checks how toVideoError words errors of the engine, the browser and a script, with the address
 * cut before its query.
 */
import type { Engine } from './engine';
import { toVideoError } from './engineErrors';

/**
 * The code 1002 gets its name from this table; the other two cases are told by their own names,
 * with 0.
 */
const Code = { HTTP_ERROR: 1002, VIDEO_ERROR: 3016, CONTENT_UNSUPPORTED_BY_BROWSER: 4032 };
const engine = { util: { Error: { Code } } } as unknown as Engine;

test.each([
  [
    'the engine’s',
    { code: 1002, data: ['https://a.test/1.mp4?token=x', new Error('lost')] },
    '1002 HTTP_ERROR',
    'HTTP_ERROR https://a.test/1.mp4',
  ],
  [
    'the browser’s',
    new DOMException('Cannot decrypt', 'OperationError'),
    '0 OperationError',
    'OperationError Cannot decrypt',
  ],
  ['a script’s', new TypeError('Not a piece'), '0 TypeError', 'TypeError Not a piece'],
])('an error of %s own is told without secrets', (_, error, errorException, errorString) => {
  // Both strings are compared whole, so a token left in the address would fail the test.
  expect(toVideoError(engine, error as never).error).toMatchObject({ errorException, errorString });
});
