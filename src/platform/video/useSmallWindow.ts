import { type RefObject, useEffect, useRef } from 'react';
import type { ReactVideoProps, VideoRef } from 'react-native-video';
import { appState } from '@/platform/appState';
import { os } from '@/platform/os';
import type { VideoProps } from './types';

type Wishes = Pick<VideoProps, 'paused' | 'enterPictureInPictureOnLeave' | 'onPictureInPictureStatusChanged'>;

/** The film goes on in a small window when the app is left. */
export function useSmallWindow(player: RefObject<VideoRef | null>, wishes: Wishes): ReactVideoProps {
  const { paused = false, enterPictureInPictureOnLeave: isWanted = false } = wishes;
  const isOpen = useRef(false);

  useEffect(() => {
    if (!isWanted) return;
    const followPaused = () => (paused ? player.current?.pause() : player.current?.resume());
    // Android mounts no props until the app is back, but headsets and the lock screen have buttons. The pause with which
    // the app is left comes before the window, and isn't meant for it.
    const isMeant = isOpen.current || !paused;
    if (isMeant && appState.current() === 'background') followPaused();
    // The window has a pause button of its own.
    return appState.subscribe((status) => status === 'active' && followPaused());
  }, [player, paused, isWanted]);

  const answer = (isRestored: boolean) =>
    player.current?.restoreUserInterfaceForPictureInPictureStopCompleted(isRestored);

  return {
    // An iPhone knows by itself that a paused film needs none.
    enterPictureInPictureOnLeave: isWanted && !(paused && os() === 'android'),
    onPictureInPictureStatusChanged(data) {
      isOpen.current = data.isActive;
      // Taken back, because the library hands on only an answer that is new.
      if (data.isActive) answer(false);
      wishes.onPictureInPictureStatusChanged?.(data);
    },
    onRestoreUserInterfaceForPictureInPictureStop: () => answer(true),
  };
}
