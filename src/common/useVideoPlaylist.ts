/*
 * Decides from the current second when the active playlist item is over and the next takes its
 * place. It holds no state: the time and the active item come from the caller, and the two setters
 * hand the changes back. Once the caller renders with the new item, the effect checks that one
 * too.
 */
import { useEffect } from 'react';
import type { Frame } from './asset';
import {
  getInitialPlaylistStartTime,
  getNextPlaylistItem,
  isAdPlaylist,
  type PlaylistItem,
} from './playlist';

interface PlaylistPosition {
  assetPlaylists?: PlaylistItem[];
  frames?: Frame[];
  currentSecond: number;
  activePlaylist?: PlaylistItem;
  setVideoTime: (second: number) => void;
  setActivePlaylist: (item: PlaylistItem) => void;
  isFinished?: boolean;
}

/** Hands over from one playlist item to the next and jumps over what lies between a break and the title. */
export function useVideoPlaylist({
  assetPlaylists,
  frames,
  currentSecond,
  activePlaylist,
  setVideoTime,
  setActivePlaylist,
  isFinished = false,
}: PlaylistPosition) {
  const nextPlaylist = getNextPlaylistItem(activePlaylist, assetPlaylists);

  useEffect(() => {
    // An item that ends at 30 gives way at second 30, not at 29.
    if (!activePlaylist || !nextPlaylist || activePlaylist.end > currentSecond) return;
    const nextStart = getInitialPlaylistStartTime(nextPlaylist, frames);
    // Only from a break to the title, and only forwards: if the break ends at 30 and the start is
    // 29, the title takes over without a seek.
    if (
      isAdPlaylist(activePlaylist) &&
      !isAdPlaylist(nextPlaylist) &&
      nextStart > activePlaylist.end &&
      !isFinished
    ) {
      setVideoTime(nextStart);
    }
    setActivePlaylist(nextPlaylist);
  }, [frames, currentSecond, activePlaylist, nextPlaylist, isFinished, setVideoTime, setActivePlaylist]);

  return { nextPlaylist };
}
