/*
 * Plays a film in a browser through a BrowserPlayback that lives in a div inside a View. Film
 * opens one when it mounts and closes it when it unmounts, and Video's key decides when a new Film
 * begins. Settings that may change during playback each have an effect that passes them on; the
 * playback can read the current props through the function it was given.
 */
import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { BrowserPlayback } from './BrowserPlayback';
import type { VideoProps } from './types';
import { useFreshKey } from './useFreshKey';

export { preloadVideoEngine, warmUpVideoEngine } from './engine';
export { createPlayerErrorEmitter } from './playerErrors';
export * from './types';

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

function Film(props: VideoProps) {
  const {
    ref,
    paused,
    muted,
    repeat,
    resizeMode,
    maxBitRate,
    maxWidth,
    selectedAudioTrack,
    selectedTextTrack,
    subtitlesBottom,
  } = props;
  const box = useRef<HTMLDivElement>(null);
  const playback = useRef<BrowserPlayback>(null);
  const latest = useRef(props);
  latest.current = props;

  // Must stay the first effect: React runs them in order, so on mount those below already find the
  // playback and give it their starting values.
  useEffect(() => {
    if (!box.current) return;
    const opened = new BrowserPlayback(box.current, () => latest.current);
    playback.current = opened;
    return () => opened.close();
  }, []);
  useEffect(() => playback.current?.setMuted(muted ?? false), [muted]);
  useEffect(() => playback.current?.setRepeat(repeat ?? false), [repeat]);
  useEffect(() => playback.current?.setResizeMode(resizeMode), [resizeMode]);
  useEffect(() => playback.current?.limitPicture(maxBitRate, maxWidth), [maxBitRate, maxWidth]);
  useEffect(() => playback.current?.setAudioTrack(selectedAudioTrack), [selectedAudioTrack]);
  useEffect(() => playback.current?.setTextTrack(selectedTextTrack), [selectedTextTrack]);
  useEffect(() => playback.current?.setSubtitlesBottom(subtitlesBottom), [subtitlesBottom]);
  // Comes last, so that sound, limits and tracks are set before the playback is told to run or
  // pause.
  useEffect(() => playback.current?.setPaused(paused ?? false), [paused]);

  useImperativeHandle(
    ref,
    () => ({
      // The handle is there before the effects have run; a seek that early finds no playback and
      // is dropped.
      seek: (seconds) => playback.current?.seek(seconds),
    }),
    [],
  );

  return (
    <View style={props.style} testID={props.testID}>
      <div ref={box} style={{ position: 'absolute', inset: 0, overflow: 'hidden' }} />
    </View>
  );
}
