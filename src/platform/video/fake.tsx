/*
 * Replaces the player in tests: Video draws an empty View, and fakeVideo fires the events that a
 * player would send. Film puts its record into the shared variable `mounted`, from which fakeVideo
 * takes the current props and the position. A test calls load before progress, which does nothing
 * until a film is loaded. The callbacks that fakeVideo fires run inside act, so the state they
 * change is rendered before the method returns.
 */
import { act, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { emitPlayerError } from './playerErrors';
import type { PlayerErrorEvent, VideoErrorDetails, VideoLoadData, VideoProps } from './types';
import { useFreshKey } from './useFreshKey';

export { createPlayerErrorEmitter } from './playerErrors';
export * from './types';

export const preloadVideoEngine = (): void => undefined;
export const warmUpVideoEngine = async (): Promise<void> => undefined;

const LOAD_DATA: VideoLoadData = {
  duration: 600,
  naturalSize: { width: 1280, height: 720 },
  audioTracks: [
    { index: 0, title: 'English', language: 'en' },
    { index: 1, title: 'Polski', language: 'pl' },
  ],
  textTracks: [
    { index: 0, title: 'English', language: 'en' },
    { index: 1, title: 'Polski', language: 'pl' },
  ],
  videoTracks: [
    { trackId: '480', width: 480, bitrate: 400_000 },
    { trackId: '960', width: 960, bitrate: 1_200_000 },
    { trackId: '1280', width: 1280, bitrate: 3_000_000 },
  ],
};

interface Device {
  props: VideoProps;
  loaded?: VideoLoadData;
  currentTime: number;
  errorTrackerData?: string;
}

let mounted: Device | undefined;

/**
 * Throws instead of ignoring the call, so a test that acts before the element is there, or after
 * it has gone, fails at that point.
 */
function device(): Device {
  if (!mounted) throw new Error('No video element is mounted');
  return mounted;
}

/** The element mounted last, played by a test. A report reaches the client only if a real one could. */
export const fakeVideo = {
  isMounted: () => mounted !== undefined,
  props: () => device().props,
  currentTime: () => device().currentTime,
  errorTrackerData: () => device().errorTrackerData,

  /** The stream has loaded and its first picture shows. */
  load(data: Partial<VideoLoadData> = {}) {
    const held = device();
    held.loaded = { ...LOAD_DATA, ...data };
    // Each event has its own act, so what onLoad changes is rendered before onReadyForDisplay is
    // looked up in the props, which may be new by then.
    act(() => held.props.onLoad?.({ ...LOAD_DATA, ...data }));
    act(() => held.props.onReadyForDisplay?.());
  },
  /** Plays on to this second; a paused film stays where it is. */
  progress(currentTime: number, playableDuration = currentTime + 30) {
    // progress(30) on a playing film reports the position 30 and a playableDuration of 60.
    const held = device();
    if (held.props.paused || !held.loaded) return;
    held.currentTime = currentTime;
    act(() => held.props.onProgress?.({ currentTime, playableDuration }));
  },
  buffer(isBuffering: boolean) {
    act(() => device().props.onBuffer?.({ isBuffering }));
  },
  end() {
    const held = device();
    // Goes through progress so that the last position is reported before the end. On a paused film
    // the position stays, yet onEnd is still called.
    this.progress(held.loaded?.duration ?? 0);
    act(() => held.props.onEnd?.());
  },
  error(error: VideoErrorDetails = { errorString: 'Source error', code: -1 }) {
    act(() => device().props.onError?.({ error }));
  },
  pauseElsewhere(isPaused = true) {
    act(() => device().props.onPausedElsewhere?.(isPaused));
  },
  bandwidth(trackId: string) {
    act(() => device().props.onBandwidthUpdate?.({ trackId }));
  },
  pictureInPicture(isActive: boolean) {
    act(() => device().props.onPictureInPictureStatusChanged?.({ isActive }));
  },
  externalPlayback(isExternalPlaybackActive: boolean) {
    act(() => device().props.onExternalPlaybackChange?.({ isExternalPlaybackActive }));
  },
  /** A failure that playback survives. */
  playerError(event: PlayerErrorEvent) {
    act(() => emitPlayerError(event));
  },
};

export function Video({ onError, ...props }: VideoProps) {
  const { key, noteFailure } = useFreshKey(props.source);
  const fail: VideoProps['onError'] = (data) => {
    // Noted before the caller hears of it, so a source record that the caller sets in its answer
    // already comes after the failure.
    noteFailure();
    onError?.(data);
  };
  return <Film key={key} {...props} onError={fail} />;
}

function Film(props: VideoProps) {
  const held = useRef<Device>({ props, currentTime: 0 });
  // Renewed at each render, so a test reaches the callbacks of the latest render, while position
  // and loaded data stay in the same record.
  held.current.props = props;

  useLayoutEffect(() => {
    const own = held.current;
    mounted = own;
    return () => {
      // Where two elements overlap, the earlier one's leaving must not clear the record of the one
      // mounted after it.
      if (mounted === own) mounted = undefined;
    };
  }, []);

  useImperativeHandle(
    props.ref,
    () => ({
      seek(seconds) {
        const { current } = held;
        // After load() with its default 600 seconds, seek(700) ends at 600. Before it the length
        // is unknown, so the position is taken as given and onSeek isn't called.
        current.currentTime = Math.min(seconds, current.loaded?.duration ?? seconds);
        if (current.loaded) current.props.onSeek?.({ currentTime: current.currentTime });
      },
      setErrorTrackerCustomData(jsonText) {
        held.current.errorTrackerData = jsonText;
      },
    }),
    [],
  );

  return <View style={props.style} testID={props.testID} />;
}
