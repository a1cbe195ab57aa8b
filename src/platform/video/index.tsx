import { useImperativeHandle, useMemo, useRef } from 'react';
import Player, { SelectedTrackType, type VideoRef, ViewType } from 'react-native-video';
import { toErrorData, toLoadData } from './phoneReports';
import type { PlayerErrorEmitter, VideoProps } from './types';
import { useFreshKey } from './useFreshKey';

export * from './types';

/** Part of the app on a phone. */
export const preloadVideoEngine = (): void => undefined;

/** The phones' player sends no events of failures that it survived. */
export const createPlayerErrorEmitter = (): PlayerErrorEmitter | undefined => undefined;

export function Video({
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
  const { key, noteFailure } = useFreshKey(source);
  const { uri } = source;
  // biome-ignore lint/correctness/useExhaustiveDependencies: it says where a new element begins, not where this one is
  const prepared = useMemo(
    () => ({ uri, bufferConfig: buffer, startPosition: startAt && startAt * 1000 }),
    [key, uri, buffer],
  );

  useImperativeHandle(
    ref,
    () => ({
      seek: (seconds) => player.current?.seek(seconds),
      restoreUserInterfaceForPictureInPictureStopCompleted: (isRestored) =>
        player.current?.restoreUserInterfaceForPictureInPictureStopCompleted(isRestored),
    }),
    [],
  );

  return (
    <Player
      {...props}
      key={key}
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
      onError={(data) => {
        noteFailure();
        onError?.(toErrorData(data));
      }}
    />
  );
}
