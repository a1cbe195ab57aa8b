import type { OnLoadData, OnVideoErrorData } from 'react-native-video';
import { os } from '@/platform/os';
import {
  QUALITY_NOT_SUPPORTED,
  type SelectedTextTrack,
  type VideoErrorData,
  type VideoLoadData,
} from './types';

type PhoneTextTrack = OnLoadData['textTracks'][number];

const QUALITY_ERROR = /DECODING_FORMAT_(EXCEEDS_CAPABILITIES|UNSUPPORTED)/;

export function toLoadData(data: OnLoadData): VideoLoadData {
  return {
    duration: data.duration,
    naturalSize: data.naturalSize,
    audioTracks: data.audioTracks,
    textTracks: data.textTracks.map((track) => ({
      index: track.index,
      title: titleOf(track) || track.language || '',
      language: track.language,
    })),
    // An iPhone doesn't tell.
    videoTracks: (data.videoTracks ?? []).map(({ trackId = '', width = 0, bitrate = 0 }) => ({
      trackId,
      width,
      bitrate,
    })),
  };
}

/** Android's player makes up a title for subtitles that have none, and doesn't find them by it. */
const titleOf = ({ title = '', index }: PhoneTextTrack) => (title === `Track ${index + 1}` ? '' : title);

/** How the system's player finds the subtitles: an iPhone's by their place, Android's by what they are called. */
export function findTextTrack(
  selected: SelectedTextTrack | undefined,
  tracks: readonly PhoneTextTrack[] = [],
) {
  if (selected?.type !== 'index') return { by: 'DISABLED' } as const;
  const { value } = selected;
  const track = tracks[value];
  if (os() === 'ios' || !track) return { by: 'INDEX', value } as const;
  const title = titleOf(track);
  return title
    ? ({ by: 'TITLE', value: title } as const)
    : ({ by: 'LANGUAGE', value: track.language } as const);
}

/** A live stream that was paused for too long: Android's player goes on at its newest second. */
export const isMendedByItself = ({ error }: OnVideoErrorData) =>
  !!error.errorString?.includes('BEHIND_LIVE_WINDOW');

export function toErrorData({ error }: OnVideoErrorData): VideoErrorData {
  const isQualityRefused = QUALITY_ERROR.test(error.errorString ?? '');
  return { error: isQualityRefused ? { ...error, errorString: QUALITY_NOT_SUPPORTED } : error };
}
