import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { ContentType } from '@/common/asset';
import { RemoteConfigKey, selectRemoteConfigByKey } from '@/core/remoteConfig/selectors';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { PlaybackResizeMode } from './resizeMode';

const selectScreenFit = selectRemoteConfigByKey(RemoteConfigKey.VIDEO_PLAYER_SCREEN_FIT);

export function useDefaultScreenFit() {
  const { setResizeMode } = useVideoPlayerContext();
  const contentType = useVideoPlayerState(({ content }) => content?.type);
  const configured = useSelector((state: Parameters<typeof selectScreenFit>[0]) =>
    selectScreenFit(state)?.asString().toUpperCase(),
  );

  useEffect(() => {
    if (!contentType) return;
    setResizeMode(contentType === ContentType.LIVE ? PlaybackResizeMode.CONTAIN : configured);
  }, [contentType, configured, setResizeMode]);
}
