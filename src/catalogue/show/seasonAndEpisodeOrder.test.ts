/*
 * Checks the two-digit order labels and the season and episode code built from them.
 */
import type { Asset } from '@/common/asset';
import { getOrderLabel, getSeasonAndEpisodeOrder } from './seasonAndEpisodeOrder';

// Zero counts as no number, and three digits aren't cut.
test.each([
  [undefined, ''],
  [0, ''],
  [7, '07'],
  [10, '10'],
  [112, '112'],
])('number %p is labelled %p', (order, label) => {
  expect(getOrderLabel(order)).toBe(label);
});

// An episode without a parent keeps the bare S.
test.each<[string, Partial<Asset>]>([
  ['S02E11', { type: 'EPISODE', order: 11, parent: { id: 's2', type: 'SEASON', name: 'Two', order: 2 } }],
  ['SE02', { type: 'EPISODE', order: 2 }],
  ['', { type: 'MOVIE', order: 2 }],
])('%p', (label, asset) => {
  expect(getSeasonAndEpisodeOrder({ id: 'any', name: 'Any', type: 'MOVIE', ...asset })).toBe(label);
});
