import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { selectAirplayConnected } from '@/casting/castingReducer';
import { appState } from '@/platform/appState';
import { playbackService } from '@/player/sources/playbackService';
import { useVideoPlayerContext } from '@/player/state/VideoPlayerContext';
import { useAppStateChange } from '@/ui/common/useAppStateChange';

/** Pauses a film that nobody sees any more. */
export function AppBackgroundStatus({ destroyPlayer }: { destroyPlayer: () => void }) {
  const { store, setIsPaused } = useVideoPlayerContext();
  const navigation = useNavigation();
  const isAirplayActive = useSelector(selectAirplayConnected);

  useAppStateChange({
    onBackground() {
      if (!playbackService().shouldCheckBackgroundStatus) return;
      setIsPaused(!store.getState().pictureInPictureActive && !isAirplayActive);
    },
  });

  useEffect(() => {
    if (!isAirplayActive) return;
    return navigation.addListener('beforeRemove', () => {
      // Else the old episode would hold on to the receiver while the next one starts.
      if (store.getState().nextEpisode && appState.current() !== 'active') destroyPlayer();
    });
  }, [navigation, store, isAirplayActive, destroyPlayer]);

  return null;
}
