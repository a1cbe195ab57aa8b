import { useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import Player, { SelectedTrackType, type VideoRef, ViewType } from 'react-native-video';
import { resolutionToBitRate } from '@/common/resolutionToBitRate';
import { appState } from '@/platform/appState';
import { os } from '@/platform/os';
import { findAddress } from './findAddress';
import { findTextTrack, type PhoneTextTrack, toErrorData, toLoadData } from './phoneReports';
import type { PlayerErrorEmitter, VideoProps } from './types';
import { useFreshKey } from './useFreshKey';

export * from './types';

/** Part of the app on a phone. */
export const preloadVideoEngine = (): void => undefined;
export const warmUpVideoEngine = async (): Promise<void> => undefined;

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
  maxBitRate,
  maxWidth,
  selectedAudioTrack,
  selectedTextTrack,
  ignoreSilentSwitch,
  subtitlesBottom,
  whenSoundRefused: _whenSoundRefused,
  onWaitForClick: _onWaitForClick,
  onLoad,
  onError,
  onInterrupted,
  ...props
}: VideoProps) {
  const player = useRef<VideoRef>(null);
  const [textTracks, setTextTracks] = useState<readonly PhoneTextTrack[]>([]);
  const [hasVideoTracks, setHasVideoTracks] = useState(false);
  const textTrack = findTextTrack(selectedTextTrack, textTracks);
  const { uri, localURL, assetId } = source;
  const isDownloaded = !!(localURL || assetId);
  const [address, setAddress] = useState(isDownloaded ? undefined : uri);
  // An iPhone never names the tracks from which the limit is chosen.
  const widthLimit =
    maxWidth && !hasVideoTracks && !isDownloaded ? resolutionToBitRate((maxWidth * 9) / 16) : 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: it says where a new element begins, not where this one is
  const prepared = useMemo(
    () => ({ uri: address, bufferConfig: buffer, startPosition: startAt && startAt * 1000 }),
    [address, buffer],
  );

  useEffect(() => {
    if (!address) findAddress({ uri, localURL, assetId }).then(setAddress);
  }, [address, uri, localURL, assetId]);

  const { paused = false, enterPictureInPictureOnLeave = false } = props;
  useEffect(() => {
    if (!enterPictureInPictureOnLeave) return;
    // The small window has a pause button of its own.
    const followPaused = () => (paused ? player.current?.pause() : player.current?.resume());
    return appState.subscribe((status) => status === 'active' && followPaused());
  }, [paused, enterPictureInPictureOnLeave]);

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
      maxBitRate={maxBitRate || widthLimit}
      reportBandwidth
      subtitleStyle={{ paddingBottom: subtitlesBottom }}
      ignoreSilentSwitch={ignoreSilentSwitch ? 'ignore' : 'inherit'}
      selectedAudioTrack={
        selectedAudioTrack && { type: SelectedTrackType.INDEX, value: selectedAudioTrack.value }
      }
      selectedTextTrack={{ type: SelectedTrackType[textTrack.by], value: textTrack.value }}
      onLoad={(data) => {
        const loaded = toLoadData(data);
        setTextTracks(data.textTracks);
        setHasVideoTracks(loaded.videoTracks.length > 0);
        onLoad?.(loaded);
      }}
      onError={(data) => onError?.(toErrorData(data))}
      onAudioBecomingNoisy={onInterrupted}
      onAudioFocusChanged={({ hasAudioFocus }) => !hasAudioFocus && onInterrupted?.()}
      onPlaybackStateChanged={({ isPlaying, isSeeking }) => {
        // Only an iPhone has no other word for it. In the background it goes on by itself later.
        const isStopped = os() === 'ios' && !isPlaying && !isSeeking && !paused;
        if (isStopped && appState.current() !== 'background') onInterrupted?.();
      }}
    />
  );
}
