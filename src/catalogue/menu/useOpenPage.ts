import { StackActions, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { HomeScreenNames } from '@/core/navigation/screenNames';
import { selectHomePageId } from '@/core/settings/selectors';

const { page, filters } = HomeScreenNames;

/** Opens a page of the menu; one that is open already is returned to. */
export function useOpenPage() {
  const navigation = useNavigation();
  const { getState } = useStore<Parameters<typeof selectHomePageId>[0]>();

  return useCallback(
    (id: string) => {
      const { routes = [], index = 0 } = navigation.getState() ?? {};
      const [first] = routes;
      // The home page opens first, and without an id.
      const startsAtHome = first?.name === page && !(first.params as { id?: string } | undefined)?.id;
      if (startsAtHome && id === selectHomePageId(getState())) {
        navigation.dispatch(StackActions.popToTop());
      } else if (routes[index]?.name === filters) {
        // The choice that the listing showed is gone, so the way back doesn't lead there.
        navigation.dispatch(StackActions.popTo(page, { id }));
      } else {
        navigation.navigate(page, { id }, { pop: true });
      }
    },
    [navigation, getState],
  );
}
