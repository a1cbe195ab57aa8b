import { useVideoPlayerState } from '@/player/state/VideoPlayerContext';

/** What lies over the picture would shine through a modal. */
export const useIsModalOpen = () =>
  useVideoPlayerState(({ modalsVisibility }) => Object.values(modalsVisibility).includes(true));
