import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoSource {
  uri: string;
  /** What a downloaded film is kept under: `localURL` on Android, `assetId` on iOS. */
  localURL?: string;
  assetId?: string;
}

export interface AudioTrack {
  index: number;
  title?: string;
  language?: string;
}

export interface TextTrack {
  index: number;
  /** Empty for the nameless track that some streams list. */
  title: string;
  language?: string;
}

export interface VideoTrack {
  trackId: string;
  width: number;
  /** Bit/s of picture and sound together, the sum that `maxBitRate` limits. */
  bitrate: number;
}

export interface VideoLoadData {
  /** Seconds, rarely a whole number; of a live stream the part that is there, or 0. */
  duration: number;
  naturalSize: { width: number; height: number };
  audioTracks: AudioTrack[];
  textTracks: TextTrack[];
  videoTracks: VideoTrack[];
}

/** The names differ by system; a browser fills all of them. */
export interface VideoErrorDetails {
  errorString?: string;
  errorException?: string;
  code?: number;
  localizedFailureReason?: string;
  localizedDescription?: string;
}

export interface VideoErrorData {
  error: VideoErrorDetails;
}

/** `errorString` of a stream that the device can't decode in this quality. */
export const QUALITY_NOT_SUPPORTED = 'ERR_QUALITY_NOT_SUPPORTED';

export interface VideoProgressData {
  currentTime: number;
  playableDuration: number;
}

export interface SelectedAudioTrack {
  type: 'index';
  value: number;
}

/** By their place in the list, because some have no title. */
export type SelectedTextTrack = { type: 'disabled' } | { type: 'index'; value: number };

export interface VideoBuffer {
  minBufferMs: number;
  maxBufferMs: number;
  bufferForPlaybackMs: number;
  bufferForPlaybackAfterRebufferMs: number;
}

export interface VideoHandle {
  seek(seconds: number): void;
  /** Only some builds attach data to error reports of their own. */
  setErrorTrackerCustomData?(jsonText: string): void;
}

export interface VideoProps {
  ref?: Ref<VideoHandle>;
  /** Loaded again when the address changes, or when a new record arrives after an error. */
  source: VideoSource;
  paused?: boolean;
  muted?: boolean;
  repeat?: boolean;
  /** Seconds; where a new element begins, so that nothing before is loaded. */
  startAt?: number;
  /** Bit/s; 0 is no limit. */
  maxBitRate?: number;
  /** Pixels; holds until the tracks are known, from which `maxBitRate` is chosen. */
  maxWidth?: number;
  selectedAudioTrack?: SelectedAudioTrack;
  selectedTextTrack?: SelectedTextTrack;
  resizeMode?: 'cover' | 'contain' | 'stretch';
  buffer?: VideoBuffer;
  playWhenInactive?: boolean;
  playInBackground?: boolean;
  /** Phones go on in a small window when the app is left. */
  enterPictureInPictureOnLeave?: boolean;
  /** Without sound on an iPhone on silent. */
  obeysSilentSwitch?: boolean;
  /** The viewer's music goes on. */
  mixesWithOthers?: boolean;
  /** A browser refuses sound before the first click: wait for it, or play without sound until then. */
  whenSoundRefused?: 'wait' | 'mute';
  /** Points below the subtitles that something else needs. */
  subtitlesBottom?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;

  onLoad?(data: VideoLoadData): void;
  onReadyForDisplay?(): void;
  onEnd?(): void;
  onBuffer?(data: { isBuffering: boolean }): void;
  onError?(data: VideoErrorData): void;
  /** By unplugged headphones, another app's sound or a small window's own button: `paused` should follow. */
  onPausedElsewhere?(isPaused: boolean): void;
  onExternalPlaybackChange?(data: { isExternalPlaybackActive: boolean }): void;
  onProgress?(data: VideoProgressData): void;
  onSeek?(data: { currentTime: number }): void;
  onPictureInPictureStatusChanged?(data: { isActive: boolean }): void;
  onBandwidthUpdate?(data: { trackId?: string }): void;
  /**
   * With "wait": true when the start was refused, so that the controls can show a paused film; false when the
   * first click anywhere has started it.
   */
  onWaitForClick?(data: { isWaiting: boolean }): void;
}

export const PLAYER_ERROR_EVENT = 'player_error_emitter';

/** A failure that playback survived. */
export interface PlayerErrorEvent {
  error: string;
  error_type?: string;
  error_place?: string;
  tags?: Record<string, unknown>;
  /** A list on Android, one record on iOS. */
  static_info?: Record<string, unknown> | Record<string, unknown>[];
  order_info?: unknown;
}

export interface PlayerErrorEmitter {
  addListener(
    event: typeof PLAYER_ERROR_EVENT,
    listener: (error: PlayerErrorEvent) => void,
  ): { remove(): void };
}
