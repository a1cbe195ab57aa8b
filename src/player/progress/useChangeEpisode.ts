/*
 * Replaces the player's route with one for another episode and sends the old episode's last
 * position along in the new route's params. The replacement removes the old player, whose
 * beforeRemove listener in useSaveVideoProgress finds that position in the action, saves it and
 * reports the stop as a move to a next episode.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { ContentType, getAssetContentWithType, isAssetLocked } from '@/common/asset';
import type { PlayerRouteParams } from '@/core/navigation/playerRoute';
import { CommonScreenNames } from '@/core/navigation/screenNames';
import { selectIsAnonymous } from '@/core/user/selectors';
import { isStackNavigation } from '@/player/sources/isStackNavigation';
import type { ChangeEpisode } from '@/player/state/VideoPlayerContext';
import type { VideoPlayerStore } from '@/player/state/videoPlayerStore';
import { getPlace } from './progressUpdates';

/** Opens another episode's player in place of this one, which saves its own end from the new route. */
export function useChangeEpisode(player: VideoPlayerStore): ChangeEpisode {
  const navigation = useNavigation();
  const store = useStore<Parameters<typeof selectIsAnonymous>[0]>();

  return useCallback(
    (episode) => {
      // Read at the call, so the callback stays the same while the position changes.
      const state = player.getState();
      const { asset, parent, shouldReturnToRootPage, assetPlayback, videoData } = state;
      const content = getAssetContentWithType(episode, ContentType.MAIN);
      const isLocked = isAssetLocked(episode, selectIsAnonymous(store.getState()));
      // A refused episode leaves the current player as it is, without any message to the caller.
      if (isLocked || episode.planUpgradeRequired || !asset || !content) return;
      if (!isStackNavigation(navigation)) return;

      // The position is taken before the route changes. A film that hasn't loaded gets the
      // duration 0, with which only its credits could make it finished.
      const params: PlayerRouteParams = {
        asset: episode,
        content,
        parent,
        shouldReturnToRootPage,
        sourceRoute: CommonScreenNames.player,
        saveContinueWatchingParams: {
          currentEpisode: asset,
          currentSecond: getPlace(state),
          frames: assetPlayback?.frames,
          rootId: asset.rootId,
          parentId: asset.parentId,
          duration: videoData?.duration ?? 0,
        },
      };
      navigation.replace(CommonScreenNames.player, params);
    },
    [player, store, navigation],
  );
}
