/*
 * Translates between addresses and navigation states for React Navigation. An incoming path is
 * first reduced to a known form, then read by the table of paths, and at last given a home page to
 * go back to. In the other direction the state is searched from the focused screen downwards for
 * the first one with an address. The table and the code that writes addresses have to agree, or a
 * reload would lead elsewhere.
 */
import {
  getStateFromPath,
  type LinkingOptions,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { captureError, Severity } from '@/core/errors/captureError';
import { navigationRef } from '@/core/navigation/navigationRef';
import {
  AuthScreenNames,
  CommonScreenNames,
  HomeScreenNames,
  MyStuffScreenNames,
  RegisterScreenNames,
  RootNavigationScreenNames,
  SearchScreenNames,
  TabBarNavigatorScreenNames,
} from '@/core/navigation/screenNames';
import { afterPayment } from '@/payment/afterPayment';
import { links } from '@/platform/links';
import { getLinkedPath, LINKING_PREFIXES, toKnownPath } from './linkedPath';

/**
 * Fixed parts win over parameters in React Navigation, so "/search/tv-show" is a search although
 * ":name/:id" would fit it too. Paths of nested screens are joined to those of their parents:
 * "auth" and "login" give "/auth/login".
 */
export const LINKING_CONFIG = {
  initialRouteName: RootNavigationScreenNames.main,
  screens: {
    [RootNavigationScreenNames.main]: {
      screens: {
        [TabBarNavigatorScreenNames.plansTab]: 'plans',
        [TabBarNavigatorScreenNames.searchTab]: {
          screens: { [SearchScreenNames.search]: 'search/:searchQuery?' },
        },
        [TabBarNavigatorScreenNames.myStuffTab]: {
          screens: { [MyStuffScreenNames.myStuff]: 'my-stuff' },
        },
        [TabBarNavigatorScreenNames.homeTab]: {
          initialRouteName: HomeScreenNames.page,
          screens: {
            [HomeScreenNames.asset]: 'movie/:name/:assetId',
            // Not in two parts: so a page of the catalogue looks.
            [HomeScreenNames.list]: 'collection/:name/:id',
            [HomeScreenNames.filters]: 'titles/:id/:assetType/:choice?',
            [HomeScreenNames.page]: ':name/:id',
          },
        },
      },
    },
    [RootNavigationScreenNames.auth]: {
      path: 'auth',
      initialRouteName: AuthScreenNames.login,
      screens: {
        [AuthScreenNames.login]: 'login',
        [AuthScreenNames.register]: 'register',
        [AuthScreenNames.forgotPassword]: 'forgot-password',
      },
    },
  },
} as const;

/**
 * A partial state may lack its index and type, as one just read from a path does.
 */
type State = NavigationState | PartialState<NavigationState>;

interface Route {
  name: string;
  params?: Partial<Record<'assetId' | 'assetType' | 'choice' | 'id' | 'searchQuery' | 'name', string>>;
}

/**
 * For names that need no parameters. Tabs are listed beside their screens because a tab that has
 * not been opened yet may hold no state to search.
 */
const fixedAddresses: Record<string, string> = {
  [TabBarNavigatorScreenNames.plansTab]: '/plans',
  [TabBarNavigatorScreenNames.searchTab]: '/search',
  [SearchScreenNames.search]: '/search',
  [TabBarNavigatorScreenNames.myStuffTab]: '/my-stuff',
  [MyStuffScreenNames.myStuff]: '/my-stuff',
  [AuthScreenNames.login]: '/auth/login',
  [RegisterScreenNames.loginForm]: '/auth/register',
  [AuthScreenNames.forgotPassword]: '/auth/forgot-password',
};

export const linking: LinkingOptions<ReactNavigation.RootParamList> = {
  prefixes: LINKING_PREFIXES,
  config: LINKING_CONFIG as LinkingOptions<ReactNavigation.RootParamList>['config'],
  getInitialURL: links.launchUrl,
  subscribe: (follow) =>
    links.subscribe((url) =>
      afterPayment(() => {
        // The film has to be closed before the link is followed: afterwards, going back would
        // close the page just opened. A link that leads to no known path leaves the film alone.
        const isFilmOpen = navigationRef.getCurrentRoute()?.name === CommonScreenNames.player;
        // Under the page that opens, it would go on playing.
        if (isFilmOpen && getLinkedPath(url)) navigationRef.goBack();
        follow(url);
      }),
    ),
  // The root needs its own answer, since toKnownPath gives nothing for "/".
  getStateFromPath(path, options) {
    // The browser's way back to before a reload.
    if (path === '/') return { routes: [{ name: RootNavigationScreenNames.main }] };
    const known = toKnownPath(path);
    if (!known) return undefined;
    // This is the library's function, not the method around it.
    const state = getStateFromPath(known, options);
    if (!state) {
      // The message holds the reduced path, which no longer has a query.
      const error = new Error(`No screen has the address ${known}`);
      captureError(error, 'useInitialDeepLink', Severity.Warning);
    }
    return state && putHomePageBeneath(state);
  },
  getPathFromState: (state) => findAddress(state) ?? '/',
};

/** The table above puts it beneath all other screens, but not beneath pages, which are the same screen. */
function putHomePageBeneath(state: PartialState<NavigationState>): PartialState<NavigationState> {
  // For "/films/p1" the home tab's single route becomes two, the page without parameters and then
  // "films" on top with index 1. A first page without parameters is the home page already and
  // stays as it is.
  const [route] = state.routes;
  if (route?.name === HomeScreenNames.page && route.params) {
    return { index: 1, routes: [{ name: HomeScreenNames.page }, route] };
  }
  // The pages are nested within the main screen and its tab, so each inner state is treated in the
  // same way, on copies.
  const routes = state.routes.map((each) =>
    each.state ? { ...each, state: putHomePageBeneath(each.state) } : each,
  );
  return { ...state, routes };
}

/** A screen without an address has that of what it lies over or in, where a reload then leads. */
function findAddress(state: State): string | undefined {
  // Without an index the last route is in front.
  const focused = state.index ?? state.routes.length - 1;
  // Only in a stack do the routes below the focused one count; of tabs, just the one in front
  // does. The slice is a copy, so reversing it leaves the navigator's state untouched.
  const layers = state.routes.slice(state.type === 'stack' ? 0 : focused, focused + 1);
  for (const route of layers.reverse()) {
    // What is nested inside a route goes before the route itself. With a player over a title, the
    // player yields nothing and the title's address is taken.
    const address = (route.state && findAddress(route.state)) ?? getAddress(route as Route);
    if (address) return address;
  }
  return undefined;
}

/** Browsers take "." and ".." for ways through folders, also when they are encoded. With a space they are texts. */
const toPathPart = (text: string) => encodeURIComponent(text).replace(/^\.{1,2}$/, '$&%20');

/** Only what the path table reads: other parameters can be a whole record, or a secret. */
function getAddress({ name, params = {} }: Route): string | undefined {
  const address = (...parts: string[]) => `/${parts.map(toPathPart).join('/')}`;
  // A title opened with just its id still needs a middle part: "tidewrack" gives
  // "/movie/title/tidewrack".
  const { assetId, assetType, choice = '', id, searchQuery, name: readableName = 'title' } = params;
  if (name === HomeScreenNames.asset && assetId) return address('movie', readableName, assetId);
  // The home page answers "/" rather than nothing, which ends the search through the layers.
  if (name === HomeScreenNames.page) return id ? address(readableName, id) : '/';
  if (name === HomeScreenNames.list && id) return address('collection', readableName, id);
  if (name === HomeScreenNames.filters && id && assetType) {
    // An absent choice is left out, so the address does not end in an empty part.
    return address('titles', id, assetType, ...(choice ? [choice] : []));
  }
  if (name === SearchScreenNames.search && searchQuery) return address('search', searchQuery);
  // Undefined for names not listed, which sends findAddress on to the next layer.
  return fixedAddresses[name];
}
