/*
 * Checks both directions between addresses and screens, first on the linking object alone and then
 * in the whole app. The first tests read paths into states and write states into paths without
 * rendering anything. Those for a phone start the app with a link or send it one while it runs,
 * and look at the focused route and at what going back uncovers.
 */
import { findFocusedRoute } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openApp, pass } from '@/app/renderApp';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { fakeLinks } from '@/platform/links/fake';
import { linking } from './linking';

const WEB = 'http://localhost:8080';
const route = () => navigationRef.getCurrentRoute();

const { getStateFromPath } = linking;
const config = linking.config as Parameters<NonNullable<typeof getStateFromPath>>[1];

/**
 * Gives the innermost focused screen that a path leads to. A path that yields no state gives the
 * same shape with both fields undefined, which is what "nowhere" stands for.
 */
function read(path: string) {
  const state = getStateFromPath?.(path, config);
  const { name, params } = (state && findFocusedRoute(state)) ?? {};
  return { name, params };
}

const asset = { name: 'ASSET', params: { name: 'gravel-saints', assetId: 'a1' } };
const nowhere = { name: undefined, params: undefined };

// The second half of a link's query is as important as its path: a wrapped address counts only if
// its host is exactly that of the web client, so "localhost.example.com" leads nowhere. The
// partner's token stops a link even when it is inside the wrapped address. An empty name in
// "/movie//a1" is read as "-", and "screen=PLAYER" is dropped.
test.each([
  ['/movie/gravel-saints/a1', asset],
  ['/tv-show/gravel-saints/a1', asset],
  ['/live/gravel-saints/a1', asset],
  ['/movie//a1', { name: 'ASSET', params: { name: '-', assetId: 'a1' } }],
  ['/movie/gravel-saints/a1?screen=PLAYER#x', asset],
  [`/?link=${encodeURIComponent(`${WEB}/tv-show/gravel-saints/a1?ref=x`)}`, asset],
  [`/?link=${encodeURIComponent('http://localhost.example.com/movie/gravel-saints/a1')}`, nowhere],
  ['/movie/gravel-saints/a1?partnerAuthToken=x', nowhere],
  [`/?link=${encodeURIComponent(`${WEB}/movie/gravel-saints/a1?partnerAuthToken=x`)}`, nowhere],
  ['/films/p1', { name: 'PAGE', params: { name: 'films', id: 'p1' } }],
  ['/search/tv-show', { name: 'SEARCH', params: { searchQuery: 'tv-show' } }],
  ['/plans', { name: 'PLANS_TAB', params: undefined }],
  ['/auth', { name: 'AUTH', params: undefined }],
  ['/auth/forgot-password', { name: 'FORGOT_PASSWORD', params: undefined }],
  ['/', { name: 'MAIN', params: undefined }],
])('%s', (path, expected) => {
  expect(read(path)).toEqual(expected);
});

// The URL class resolves "." and ".." as a browser does, so a query of dots alone would vanish
// from the path. It is written with a space behind it and comes back as ". ", which is why the
// expectation looks for the query within the text.
test.each(['.', '..', 'tide/net', '50%', 'żółw?'])('a search for "%s" outlives a reload', (searchQuery) => {
  const state = { routes: [{ name: 'SEARCH', params: { searchQuery } }] };
  // As browsers read an address.
  const { pathname } = new URL(linking.getPathFromState?.(state, undefined) ?? '', WEB);
  expect(read(pathname)).toMatchObject({
    name: 'SEARCH',
    params: { searchQuery: expect.stringMatching(searchQuery.replace(/\W/g, '\\$&')) },
  });
});

test('a film that is playing has the address of the page below it, and the downloads that of My stuff', () => {
  // The last route is the one in front, as after a push.
  const stack = (...routes: object[]) => ({ type: 'stack', index: routes.length - 1, routes });
  const inTab = (name: string, state: object) => {
    // The home tab comes first but is not focused, so it must not lend its address to the tab in
    // front.
    const tabs = { type: 'tab', index: 1, routes: [{ name: 'HOME_TAB' }, { name, state }] };
    return linking.getPathFromState?.(stack({ name: 'MAIN', state: tabs }) as never, undefined);
  };
  const details = { name: 'ASSET', params: { name: 'gravel-saints', assetId: 'a1' } };
  const player = { name: 'PLAYER', params: { asset: { id: 'a1' } } };
  const search = { name: 'SEARCH', params: { searchQuery: 'saints' } };
  // The player has no address, so the title below it is taken before the search, which lies
  // deeper.
  expect(inTab('SEARCH_TAB', stack(search, details, player))).toBe('/movie/gravel-saints/a1');
  expect(inTab('MY_STUFF_TAB', stack({ name: 'MY_STUFF', state: stack({ name: 'DOWNLOAD_LIST' }) }))).toBe(
    '/my-stuff',
  );
  // Neither the screen nor its tab has an address here, which leaves the fallback.
  expect(inTab('MORE_TAB', stack({ name: 'PROFILE_DETAILS' }))).toBe('/');
});

test('an address that no screen has is reported without what it carries', () => {
  // Four parts fit no pattern of the table. The query is cut off before the path is looked up, so
  // the report cannot repeat it.
  expect(read('/one/two/three/four?secret=1')).toEqual(nowhere);
  expect(fakeCrashReports.reports.at(-1)?.name).toContain('useInitialDeepLink/warning');
  expect(JSON.stringify(fakeCrashReports.reports.at(-1))).not.toContain('secret');
});

describe('on a phone', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => {
    fakeLinks.launchUrl = null;
  });

  // The two paths get their home page in different ways: a title by the table's initial route, a
  // page of the catalogue by a route put in by hand, as it is the same screen as the home page.
  test.each([
    { path: '/movie/tidewrack/tidewrack', shown: { name: 'ASSET', params: { assetId: 'tidewrack' } } },
    { path: '/films/gone', shown: { name: 'PAGE', params: { id: 'gone' } } },
  ])('the link $path that starts the app has the home page behind it', async ({ path, shown }) => {
    fakeLinks.launchUrl = WEB + path;
    await openApp();
    expect(route()).toMatchObject(shown);
    // The home page is told from other pages by its lack of parameters.
    act(() => navigationRef.goBack());
    await pass(1);
    expect(route()).toMatchObject({ name: 'PAGE', params: undefined });
  });

  // The plans open only for the viewer who is offered them. The reset then builds the tabs again
  // while the launch link is still the same: useLinkToPlans must remember that this store has
  // already followed it.
  test.each([
    { login: undefined, shown: 'PLANS_TAB' },
    { login: 'solo', shown: 'PAGE' },
  ] as const)('a link to the plans shows $login the $shown, once', async ({ login, shown }) => {
    fakeLinks.launchUrl = `${WEB}/plans`;
    await openApp(login);
    expect(route()?.name).toBe(shown);
    // Makes the tabs anew, as do many ways home.
    act(() => navigationRef.resetRoot({ routes: [{ name: 'MAIN' }] }));
    await pass(1);
    expect(route()?.name).toBe('PAGE');
  });

  // The link opens the search tab without a state for the home tab, which must still begin with
  // its own page after the detour through the plans.
  test('who starts with a search and closes the plans still finds the home page', async () => {
    fakeLinks.launchUrl = `${WEB}/search/saints`;
    await openApp('noPlan');
    act(() => navigate('ASSET', { assetId: 'gravel-saints' }));
    await pass(1);
    fireEvent.press(screen.getByText('Upgrade to watch'));
    await pass(1);
    expect(route()?.name).toBe('PLAN_FORM');
    fireEvent.press(screen.getByTestId('AuthRegister__PlanFormCloseButton'));
    await pass(1);
    expect(route()?.name).toBe('ASSET');
    act(() => navigate('HOME_TAB'));
    await pass(1);
    expect(route()?.name).toBe('PAGE');
  });

  test('a link takes the place of the film that is playing; one of another site changes nothing', async () => {
    await openApp('solo');
    act(() => navigate('PLAYER', { asset: { id: 'tidewrack' }, content: {} }));
    await pass(1);
    // The link of another site must not close the player either, which is closed before a link is
    // followed.
    act(() => fakeLinks.receive('https://elsewhere.example/movie/gravel-saints/gravel-saints'));
    expect(route()?.name).toBe('PLAYER');

    act(() => fakeLinks.receive(`${WEB}/tv-show/gravel-saints/gravel-saints`));
    await pass(1);
    expect(route()).toMatchObject({ name: 'ASSET', params: { assetId: 'gravel-saints' } });
    // If the film were still below the title, going back would land on the player.
    act(() => navigationRef.goBack());
    await pass(1);
    expect(route()?.name).toBe('PAGE');
  });
});
