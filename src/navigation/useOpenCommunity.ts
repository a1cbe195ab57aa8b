import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { getRoute } from '@/community/push/getRoute';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import {
  AuthScreenNames,
  CommonScreenNames,
  RegisterScreenNames,
  RootNavigationScreenNames,
  TabBarNavigatorScreenNames,
} from '@/core/navigation/screenNames';
import { selectIsCorvexEnabled } from '@/core/settings/selectors';
import { selectMayUseCommunity, selectUserDetails, selectUserLoggedIn } from '@/core/user/selectors';
import { selectIsViewerKnown } from '@/core/user/viewer';
import { notifications } from '@/platform/notifications';

const { auth, main, register } = RootNavigationScreenNames;

/** Viewers to whom the community is closed are led to what they lack. */
export function useOpenCommunity() {
  const isLoggedIn = useSelector(selectUserLoggedIn);
  const hasDetails = !!useSelector(selectUserDetails);
  const mayUseCommunity = useSelector(selectMayUseCommunity);
  return (target?: { screen: string; params?: object }) => {
    // A film would play on under what opens.
    if (navigationRef.getCurrentRoute()?.name === CommonScreenNames.player) navigationRef.goBack();
    if (!isLoggedIn) return navigate(auth, { screen: AuthScreenNames.login });
    // While the account's record is on its way, nobody is sold what they may have.
    if (hasDetails && !mayUseCommunity) return navigate(register, { screen: RegisterScreenNames.planForm });
    navigationRef.navigate(
      main,
      { screen: TabBarNavigatorScreenNames.communityTab, params: target },
      { pop: true },
    );
  };
}

/** A press on a message of the community opens what it is about, once it is known who is here. */
export function useOpenPressedMessage() {
  const openCommunity = useOpenCommunity();
  const isEnabled = useSelector(selectIsCorvexEnabled);
  const isLoggedIn = useSelector(selectUserLoggedIn);
  const hasDetails = !!useSelector(selectUserDetails);
  const isViewerKnown = useSelector(selectIsViewerKnown) && (!isLoggedIn || hasDetails);
  const [pressed, setPressed] = useState<Record<string, string>>();

  useEffect(() => notifications.onPress(setPressed), []);

  useEffect(() => {
    if (!pressed || !isViewerKnown) return;
    setPressed(undefined);
    const { route: screen, params } = getRoute(pressed.route);
    if (isEnabled && pressed.sender === 'corvex') openCommunity({ screen, params });
  }, [pressed, isViewerKnown, isEnabled, openCommunity]);
}
