import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { selectAirplayConnected } from '@/casting/castingReducer';
import { appState } from '@/platform/appState';
import { playbackService } from '@/platform/video/playbackService';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { useAppStateChange } from '@/ui/common/useAppStateChange';

/** Pauses a film that nobody sees any more; one that goes on in a small window plays. */
export function AppBackgroundStatus({ destroyPlayer }: { destroyPlayer: () => void }) {
  const { store, setIsPaused } = useVideoPlayerContext();
  const navigation = useNavigation();
  const isAirplayActive = useSelector(selectAirplayConnected);

  const isPictureInPicture = useVideoPlayerState((state) => state.pictureInPictureActive);
  const wasPlaying = useRef(false);

  useAppStateChange({
    onBackground() {
      if (!playbackService().shouldCheckBackgroundStatus) return;
      const { isPaused, pictureInPictureActive } = store.getState();
      wasPlaying.current = !isPaused;
      if (!pictureInPictureActive && !isAirplayActive) setIsPaused(true);
    },
  });

  useEffect(() => {
    // The window may be reported after the app was left.
    if (isPictureInPicture && wasPlaying.current && appState.current() !== 'active') setIsPaused(false);
  }, [isPictureInPicture, setIsPaused]);

  useEffect(() => {
    if (!isAirplayActive) return;
    return navigation.addListener('beforeRemove', () => {
      // Else the old episode would hold on to the receiver while the next one starts.
      if (store.getState().nextEpisode && appState.current() !== 'active') destroyPlayer();
    });
  }, [navigation, store, isAirplayActive, destroyPlayer]);

  return null;
}
