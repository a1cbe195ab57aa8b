import { useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import type { VideoPlayerState } from '@/player/state/videoPlayerState';

export const isModalOpen = ({ modalsVisibility }: VideoPlayerState) =>
  Object.values(modalsVisibility).includes(true);

/** What lies over the picture would shine through a modal. */
export const useIsModalOpen = () => useVideoPlayerState(isModalOpen);
