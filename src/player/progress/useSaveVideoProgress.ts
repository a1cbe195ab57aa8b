import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { updateWatchingProgress } from '@/catalogue/continueWatching/actions';
import { TrackEvent } from '@/common/analytics';
import { ContinueWatchingEvent } from '@/common/asset';
import type { PlayerRouteParams, SaveContinueWatchingParams } from '@/core/navigation/playerRoute';
import { appState } from '@/platform/appState';
import { PLAYER_STATUS } from '@/player/sources/playerStatus';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { useAppStateChange } from '@/ui/common/useAppStateChange';
import { getLastProgressUpdates, getProgressUpdates, hasProgress } from './progressUpdates';
import { useEachMinute } from './useEachMinute';

/** Keeps the viewer's place: when the film begins, once a minute, and when the player or the app is left. */
export function useSaveVideoProgress() {
  const { store, trackVideoPlayerEvent } = useVideoPlayerContext();
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const lastPlace = useRef('');

  const save = useCallback(
    (event: ContinueWatchingEvent, left?: SaveContinueWatchingParams) => {
      const state = store.getState();
      const updates = left ? getLastProgressUpdates(state, left) : getProgressUpdates(state, event);
      const items = updates.map(({ continueWatchingItem }) => continueWatchingItem);
      const place = items.map((item) => `${item.assetUuid} ${Math.floor(item.currentSecond)}`).join();
      // A film that rests here may have been watched further on another device.
      if (place === lastPlace.current) return;
      lastPlace.current = place;
      for (const update of updates) dispatch(updateWatchingProgress.request(update));
    },
    [store, dispatch],
  );

  // Not before the first picture, which the save would delay.
  const isRunning = useVideoPlayerState(
    (state) => state.playerStatus === PLAYER_STATUS.VIDEO_START && hasProgress(state),
  );
  const nextEpisode = useVideoPlayerState((state) => state.nextEpisode);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a next episode that is found late may belong to the save
  useEffect(() => {
    if (isRunning) save(ContinueWatchingEvent.STARTED);
  }, [isRunning, nextEpisode, save]);

  useEachMinute(() => save(ContinueWatchingEvent.PROGRESSED));
  // Perhaps for good.
  useAppStateChange({ onBackground: () => save(ContinueWatchingEvent.PROGRESSED) });
  const isPaused = useVideoPlayerState((state) => state.isPaused);
  useEffect(() => {
    // Whoever closes the small window, which pauses its film, may not come back either.
    if (isPaused && appState.current() === 'background') save(ContinueWatchingEvent.PROGRESSED);
  }, [isPaused, save]);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        const left = findNextRoute(data.action.payload)?.saveContinueWatchingParams;
        trackVideoPlayerEvent({
          event: TrackEvent.VIDEO_STOP,
          data: { is_next_episode: left !== undefined },
        });
        save(ContinueWatchingEvent.CLOSED, left);
      }),
    [navigation, trackVideoPlayerEvent, save],
  );
}

/** Where the action that removes the player leads. */
function findNextRoute(payload?: object) {
  return (payload as { params?: PlayerRouteParams } | undefined)?.params;
}
