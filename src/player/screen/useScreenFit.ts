import { useWindowDimensions } from 'react-native';
import { useSelector } from 'react-redux';
import { ContentType } from '@/common/asset';
import { RemoteConfigKey, selectRemoteConfigByKey } from '@/core/remoteConfig/selectors';
import { useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { PlaybackResizeMode } from './resizeMode';

const selectScreenFit = selectRemoteConfigByKey(RemoteConfigKey.VIDEO_PLAYER_SCREEN_FIT);

/** A key of PlaybackResizeMode: the one that the viewer has picked, or else what suits the film and the window. */
export function useScreenFit() {
  const picked = useVideoPlayerState(({ resizeMode }) => resizeMode);
  const isLive = useVideoPlayerState(({ content }) => content?.type === ContentType.LIVE);
  const configured = useSelector((state: Parameters<typeof selectScreenFit>[0]) =>
    selectScreenFit(state)?.asString().toUpperCase(),
  );
  const { width, height } = useWindowDimensions();
  if (picked) return picked;
  // A window that stays upright, as a tablet's may, would show a third of a film that covers it.
  return isLive || height > width ? PlaybackResizeMode.CONTAIN : configured;
}
