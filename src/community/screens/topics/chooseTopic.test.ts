/*
 * Runs single presses through `chooseTopic`, where '0' must never share the list.
 */
import { chooseTopic } from './chooseTopic';

test.each([
  [[], 'a', ['a']],
  [['a'], 'b', ['a', 'b']],
  [['a', 'b'], 'a', ['b']],
  [['a', 'b'], '0', ['0']],
  [['0'], 'a', ['a']],
])('%j and a press on %s give %j', (chosen, id, expected) =>
  expect(chooseTopic(chosen, id)).toEqual(expected),
);
