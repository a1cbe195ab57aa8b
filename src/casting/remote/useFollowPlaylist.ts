import { useEffect } from 'react';
import { getInitialPlaylistStartTime, isAdPlaylist, type PlaylistItem } from '@/common/playlist';
import { cast } from '@/platform/cast';
import type { AssetPlayback } from '@/player/sources/records';
import { findPlaylistItem } from '@/player/state/playbackStart';
import { seek } from './commands';

/**
 * After the opening advertisements the title goes on where the viewer once stopped: the television is sent there.
 * Which stretch it is in is found anew when this device hasn't watched it, so that nobody is sent back.
 */
export function useFollowPlaylist({ playlist, frames }: Partial<AssetPlayback> = {}) {
  useEffect(() => {
    if (!playlist?.length) return;
    let active: PlaylistItem | undefined;
    const forget = () => {
      active = undefined;
    };
    const follow = () => {
      const second = cast.streamPosition.current();
      if (!second || (active && second < active.end)) return;
      const before = active;
      active = findPlaylistItem(playlist, second);
      const start = getInitialPlaylistStartTime(active, frames);
      if (isAdPlaylist(before) && !isAdPlaylist(active) && start > second) void seek(start);
    };
    const subscriptions = [cast.streamPosition.subscribe(follow), cast.state.subscribe(forget)];
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  }, [playlist, frames]);
}
