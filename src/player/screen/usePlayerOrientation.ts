/*
 * Holds the player in landscape from mounting to unmounting. The beforeRemove listener notes what
 * kind of action takes the screen away, and the cleanup, which runs later, reads that note to
 * decide whether to give the orientation back.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import type { PlayerRouteParams } from '@/core/navigation/playerRoute';
import { CommonScreenNames } from '@/core/navigation/screenNames';
import { device } from '@/platform/device';
import { orientation } from '@/platform/orientation';

/** Films are watched in landscape; the app's own orientation comes back, unless the next episode follows. */
export function usePlayerOrientation() {
  const navigation = useNavigation();

  useEffect(() => {
    let isNextEpisode = false;
    orientation.lock('landscape');
    const removeListener = navigation.addListener('beforeRemove', ({ data }) => {
      const payload = data.action.payload as { params?: Partial<PlayerRouteParams> } | undefined;
      // Going back carries no payload, so this is false and a phone is locked to portrait again.
      // An action whose sourceRoute is the player itself gives true, and the screen doesn't turn
      // between two episodes.
      isNextEpisode = payload?.params?.sourceRoute === CommonScreenNames.player;
    });
    return () => {
      removeListener();
      if (isNextEpisode) return;
      if (device.isTablet) orientation.unlock();
      else orientation.lock('portrait');
    };
  }, [navigation]);
}
