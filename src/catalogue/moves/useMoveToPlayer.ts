import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import type { PlayerRouteParams } from '@/core/navigation/playerRoute';
import { CommonScreenNames } from '@/core/navigation/screenNames';

type Playback = Partial<Pick<PlayerRouteParams, 'asset' | 'content' | 'parent' | 'shouldReturnToRootPage'>>;

/** Plays the given content; does nothing while there is none. */
export function useMoveToPlayer() {
  const navigation = useNavigation();
  return useCallback(
    ({ asset, content, parent, shouldReturnToRootPage }: Playback) => {
      if (!asset || !content) return;
      navigation.navigate(CommonScreenNames.player, { asset, content, parent, shouldReturnToRootPage });
    },
    [navigation],
  );
}
