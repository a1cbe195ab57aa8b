/*
 * Checks that an episode leads to the season that lists it, and to none when no season does.
 */
import type { Asset } from '@/common/asset';
import { getActiveSeason } from './getActiveSeason';

it('finds an episode’s season', () => {
  // The name matters: getActiveSeason passes over children without one.
  const episode = (id: string): Asset => ({ id, type: 'EPISODE', name: id });
  const season = (id: string, ...ids: string[]): Asset => ({
    id,
    type: 'SEASON',
    name: id,
    children: ids.map(episode),
  });
  const show: Asset = {
    id: 'show',
    type: 'SHOW',
    name: 'Show',
    children: [season('1', 'a'), season('2', 'b')],
  };
  // This is a new object, so the match has to be by id.
  expect(getActiveSeason(episode('b'), show)?.id).toBe('2');
  expect(getActiveSeason(episode('c'), show)).toBeUndefined();
});
