import { useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { useResetNavigation } from '@/core/navigation/useResetNavigation';

/** The one way out of the player. Offline, the screens below it may be gone. */
export function useLeavePlayer() {
  const navigation = useNavigation();
  const { key } = useRoute();
  const { resetToHomePage } = useResetNavigation();

  return useCallback(() => {
    const position = navigation.getState()?.routes.findIndex((route) => route.key === key);
    if (position === 0) resetToHomePage();
    else if (position !== undefined && position > 0) navigation.goBack();
  }, [navigation, key, resetToHomePage]);
}
