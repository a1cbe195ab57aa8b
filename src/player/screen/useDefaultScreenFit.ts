import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSelector } from 'react-redux';
import { ContentType } from '@/common/asset';
import { RemoteConfigKey, selectRemoteConfigByKey } from '@/core/remoteConfig/selectors';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { PlaybackResizeMode } from './resizeMode';

const selectScreenFit = selectRemoteConfigByKey(RemoteConfigKey.VIDEO_PLAYER_SCREEN_FIT);

/** A window that stays upright, as a tablet's may, would show a third of a film that covers it. */
export function useDefaultScreenFit() {
  const { setResizeMode } = useVideoPlayerContext();
  const contentType = useVideoPlayerState(({ content }) => content?.type);
  const configured = useSelector((state: Parameters<typeof selectScreenFit>[0]) =>
    selectScreenFit(state)?.asString().toUpperCase(),
  );
  const { width, height } = useWindowDimensions();
  const isWhole = contentType === ContentType.LIVE || height > width;

  useEffect(() => {
    if (contentType) setResizeMode(isWhole ? PlaybackResizeMode.CONTAIN : configured);
  }, [contentType, isWhole, configured, setResizeMode]);
}
