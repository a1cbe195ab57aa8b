import { ContentType } from '@/common/asset';
import { TIME_BREAK_TILL_VIDEO_END } from '@/common/constants';
import { getInitialPlaylistStartTime, hasPreRollAds, type PlaylistItem } from '@/common/playlist';
import type { PreparedPlayback } from '@/player/sources/records';
import type { VideoPlayerState } from './videoPlayerState';
import type { VideoPlayerStore } from './videoPlayerStore';

/** A stream has arrived: the first one, or one that goes on in mid-film. */
export function takePlayback({ dispatch, getState }: VideoPlayerStore, playback: PreparedPlayback) {
  const { videoData, currentSecond, startVideoTime, content } = getState();
  const { playlist = [], frames } = playback;
  if (videoData) {
    dispatch({ type: 'activePlaylist', payload: findPlaylistItem(playlist, currentSecond) });
  } else {
    // Only the frames of a main content are followed: nothing else would ever end the break.
    const preRoll = content?.type === ContentType.MAIN && hasPreRollAds(frames) ? frames?.[0] : undefined;
    dispatch({ type: 'isPlayingAds', payload: preRoll !== undefined });
    if (preRoll) dispatch({ type: 'currentFrame', payload: preRoll });
    dispatch({ type: 'activePlaylist', payload: playlist[0] });
    if (!startVideoTime) {
      dispatch({ type: 'videoStartTime', payload: getInitialPlaylistStartTime(playlist[0], frames) });
    }
  }
  // A new stream that fails at once gets its own time to recover.
  dispatch({ type: 'isInErrorState', payload: false });
  dispatch({ type: 'assetPlayback', payload: playback });
}

export function findPlaylistItem(playlist: PlaylistItem[], second: number) {
  return playlist.find(({ end }) => second < end) ?? playlist.at(-1);
}

/**
 * Where the next element begins: after a reload at the current second, else at the place where the viewer stopped,
 * unless that was the end. A live stream begins at its newest second: the first one is about to be gone. The duration is
 * the asset's until the film has loaded: an element that began near the end wouldn't go back to the beginning.
 */
export function getStartSecond(state: VideoPlayerState, duration = state.asset?.duration) {
  const { videoData, currentSecond, startVideoTime, content, isFinished } = state;
  if (content?.type === ContentType.LIVE) return undefined;
  if (videoData) return currentSecond;
  const isAtEnd = Boolean(duration) && startVideoTime >= (duration ?? 0) - TIME_BREAK_TILL_VIDEO_END;
  return isAtEnd || isFinished || content?.type === ContentType.TRAILER ? 0 : startVideoTime;
}
