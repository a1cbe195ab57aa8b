import { useCallback } from 'react';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { useRedirectStateContext } from '@/core/navigation/redirectState';
import {
  HomeScreenNames,
  RegisterScreenNames,
  RootNavigationScreenNames,
  TabBarNavigatorScreenNames,
} from '@/core/navigation/screenNames';
import { isBilledElsewhere, sendElsewhere } from '@/payment/subscription/changePlan';
import { useFetchCurrentSubscription } from '@/payment/subscription/useFetchCurrentSubscription';

export function useUpgradeToWatchHandler() {
  const { subscription, isLoading: isLoadingSubscription, refresh } = useFetchCurrentSubscription();
  const { setRedirectStateHandler } = useRedirectStateContext();

  const onUpgradeToWatchPress = useCallback(
    async (origin?: 'page') => {
      // Whoever has left a shop since is free to buy here.
      const newest = isBilledElsewhere(subscription?.gateway) ? await refresh() : undefined;
      if (sendElsewhere((newest ?? subscription)?.gateway)) return;
      setRedirectStateHandler({ state: navigationRef.getRootState() });
      if (origin === 'page') {
        navigate(RootNavigationScreenNames.register, { screen: RegisterScreenNames.planForm });
      } else {
        // The plans come up over the title, which stays in sight.
        navigate(RootNavigationScreenNames.main, {
          screen: TabBarNavigatorScreenNames.homeTab,
          // Also where nobody has been yet, the home page lies below it.
          params: { screen: HomeScreenNames.upgrade, initial: false },
        });
      }
    },
    [subscription, refresh, setRedirectStateHandler],
  );

  return { onUpgradeToWatchPress, isLoadingSubscription };
}
