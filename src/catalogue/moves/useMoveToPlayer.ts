import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { selectIsCasting } from '@/casting/castingReducer';
import { findTelevision } from '@/casting/findTelevision';
import { useChangeChromecastMedia } from '@/casting/useChangeChromecastMedia';
import type { PlayerRouteParams } from '@/core/navigation/playerRoute';
import { CommonScreenNames } from '@/core/navigation/screenNames';
import { askAhead, type PlaybackState } from '@/player/sources/firstSource';

type Playback = Partial<Pick<PlayerRouteParams, 'asset' | 'content' | 'parent' | 'shouldReturnToRootPage'>>;

/** Plays the given content, on the television while one is connected; does nothing while there is none. */
export function useMoveToPlayer() {
  const navigation = useNavigation();
  const store = useStore<Parameters<typeof selectIsCasting>[0] & PlaybackState>();
  const changeChromecastMedia = useChangeChromecastMedia();
  return useCallback(
    async ({ asset, content, parent, shouldReturnToRootPage }: Playback) => {
      if (!asset || !content) return;
      const search = findTelevision();
      if (search) await search;
      if (selectIsCasting(store.getState())) return void changeChromecastMedia({ asset, content });
      // A second press, while the player is opening over the button.
      if (!navigation.isFocused()) return;
      askAhead(store, asset, content);
      const params = { asset, content, parent, shouldReturnToRootPage };
      // Else the request would wait until the player's screen is drawn.
      setTimeout(() => navigation.navigate(CommonScreenNames.player, params));
    },
    [navigation, store, changeChromecastMedia],
  );
}
