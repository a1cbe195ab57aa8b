import { playbackSourceService } from '@/player/sources/playbackSourceService';
import { useVideoPlayerState } from '@/player/state/VideoPlayerContext';

/** What the viewer can do with the film at the moment. */
export const usePlaybackTraits = () =>
  useVideoPlayerState(({ content, isPlayingAds }) =>
    playbackSourceService({ contentType: content?.type, isPlayingAds }),
  );
