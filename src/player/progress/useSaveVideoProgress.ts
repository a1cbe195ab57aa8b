import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { updateWatchingProgress } from '@/catalogue/continueWatching/actions';
import { TrackEvent } from '@/common/analytics';
import { ContinueWatchingEvent } from '@/common/asset';
import { CONTINUE_WATCHING_INTERVAL_API } from '@/common/constants';
import { usePolling } from '@/common/usePolling';
import type { PlayerRouteParams } from '@/core/navigation/playerRoute';
import { selectIsOnline } from '@/core/settings/selectors';
import { PLAYER_STATUS } from '@/player/sources/playerStatus';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { useAppStateChange } from '@/ui/common/useAppStateChange';
import { getLastProgressUpdates, getProgressUpdates, hasProgress } from './progressUpdates';
import { useUpdateWatchingProgress } from './useUpdateWatchingProgress';

const POLLING = { interval: CONTINUE_WATCHING_INTERVAL_API, shouldRunPolling: true };

/** Keeps the viewer's place: when the film begins, once a minute, and when the player or the app is left. */
export function useSaveVideoProgress() {
  const { store, trackVideoPlayerEvent } = useVideoPlayerContext();
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const updateProgress = useUpdateWatchingProgress();

  const save = useCallback(
    (event: ContinueWatchingEvent) => getProgressUpdates(store.getState(), event).forEach(updateProgress),
    [store, updateProgress],
  );

  // Not before the first picture, which the save would delay.
  const isRunning = useVideoPlayerState(
    (state) => state.playerStatus === PLAYER_STATUS.VIDEO_START && hasProgress(state),
  );
  const nextEpisode = useVideoPlayerState((state) => state.nextEpisode);
  const isOnline = useSelector(selectIsOnline);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of any of them is worth a new save
  useEffect(() => {
    if (isRunning) save(ContinueWatchingEvent.STARTED);
  }, [isRunning, nextEpisode, isOnline, save]);

  usePolling(() => save(ContinueWatchingEvent.PROGRESSED), POLLING);
  // Perhaps for good.
  useAppStateChange({ onBackground: () => save(ContinueWatchingEvent.PROGRESSED) });

  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        const left = findNextRoute(data.action.payload)?.saveContinueWatchingParams;
        trackVideoPlayerEvent({
          event: TrackEvent.VIDEO_STOP,
          data: { is_next_episode: left !== undefined },
        });
        if (!left) return save(ContinueWatchingEvent.CLOSED);
        if (!hasProgress(store.getState())) return;
        for (const update of getLastProgressUpdates(left, store.getState().nextEpisode)) {
          dispatch(updateWatchingProgress.request({ ...update, source: 'saveWatchingProgress/nextEpisode' }));
        }
      }),
    [navigation, store, trackVideoPlayerEvent, save, dispatch],
  );
}

/** Where the action that removes the player leads. */
function findNextRoute(payload?: object) {
  return (payload as { params?: PlayerRouteParams } | undefined)?.params;
}
