/*
 * Renders the details screen in a real navigator against the dev server's backend and checks what
 * viewers with different accounts see and where a press leads. Each test prepares the backend,
 * opens a title through open, then presses buttons or dispatches actions and reads the screen or
 * the current route. Backend state is shared and changed in place, so it is reset before each
 * test, and it has to be prepared before the request that should meet it.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, renderForViewer } from '@/catalogue/actions/renderForViewer';
import { updateWatchingProgress } from '@/catalogue/continueWatching/actions';
import { navigationRef } from '@/core/navigation/navigationRef';
import { fetchRemoteConfig } from '@/core/remoteConfig/actions';
import { fetchUserDetails } from '@/core/user/actions';
import type { seededLogins } from '../../../dev-server/data/accounts';
import { AssetView } from './AssetView';

beforeEach(() => backend.reset());

const Stack = createNativeStackNavigator();

async function open(assetId: string, login?: keyof typeof seededLogins) {
  const { store, settle } = await renderForViewer(
    () => (
      <Stack.Navigator>
        <Stack.Screen name="ASSET" component={AssetView} initialParams={{ assetId }} />
      </Stack.Navigator>
    ),
    { login, assetId: 'tidewrack', routes: ['PLAYER', 'AUTH', 'REGISTER'] },
  );
  // Only a signed-in viewer has details to fetch; waiting for them here lets tests find the right
  // button straight after open.
  if (login) {
    act(() => void store.dispatch(fetchUserDetails.request({})));
    await settle();
  }
  return {
    settle,
    // Reports the end of a title straight to the store, as a save that succeeded would, without a
    // request to the backend.
    finish: (item: { assetUuid: string; rootId?: string; parentId?: string }) =>
      act(
        () =>
          void store.dispatch(
            updateWatchingProgress.success({ ...item, currentSecond: 999, finished: true }),
          ),
      ),
    // Recommendations stay off until the remote config is fetched, so a test can look at the tabs
    // before and after.
    enableRecommendations: async () => {
      act(() => void store.dispatch(fetchRemoteConfig.request()));
      await settle();
    },
  };
}

/** Tessa's only progress. */
function watched(item: { assetUuid: string; rootId?: string; parentId?: string }) {
  // Second 20 and not finished, so the title counts as half watched. The whole library is
  // replaced, and the title is its one entry.
  const progress = { ...item, currentSecond: 20, finished: false, event: 'CLOSED', createdAt: '2027-01-01' };
  backend.state.libraries['profile-tessa'] = {
    watchlist: [],
    ratings: {},
    watching: { [item.assetUuid]: progress },
  };
}

/**
 * getByRole throws when there is no such button or more than one, so finding it is a check in
 * itself.
 */
const button = (name: string) => screen.getByRole('button', { name });
const press = (name: string) => fireEvent.press(button(name));
const opened = () => navigationRef.getCurrentRoute();
const tabs = () => screen.getAllByRole('tab').map(({ props }) => props.accessibilityLabel);
const selectedTab = () => screen.getByRole('tab', { selected: true }).props.accessibilityLabel;
const openTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
const has = (text: string | RegExp) => screen.queryByText(text) !== null;
/**
 * Matches the start only, because an episode's accessible name goes on with its action, as in '1.
 * Neap, Watch'.
 */
const hasEpisode = (title: string) =>
  screen.queryByRole('button', { name: new RegExp(`^${title}`) }) !== null;

test.each([
  ['a film', 'the-last-ferry-north', 'Watch', 'MAIN'],
  ['a film that is to come', 'the-second-moon', 'Watch Trailer', 'TRAILER'],
  ['a channel', 'orbit-news', 'Watch live', 'LIVE'],
])('%s is played from its details', async (_, id, label, type) => {
  const { settle } = await open(id, 'family');
  press(label);
  await settle();
  expect(opened()).toMatchObject({ name: 'PLAYER', params: { asset: { id }, content: { type } } });
});

test('a film shows where its viewer stopped, until it is finished', async () => {
  watched({ assetUuid: 'chalk' });
  const { finish } = await open('chalk', 'solo');
  expect(button('Resume')).toBeTruthy();
  expect(screen.getByRole('progressbar')).toBeTruthy();
  // The same page stays open: the store's change alone has to swap the button and remove the bar.
  finish({ assetUuid: 'chalk' });
  expect(button('Watch Again')).toBeTruthy();
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('what can’t be shown in the viewer’s country says so', async () => {
  await open('everything-we-buried', 'solo');
  expect(has('Sorry, this title is not available in your country')).toBe(true);
});

test('who awaits an event can watch it once it begins', async () => {
  // advanceTimers lets the fake clock run along with real time, so the waiting inside open still
  // ends, while the test can jump a minute ahead.
  jest.useFakeTimers({ advanceTimers: true });
  const { settle } = await open('midnight-sun-sessions', 'solo');
  expect(screen.queryByRole('button', { name: 'Watch live' })).toBeNull();
  const body = { id: 'midnight-sun-sessions', type: 'LIVE_EVENT', name: 'Sessions', watchable: 'YES' };
  // Set after the page has loaded, so only a later request meets it. One minute on, the page must
  // have asked again by itself.
  backend.fail('GET /asset/v2/:id', { status: 200, body });
  act(() => jest.advanceTimersByTime(60_000));
  await settle();
  expect(button('Watch live')).toBeTruthy();
  jest.useRealTimers();
});

test('a title that fails to load can be asked for again', async () => {
  // Only the first request fails, so the press on 'Try again' gets the title.
  backend.fail('GET /asset/v2/chalk', { status: 500, times: 1 });
  const { settle } = await open('chalk', 'solo');
  expect(has(/asset is currently unavailable/)).toBe(true);
  press('Try again');
  await settle();
  expect(button('Watch')).toBeTruthy();
});

test('the tabs follow what there is, and start with what is worth most', async () => {
  const { enableRecommendations } = await open('tidewrack');
  expect(tabs()).toEqual(['Episode', 'Details']);
  await enableRecommendations();
  expect(tabs()).toEqual(['Episode', 'More like this', 'Details']);
  expect(selectedTab()).toBe('Episode');
  openTab('Details');
  expect(has('Year of release')).toBe(true);
  // One tab's content is rendered at a time, so the episodes are gone once the details are open.
  expect(hasEpisode('1. Spring Tide')).toBe(false);
});

test('the details that are being read stay when similar titles come later', async () => {
  const { enableRecommendations } = await open('chalk');
  expect(has('Year of release')).toBe(true);
  // The details move from first to second place, as the new tab is put before them. A selection
  // kept by index would now show the similar titles.
  await enableRecommendations();
  expect(tabs()).toEqual(['More like this', 'Details']);
  expect(has('Year of release')).toBe(true);
});

test('a title without anything alike has its details only', async () => {
  // The feature gets enabled, but without any recommendations its tab must not appear.
  backend.fail('GET /asset/:id/recommendation', { status: 500 });
  const { enableRecommendations } = await open('chalk');
  await enableRecommendations();
  expect(tabs()).toEqual(['Details']);
});

describe('a show', () => {
  const thirdOfSeasonTwo = { assetUuid: 'tidewrack-s2e3', rootId: 'tidewrack', parentId: 'tidewrack-s2' };

  test('goes on with the episode watched last', async () => {
    // An episode of season 2 is stored, so the page has to name it and open that season instead of
    // the first.
    watched(thirdOfSeasonTwo);
    const { settle, finish } = await open('tidewrack', 'solo');
    expect(has('S2E3:Flotsam, Jetsam, Lagan')).toBe(true);
    expect(hasEpisode('1. Neap')).toBe(true);
    press('Resume');
    await settle();
    expect(opened()).toMatchObject({
      name: 'PLAYER',
      params: { asset: { id: 'tidewrack-s2e3' }, content: { type: 'MAIN' }, parent: { id: 'tidewrack' } },
    });

    act(() => navigationRef.goBack());
    // With the last watched episode finished, there is nothing to resume: its line disappears and
    // 'Watch Again' starts at the first episode of season 1.
    finish(thirdOfSeasonTwo);
    expect(has(/^S2E3/)).toBe(false);
    press('Watch Again');
    await settle();
    expect(opened()?.params).toMatchObject({ asset: { id: 'tidewrack-s1e1' } });
  });

  test('shows the season that is picked', async () => {
    // The page starts on season 1 here; the press on its button opens the choice of seasons.
    await open('tidewrack-s2e3');
    expect(hasEpisode('1. Spring Tide')).toBe(true);
    press('Season 1');
    fireEvent.press(screen.getByRole('radio', { name: 'Season 2' }));
    expect(hasEpisode('1. Spring Tide')).toBe(false);
    expect(hasEpisode('4. The Long Ebb')).toBe(true);
  });

  test('keeps the picked season when its viewer comes back, who learns that the plan has ended', async () => {
    const { settle } = await open('tidewrack', 'solo');
    press('Season 1');
    fireEvent.press(screen.getByRole('radio', { name: 'Season 2' }));
    // The player goes on top and the details stay mounted beneath it, so the picked season can
    // survive. Coming back makes the page load its data again.
    act(() => navigationRef.navigate('PLAYER'));
    Object.assign(backend.state.accounts['viewer-solo']?.plan ?? {}, { expireAt: '2027-01-01' });
    backend.fail('GET /asset/v2/tidewrack', { status: 503, times: 1 });
    // On the first return the title's request fails with 503, and the episode still says 'Watch'.
    // The second succeeds and shows that the plan has ended. '1. Neap' belongs to season 2, so
    // finding it proves each time that the season was kept.
    for (const label of ['Watch', 'Upgrade to watch']) {
      act(() => navigationRef.goBack());
      await settle();
      expect(button(`1. Neap, ${label}`)).toBeTruthy();
      act(() => navigationRef.navigate('PLAYER'));
    }
  });

  // The index picks the episode: 0 is the first, which is free, and 1 the second, which isn't.
  test.each([
    ['an anonymous viewer plays what is free', undefined, 'Show__EpisodeItemButton', 0, 'PLAYER'],
    ['an anonymous viewer signs in for the rest', undefined, 'Show__EpisodeItemButton', 1, 'AUTH'],
    ['so does a press on the picture', undefined, 'Show__EpisodeItemPlayButton', 1, 'AUTH'],
    ['a partner’s viewer plays', 'partner', 'Show__EpisodeItemPlayButton', 1, 'PLAYER'],
  ] as const)('%s', async (_, login, testId, index, route) => {
    // Without a plan, the partner's viewer can owe the right to play only to the partner.
    const rights = backend.state.accounts['viewer-partner'];
    if (rights) rights.plan = undefined;
    const { settle } = await open('tidewrack', login);
    fireEvent.press(screen.getAllByTestId(testId)[index]);
    await settle();
    expect(opened()?.name).toBe(route);
  });

  test('a viewer without a plan is led to one', async () => {
    const { settle } = await open('tidewrack', 'noPlan');
    fireEvent.press(screen.getAllByTestId('Show__EpisodeItemPlayButton')[1]);
    await settle();
    // toMatchObject also compares the length of an array, so MAIN must be the only route left: the
    // details page is no longer beneath it.
    expect(navigationRef.getRootState()?.routes).toMatchObject([
      { name: 'MAIN', params: { params: { screen: 'UPGRADE' } } },
    ]);
  });
});
