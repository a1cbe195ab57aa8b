import { type RefObject, useEffect, useRef } from 'react';
import type { ReactVideoProps, VideoRef } from 'react-native-video';
import { appState } from '@/platform/appState';
import { os } from '@/platform/os';
import type { VideoProps } from './types';

type Wishes = Pick<VideoProps, 'paused' | 'enterPictureInPictureOnLeave' | 'onPictureInPictureStatusChanged'>;

/** The film goes on in a small window when the app is left, and as before when it is back. */
export function useLeavingApp(player: RefObject<VideoRef | null>, wishes: Wishes): ReactVideoProps {
  const { paused = false, enterPictureInPictureOnLeave: isWanted = false } = wishes;
  /** In the window, or for its sound alone. */
  const playsOutside = useRef(false);
  const isOpen = useRef(false);
  const latest = useRef(wishes);
  latest.current = wishes;

  useEffect(
    () => () => {
      // The window goes with its film, which can't tell any more.
      if (isOpen.current) latest.current.onPictureInPictureStatusChanged?.({ isActive: false });
    },
    [],
  );

  useEffect(() => {
    // Without a window, Android stops the film and lets it go on by itself.
    if (!isWanted && os() === 'android') return;
    const followPaused = () => (paused ? player.current?.pause() : player.current?.resume());
    // Android mounts no props until the app is back, but headsets and the lock screen have buttons. The pause with which
    // the app is left comes before the window, and isn't meant for it.
    if (appState.current() === 'background') {
      if (!paused) playsOutside.current = true;
      if (playsOutside.current) followPaused();
    }
    return appState.subscribe((status) => {
      if (status !== 'active') return;
      playsOutside.current = false;
      // An iPhone's window has a pause button of its own, and doesn't tell. After the control centre, which only covers
      // the app, the library leaves the film paused.
      followPaused();
    });
  }, [player, paused, isWanted]);

  const answer = (isRestored: boolean) =>
    player.current?.restoreUserInterfaceForPictureInPictureStopCompleted(isRestored);

  return {
    // An iPhone knows by itself that a paused film needs none.
    enterPictureInPictureOnLeave: isWanted && !(paused && os() === 'android'),
    onPictureInPictureStatusChanged(data) {
      playsOutside.current = data.isActive;
      isOpen.current = data.isActive;
      // Taken back, because the library hands on only an answer that is new.
      if (data.isActive) answer(false);
      wishes.onPictureInPictureStatusChanged?.(data);
    },
    onRestoreUserInterfaceForPictureInPictureStop: () => answer(true),
  };
}
