import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { type RedirectState, useRedirectStateContext } from '@/core/navigation/redirectState';
import {
  HomeScreenNames,
  RootNavigationScreenNames,
  TabBarNavigatorScreenNames,
} from '@/core/navigation/screenNames';
import { selectProfilesLength, selectUserLoggedIn } from '@/core/user/selectors';

/** Leaves the sign-in screens as soon as the account's profiles are there. */
export function useRedirectOnAuthSuccess() {
  const navigation = useNavigation();
  const { redirectState } = useRedirectStateContext();
  const hasProfiles = !!useSelector(selectProfilesLength);
  const isLoggedIn = useSelector(selectUserLoggedIn);

  useEffect(() => {
    if (!isLoggedIn || !hasProfiles || redirectState.type === 'reauthenticate') return;
    // Without "pop" a second set of tabs would open, and the viewer's place in the first would be lost.
    navigation.navigate(RootNavigationScreenNames.main, getTarget(redirectState), { pop: true });
  }, [isLoggedIn, hasProfiles, redirectState, navigation]);
}

/** Where in the tabs to go on. */
function getTarget({ type, state }: RedirectState) {
  const screen = TabBarNavigatorScreenNames.homeTab;
  // Also where nobody has been yet, the home page lies below it.
  const overHomePage = (name: string) => ({ screen, params: { screen: name, initial: false } });
  switch (type) {
    case 'interests':
      return overHomePage(HomeScreenNames.interestsSelector);
    case 'register':
    case 'payment':
      return overHomePage(HomeScreenNames.upgrade);
    default:
      // The tabs are still as they were when the viewer left them to sign in.
      return state ? undefined : { screen };
  }
}
