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
  RegisterScreenNames,
  RootNavigationScreenNames,
  SearchScreenNames,
  TabBarNavigatorScreenNames,
} from '@/core/navigation/screenNames';
import { links } from '@/platform/links';
import { getLinkedPath, LINKING_PREFIXES, toKnownPath } from './linkedPath';

export const LINKING_CONFIG = {
  initialRouteName: RootNavigationScreenNames.main,
  screens: {
    [RootNavigationScreenNames.main]: {
      screens: {
        [TabBarNavigatorScreenNames.plansTab]: 'plans',
        [TabBarNavigatorScreenNames.searchTab]: {
          screens: { [SearchScreenNames.search]: 'search/:searchQuery' },
        },
        [TabBarNavigatorScreenNames.homeTab]: {
          initialRouteName: HomeScreenNames.page,
          screens: {
            [HomeScreenNames.asset]: 'movie/:name/:assetId',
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

type State = NavigationState | PartialState<NavigationState>;

interface Route {
  name: string;
  params?: Partial<Record<'assetId' | 'id' | 'searchQuery' | 'name', string>>;
}

const fixedAddresses: Record<string, string> = {
  [TabBarNavigatorScreenNames.plansTab]: '/plans',
  [AuthScreenNames.login]: '/auth/login',
  [RegisterScreenNames.loginForm]: '/auth/register',
  [AuthScreenNames.forgotPassword]: '/auth/forgot-password',
};

export const linking: LinkingOptions<ReactNavigation.RootParamList> = {
  prefixes: LINKING_PREFIXES,
  config: LINKING_CONFIG as LinkingOptions<ReactNavigation.RootParamList>['config'],
  getInitialURL: links.launchUrl,
  subscribe: (follow) =>
    links.subscribe((url) => {
      const isFilmOpen = navigationRef.getCurrentRoute()?.name === CommonScreenNames.player;
      // Under the page that opens, it would go on playing.
      if (isFilmOpen && getLinkedPath(url)) navigationRef.goBack();
      follow(url);
    }),
  getStateFromPath(path, options) {
    const known = toKnownPath(path);
    if (!known) return undefined;
    const state = getStateFromPath(known, options);
    if (!state) captureError(new Error(`No screen has the address ${known}`), 'linking', Severity.Warning);
    return state;
  },
  getPathFromState: (state) => getAddress(findOpenRoute(state)),
};

function findOpenRoute(state: State): Route | undefined {
  const route = state.routes[state.index ?? state.routes.length - 1];
  return route?.state ? findOpenRoute(route.state) : (route as Route | undefined);
}

/** Only what the path table reads: other parameters can be a whole record, or a secret. */
function getAddress({ name, params = {} }: Route = { name: '' }) {
  const address = (...parts: string[]) => `/${parts.map(encodeURIComponent).join('/')}`;
  const { assetId, id, searchQuery, name: readableName = 'title' } = params;
  if (name === HomeScreenNames.asset && assetId) return address('movie', readableName, assetId);
  if (name === HomeScreenNames.page && id) return address(readableName, id);
  if (name === SearchScreenNames.search && searchQuery) return address('search', searchQuery);
  return fixedAddresses[name] ?? '/';
}
