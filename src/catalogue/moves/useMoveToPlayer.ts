import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { selectIsCasting } from '@/casting/castingReducer';
import { useChangeChromecastMedia } from '@/casting/useChangeChromecastMedia';
import type { PlayerRouteParams } from '@/core/navigation/playerRoute';
import { CommonScreenNames } from '@/core/navigation/screenNames';

type Playback = Partial<Pick<PlayerRouteParams, 'asset' | 'content' | 'parent' | 'shouldReturnToRootPage'>>;

/** Plays the given content, on the television while one is connected; does nothing while there is none. */
export function useMoveToPlayer() {
  const navigation = useNavigation();
  const { getState } = useStore<Parameters<typeof selectIsCasting>[0]>();
  const changeChromecastMedia = useChangeChromecastMedia();
  return useCallback(
    ({ asset, content, parent, shouldReturnToRootPage }: Playback) => {
      if (!asset || !content) return;
      if (selectIsCasting(getState())) return void changeChromecastMedia({ asset, content });
      navigation.navigate(CommonScreenNames.player, { asset, content, parent, shouldReturnToRootPage });
    },
    [navigation, getState, changeChromecastMedia],
  );
}
