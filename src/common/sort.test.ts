/*
 * Checks that sorting returns the same array, with 0 first and the unnumbered items behind in
 * their old order.
 */
import { sortByOrder } from './sort';

test('sorts in place, what has no number last and in its old order', () => {
  const seasons = [{ order: 3 }, { id: 'a' }, { order: 1 }, { id: 'b' }, { order: 0 }];
  expect(sortByOrder(seasons)).toBe(seasons);
  expect(seasons).toEqual([{ order: 0 }, { order: 1 }, { order: 3 }, { id: 'a' }, { id: 'b' }]);
});
