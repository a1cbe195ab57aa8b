import { useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import Player, { SelectedTrackType, type VideoRef, ViewType } from 'react-native-video';
import { findAddress } from './findAddress';
import { toErrorData, toLoadData } from './phoneReports';
import type { PlayerErrorEmitter, VideoProps } from './types';
import { useFreshKey } from './useFreshKey';

export * from './types';

/** Part of the app on a phone. */
export const preloadVideoEngine = (): void => undefined;

/** The phones' player sends no events of failures that it survived. */
export const createPlayerErrorEmitter = (): PlayerErrorEmitter | undefined => undefined;

export function Video({ onError, ...props }: VideoProps) {
  const { key, noteFailure } = useFreshKey(props.source);
  return (
    <Film
      key={key}
      {...props}
      onError={(data) => {
        noteFailure();
        onError?.(data);
      }}
    />
  );
}

function Film({
  ref,
  source,
  startAt,
  buffer,
  maxWidth: _maxWidth,
  selectedAudioTrack,
  selectedTextTrack,
  ignoreSilentSwitch,
  subtitlesBottom,
  whenSoundRefused: _whenSoundRefused,
  onWaitForClick: _onWaitForClick,
  onLoad,
  onError,
  ...props
}: VideoProps) {
  const player = useRef<VideoRef>(null);
  const { uri, localURL, assetId } = source;
  const [address, setAddress] = useState(localURL || assetId ? undefined : uri);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it says where a new element begins, not where this one is
  const prepared = useMemo(
    () => ({ uri: address, bufferConfig: buffer, startPosition: startAt && startAt * 1000 }),
    [address, buffer],
  );

  useEffect(() => {
    if (!address) findAddress({ uri, localURL, assetId }).then(setAddress);
  }, [address, uri, localURL, assetId]);

  useImperativeHandle(
    ref,
    () => ({
      seek: (seconds) => player.current?.seek(seconds),
      restoreUserInterfaceForPictureInPictureStopCompleted: (isRestored) =>
        player.current?.restoreUserInterfaceForPictureInPictureStopCompleted(isRestored),
    }),
    [],
  );

  if (!address) return null;
  return (
    <Player
      {...props}
      ref={player}
      source={prepared}
      viewType={ViewType.SURFACE}
      reportBandwidth
      subtitleStyle={{ paddingBottom: subtitlesBottom }}
      ignoreSilentSwitch={ignoreSilentSwitch ? 'ignore' : 'inherit'}
      selectedAudioTrack={
        selectedAudioTrack && { type: SelectedTrackType.INDEX, value: selectedAudioTrack.value }
      }
      selectedTextTrack={
        selectedTextTrack?.type === 'title'
          ? { type: SelectedTrackType.TITLE, value: selectedTextTrack.value }
          : { type: SelectedTrackType.DISABLED }
      }
      onLoad={(data) => onLoad?.(toLoadData(data))}
      onError={(data) => onError?.(toErrorData(data))}
    />
  );
}
