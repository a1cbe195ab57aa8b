import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSelector } from 'react-redux';
import { ContentType } from '@/common/asset';
import { usePrevious } from '@/common/usePrevious';
import { RemoteConfigKey, selectRemoteConfigByKey } from '@/core/remoteConfig/selectors';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { PlaybackResizeMode } from './resizeMode';

const selectScreenFit = selectRemoteConfigByKey(RemoteConfigKey.VIDEO_PLAYER_SCREEN_FIT);

/** A window that stays upright, as a tablet's may, would show a third of a film that covers it. */
export function useDefaultScreenFit() {
  const { store, setResizeMode } = useVideoPlayerContext();
  const contentType = useVideoPlayerState(({ content }) => content?.type);
  const configured = useSelector((state: Parameters<typeof selectScreenFit>[0]) =>
    selectScreenFit(state)?.asString().toUpperCase(),
  );
  const { width, height } = useWindowDimensions();
  const isWhole = contentType === ContentType.LIVE || height > width;
  const fit = isWhole ? PlaybackResizeMode.CONTAIN : configured;
  const former = usePrevious(fit);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a window that is turned is followed below
  useEffect(() => {
    if (contentType) setResizeMode(fit);
  }, [contentType, configured, setResizeMode]);

  useEffect(() => {
    // What the viewer has picked stays.
    if (store.getState().resizeMode === former) setResizeMode(fit);
  }, [store, former, fit, setResizeMode]);
}
