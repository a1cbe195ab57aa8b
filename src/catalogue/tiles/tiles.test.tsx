/*
 * Checks the arithmetic behind tiles, then the rendered bar, list and row. The first two tests
 * call plain functions with tables of values; the others render components and look for what a
 * viewer or a screen reader would get.
 */
import { render, screen } from '@testing-library/react-native';
import '@/core/translation/i18n';
import type { Asset } from '@/common/asset';
import { fakeDevice } from '@/platform/device/fake';
import { renderUi } from '@/ui/renderUi';
import { AssetFlatTile } from './AssetFlatTile';
import { calculateWatchingProgress } from './calculateWatchingProgress';
import { ProgressBar } from './ProgressBar';
import { TileList } from './TileList';
import { getPictureSize, type TileShape } from './tileShapes';

// Without a full hour the text begins with a space. 20 seconds round to 0 minutes, which become 1,
// and 5430 leave 1830 after the hour, 30.5 minutes, rounded up to 31.
test.each([
  [20, ' 1m'],
  [1500, ' 25m'],
  [3590, ' 60m'],
  [3600, '1h 1m'],
  [5430, '1h 31m'],
])('%d seconds watched read "%s"', (seconds, text) => {
  expect(calculateWatchingProgress(seconds)).toBe(text);
});

// Each row changes one limit of a shape 200 wide with ratio 2. A height of 50 allows a width of 50
// * 2 = 100.
test.each<[string, Partial<TileShape>, number]>([
  ['as wide as the shape', {}, 200],
  ['narrower by the scale', { tileScale: 2 }, 100],
  ['no wider than allowed', { maxWidth: 150 }, 150],
  ['no higher than allowed', { maxHeight: 50 }, 100],
])('a picture is %s, in the same proportions', (_, limits, width) => {
  const shape = { width: 200, aspectRatio: 2, maxWidth: '100%', maxHeight: 300, ...limits } as const;
  expect(getPictureSize(shape)).toEqual({ width, height: width / 2 });
});

// 90 seconds are 1.5 minutes, which round to the "2m" looked for here.
test('the progress stays as it was while its numbers are missing', () => {
  const bar = <ProgressBar type="details" showTime duration={3600} progress={90} />;
  render(bar);
  expect(screen.getByText('2m of 1h')).toBeTruthy();
  expect(screen.getByRole('progressbar')).toHaveProp('aria-valuenow', 2);
  // Rerendered in place, not mounted anew, so the bar can keep what it showed before.
  screen.rerender(<ProgressBar type="details" showTime duration={3600} />);
  expect(screen.getByText('2m of 1h')).toBeTruthy();
});

test('a list stays whole when its window changes between a phone’s and a tablet’s layout', () => {
  const names = ['Chalk', 'Moth Hour', 'Tidewrack'];
  const list = () => (
    <TileList
      data={names}
      renderItem={({ item }) => (
        <AssetFlatTile testID="film" asset={{ id: item, type: 'MOVIE', name: item }} />
      )}
    />
  );
  const { change } = renderUi(list());
  // Going to the tablet and back crosses between one and two columns. `FlatList` throws when
  // `numColumns` changes on a mounted list, so this fails if `TileList` loses its key.
  for (const isTablet of [true, false]) {
    fakeDevice.set({ isTablet });
    change(list());
    expect(screen.getAllByRole('button').map((tile) => tile.props.accessibilityLabel)).toEqual(names);
  }
});

// The button's name is the title alone; genre and duration go into the hint, where 5400 seconds
// read as 1 hour and 30 minutes.
test('a row tells screen readers what else it shows', () => {
  const film: Asset = { id: 'chalk', type: 'MOVIE', name: 'Chalk', genres: ['Drama'], duration: 5400 };
  renderUi(<AssetFlatTile testID="film" asset={film} />);
  const row = screen.getByRole('button', { name: 'Chalk' });
  expect(row).toHaveProp('accessibilityHint', 'Drama, 1 hours 30 min');
});
