/*
 * Builds the tracking event for a failure, be it of the video element or one that playback
 * survived; the playback service derives code and message from the report.
 */
import { TrackEvent } from '@/common/analytics';
import type { PlayerErrorEvent, VideoErrorData } from '@/platform/video';
import { playbackService } from '@/platform/video/playbackService';

export function videoFailEvent(report: VideoErrorData | PlayerErrorEvent) {
  const { prepareErrorTrackingCode, prepareErrorTrackingMessage } = playbackService();
  return {
    event: TrackEvent.VIDEO_FAIL,
    data: {
      error_code: prepareErrorTrackingCode(report),
      error_message: prepareErrorTrackingMessage(report),
    },
  };
}
