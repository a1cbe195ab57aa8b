/*
 * Runs the whole app against a fake tracker and compares the screen views it has recorded, in
 * their order, for navigation by hand and for a link at the start.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openApp, pass } from '@/app/renderApp';
import { navigate } from '@/core/navigation/navigationRef';
import { fakeLinks } from '@/platform/links/fake';
import { fakeTracker } from '@/platform/tracker/fake';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a page and a title are views each, a screen that notes in its address what it shows is none', async () => {
  await openApp('solo');
  // Drops the views recorded while the app opened.
  fakeTracker.reset();
  act(() => navigate('SEARCH_TAB'));
  await pass(1);
  // Both texts are typed on the same screen and together count as one "Search".
  for (const text of ['tide', 'gravel']) {
    fireEvent.changeText(screen.getByTestId('Search__SearchInput'), text);
    await pass(1);
  }
  for (const assetId of ['tidewrack', 'chalk']) {
    act(() => navigate('ASSET', { assetId }));
    await pass(1);
  }
  expect(fakeTracker.screenViews.map(({ type }) => type)).toEqual(['Search', 'tidewrack', 'chalk']);
});

test('the title that a link has opened at the start is a view too', async () => {
  fakeLinks.launchUrl = 'http://localhost:8080/movie/tidewrack/tidewrack';
  // Here the reset comes before the start, so a view of the home page beneath the title would show
  // up.
  fakeTracker.reset();
  await openApp('solo');
  fakeLinks.launchUrl = null;
  expect(fakeTracker.screenViews.map(({ type }) => type)).toEqual(['tidewrack']);
});
