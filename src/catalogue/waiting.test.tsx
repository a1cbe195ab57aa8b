/*
 * Runs the whole app against a fake backend and network to check how long pages wait and what they
 * do about failures. Each test opens the app, makes chosen endpoints slow or failing with
 * `backend.fail`, lets time go by with `pass`, and then looks at the screen. The order matters: a
 * failure has to be set before the step that sends the request.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, openApp, pass, startApp } from '@/app/renderApp';
import { updateWatchingProgress } from '@/catalogue/continueWatching/actions';
import { ContinueWatchingEvent } from '@/common/asset';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { fakeLinks } from '@/platform/links/fake';
import { fakeNetwork } from '@/platform/network/fake';
import { pageIds } from '../../dev-server/data/pageIds';

/**
 * `queryByText` gives null where `getByText` would throw, so this can also tell that the message
 * is absent.
 */
const isGivenUp = () => screen.queryByText(/page is currently unavailable/) !== null;

// With a faked clock the long delays cost the tests no real time.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('whoever takes their time to choose a profile isn’t told that the page is slow', async () => {
  await openApp('family');
  backend.fail('GET /page/:id/components', { delay: 20_000 });
  act(() => navigate('HOME_TAB', { screen: 'PAGE', params: { id: pageIds.films } }));
  await pass(20);
  // The limit counts from this choice: the 20 before it don't matter, 10 after it the page still
  // waits, and 5 more end its patience.
  fireEvent.press(screen.getByRole('button', { name: 'Lucy' }));
  await pass(10);
  expect(isGivenUp()).toBe(false);
  await pass(5);
  expect(isGivenUp()).toBe(true);
});

test('nor is whoever comes back from the title that a link has opened', async () => {
  fakeLinks.launchUrl = 'http://localhost:8080/movie/tidewrack/tidewrack';
  await openApp('solo');
  fakeLinks.launchUrl = null;
  await pass(20);
  backend.fail('GET /page/:id/components', { delay: 20_000 });
  // The page gets its full wait from the return on, although the app has been open for longer than
  // that.
  act(() => navigationRef.goBack());
  await pass(10);
  expect(isGivenUp()).toBe(false);
});

test('the episodes don’t wait for ever for what is like their show', async () => {
  await openApp('solo');
  // Holds back the recommendations alone; the episode has to show long before they answer.
  backend.fail('GET /asset/:id/recommendation', { delay: 20_000 });
  act(() => navigate('ASSET', { assetId: 'tidewrack' }));
  await pass(6);
  expect(screen.getByRole('button', { name: '1. Spring Tide, Watch' })).toBeTruthy();
});

test('the home page waits for the settings that an offline start lacks', async () => {
  backend.reset();
  fakeNetwork.goOffline();
  // Spoils one request only, so that the start goes without settings and the next request, once
  // online, meets the slow answer set below.
  backend.fail('GET /settings', { noAnswer: true, times: 1 });
  await startApp();
  backend.fail('GET /settings', { delay: 5000 });
  act(() => fakeNetwork.goOnline());
  await pass(4);
  expect(isGivenUp()).toBe(false);
});

test('what the viewer has begun comes by itself once its failures are over', async () => {
  const store = await openApp('solo');
  const continueWatchingItem = {
    assetUuid: 'gravel-saints',
    currentSecond: 20,
    event: ContinueWatchingEvent.PROGRESSED,
  };
  act(() => void store.dispatch(updateWatchingProgress.request({ continueWatchingItem })));
  await pass(1);
  // Ends the first run, which was there to give the viewer a title in progress, so that `screen`
  // shows the second run alone.
  screen.unmount();

  backend.fail('GET /favorites/watching', { status: 500, times: 2 });
  backend.fail('GET /asset/v2/gravel-saints', { status: 500, times: 1 });
  await startApp('solo');
  // Shows that the failures did keep the title away; otherwise the last line would prove nothing.
  // Nobody presses anything in between.
  expect(screen.queryByLabelText(/^Gravel Saints, /)).toBeNull();
  await pass(10);
  expect(screen.getByLabelText(/^Gravel Saints, /)).toBeTruthy();
});
