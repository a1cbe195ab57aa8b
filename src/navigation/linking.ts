import {
  getPathFromState as getDefaultPath,
  getStateFromPath,
  type LinkingOptions,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import {
  AuthScreenNames,
  HomeScreenNames,
  RootNavigationScreenNames,
  SearchScreenNames,
  TabBarNavigatorScreenNames,
} from '@/core/navigation/screenNames';
import { buildSettings } from '@/platform/buildSettings';

export const LINKING_PREFIXES = [buildSettings.WEB_CLIENT_URL, buildSettings.FIREBASE_DYNAMIC_URL].filter(
  Boolean,
);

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

/** What an address may hold of a screen's parameters; the rest can be a whole record, or a secret. */
const addressParams = ['name', 'assetId', 'id', 'searchQuery'];

export const linking: LinkingOptions<ReactNavigation.RootParamList> = {
  prefixes: LINKING_PREFIXES,
  config: LINKING_CONFIG as LinkingOptions<ReactNavigation.RootParamList>['config'],
  getStateFromPath: (path, options) =>
    getStateFromPath(path.replace(/tv-show|(?<=^\/?)live(?=\/)/, 'movie'), options),
  getPathFromState: (state, options) => {
    const shown = withAddress(state);
    return shown ? getDefaultPath(shown, options) : '/';
  },
};

/** The way to the screen in front, if that screen has an address of its own. */
function withAddress(state: State): State | undefined {
  const route = state.routes[state.index ?? state.routes.length - 1];
  if (!route) return undefined;
  const nested = route.state && withAddress(route.state);
  const params = Object.entries(route.params ?? {}).filter(
    ([name, value]) => addressParams.includes(name) && typeof value === 'string',
  );
  if (route.state ? !nested : !hasAddress(route.name, params.length)) return undefined;
  return { routes: [{ name: route.name, params: Object.fromEntries(params), state: nested }] } as State;
}

function hasAddress(name: string, paramCount: number) {
  if (name === HomeScreenNames.asset || name === HomeScreenNames.page) return paramCount >= 2;
  if (name === SearchScreenNames.search) return paramCount === 1;
  return [
    TabBarNavigatorScreenNames.plansTab,
    AuthScreenNames.login,
    AuthScreenNames.register,
    AuthScreenNames.forgotPassword,
  ].some((known) => known === name);
}
