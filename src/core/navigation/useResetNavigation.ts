import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { useRedirectStateContext } from './redirectState';
import { HomeScreenNames, RootNavigationScreenNames, TabBarNavigatorScreenNames } from './screenNames';

const { homeTab, moreTab } = TabBarNavigatorScreenNames;

const mainAt = (screen: string) => ({ name: RootNavigationScreenNames.main, params: { screen } });

/** Ways back to a clean screen tree; each of them forgets the redirect state. */
export function useResetNavigation() {
  const navigation = useNavigation();
  const { params } = useRoute();
  const { clearRedirectState } = useRedirectStateContext();

  const reset = useCallback(
    (routes: { name: string; params?: object }[]) => {
      clearRedirectState();
      navigation.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
    },
    [clearRedirectState, navigation],
  );
  const resetToHomePage = useCallback(() => reset([mainAt(homeTab)]), [reset]);
  const resetToProfilesPage = useCallback(() => reset([mainAt(moreTab)]), [reset]);

  /** A viewer who came for an asset gets it again under the new profile, with the home tab behind it. */
  const resetOnProfileChange = useCallback(() => {
    const target = (params as { params?: { screen?: string } } | undefined)?.params?.screen;
    const state = navigation.getState();
    const focused = state?.routes[state.index];
    if (target !== HomeScreenNames.asset || !focused) return resetToHomePage();
    reset([mainAt(homeTab), { name: focused.name, params: focused.params }]);
  }, [navigation, params, reset, resetToHomePage]);

  return { resetToHomePage, resetToProfilesPage, resetOnProfileChange };
}
