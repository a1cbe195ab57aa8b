import { StackActions } from '@react-navigation/native';
import { useCallback } from 'react';
import { showAlert } from '@/core/errors/showAlert';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { useRedirectStateContext } from '@/core/navigation/redirectState';
import {
  HomeScreenNames,
  RegisterScreenNames,
  RootNavigationScreenNames,
  TabBarNavigatorScreenNames,
} from '@/core/navigation/screenNames';
import { changePlan, displayPaymentProviderErrorText } from '@/payment/subscription/changePlan';
import { useFetchCurrentSubscription } from '@/payment/subscription/useFetchCurrentSubscription';

export function useUpgradeToWatchHandler() {
  const { subscription, isLoading: isLoadingSubscription } = useFetchCurrentSubscription();
  const { setRedirectStateHandler } = useRedirectStateContext();
  const userSubscriptionGateway = subscription?.gateway;

  const onUpgradeToWatchPress = useCallback(
    (origin?: 'page') => {
      if (userSubscriptionGateway && !changePlan({ userSubscriptionGateway }).canChangePlan) {
        showAlert({
          title: 'Your current plan is delivered by other provider',
          message: `Go to ${displayPaymentProviderErrorText(userSubscriptionGateway)} to manage your subscription.`,
          buttons: [{ text: 'OK' }],
          cancelable: true,
        });
        return;
      }
      setRedirectStateHandler({ state: navigationRef.getRootState() });
      if (origin === 'page') {
        navigate(RootNavigationScreenNames.register, { screen: RegisterScreenNames.planForm });
      } else {
        navigationRef.dispatch(
          StackActions.replace(RootNavigationScreenNames.main, {
            screen: TabBarNavigatorScreenNames.homeTab,
            params: { screen: HomeScreenNames.upgrade },
          }),
        );
      }
    },
    [userSubscriptionGateway, setRedirectStateHandler],
  );

  return { onUpgradeToWatchPress, isLoadingSubscription };
}
