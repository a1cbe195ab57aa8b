/*
 * Checks the details path for each kind of asset, including those without a name or type.
 */
import { AssetType } from './asset';
import { getAssetDetailsPath } from './assetPath';

// "Zoo Ålesund" gives "zoo-lesund": the space and "Å" are one run, so one dash.
test.each([
  [{ id: 'abc', type: AssetType.MOVIE, administrativeName: 'The Big Day!' }, '/movie/the-big-day-/abc'],
  [{ id: 'abc', type: AssetType.MOVIE }, '/movie//abc'],
  [{ id: 's1', type: AssetType.SEASON, administrativeName: 'Zoo Ålesund' }, '/tv-show/zoo-lesund/s1'],
  [{ id: 'c1', type: AssetType.LIVE_CHANNEL, administrativeName: 'News' }, '/live/news/c1'],
  [{ id: 'x' }, '/x'],
])('%j is shown at %s', (asset, path) => {
  expect(getAssetDetailsPath(asset)).toBe(path);
});
