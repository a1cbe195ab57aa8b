import type { OnLoadData, OnVideoErrorData } from 'react-native-video';
import { QUALITY_NOT_SUPPORTED, type VideoErrorData, type VideoLoadData } from './types';

const QUALITY_ERROR = /DECODING_FORMAT_(EXCEEDS_CAPABILITIES|UNSUPPORTED)/;

export function toLoadData(data: OnLoadData): VideoLoadData {
  return {
    duration: data.duration,
    naturalSize: data.naturalSize,
    audioTracks: data.audioTracks,
    // Subtitles are chosen by title on both systems.
    textTracks: data.textTracks.map(({ title = '', language }) => ({ id: title, title, language })),
    // An iPhone doesn't tell.
    videoTracks: (data.videoTracks ?? []).map(({ trackId = '', width = 0, bitrate = 0 }) => ({
      trackId,
      width,
      bitrate,
    })),
  };
}

export function toErrorData({ error }: OnVideoErrorData): VideoErrorData {
  const isQualityRefused = QUALITY_ERROR.test(error.errorString ?? '');
  return { error: isQualityRefused ? { ...error, errorString: QUALITY_NOT_SUPPORTED } : error };
}
