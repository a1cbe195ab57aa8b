import { useCallback } from 'react';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { useRedirectStateContext } from '@/core/navigation/redirectState';
import {
  HomeScreenNames,
  RegisterScreenNames,
  RootNavigationScreenNames,
  TabBarNavigatorScreenNames,
} from '@/core/navigation/screenNames';
import { sendElsewhere } from '@/payment/subscription/changePlan';
import { useFetchCurrentSubscription } from '@/payment/subscription/useFetchCurrentSubscription';

export function useUpgradeToWatchHandler() {
  const { subscription, isLoading: isLoadingSubscription } = useFetchCurrentSubscription();
  const { setRedirectStateHandler } = useRedirectStateContext();
  const gateway = subscription?.gateway;

  const onUpgradeToWatchPress = useCallback(
    (origin?: 'page') => {
      if (sendElsewhere(gateway)) return;
      setRedirectStateHandler({ state: navigationRef.getRootState() });
      if (origin === 'page') {
        navigate(RootNavigationScreenNames.register, { screen: RegisterScreenNames.planForm });
      } else {
        // The plans come up over the title, which stays in sight.
        navigate(RootNavigationScreenNames.main, {
          screen: TabBarNavigatorScreenNames.homeTab,
          params: { screen: HomeScreenNames.upgrade },
        });
      }
    },
    [gateway, setRedirectStateHandler],
  );

  return { onUpgradeToWatchPress, isLoadingSubscription };
}
