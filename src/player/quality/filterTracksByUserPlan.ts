import {
  MAX_SUPPORTED_WIDTH_FOR_MOBILE,
  MAX_WIDTH_FOR_4K,
  MAX_WIDTH_FOR_HD,
  MAX_WIDTH_FOR_SD,
  PLAN_HEIGHT_FOR_4K,
  PLAN_HEIGHT_FOR_HD,
} from '@/common/constants';
import type { VideoLoadData, VideoTrack } from '@/platform/video';

interface Viewing {
  /** Picture heights of the plan, as the backend lists them. */
  qualities?: readonly (number | string)[];
  videoData?: VideoLoadData;
  isLive: boolean;
}

export function filterTracksByUserPlan({
  qualities = [],
  videoData,
  isLive,
}: Viewing): VideoTrack[] | undefined {
  if (isLive && qualities.length === 0) return videoData?.videoTracks;
  const limit = Math.min(getWidthLimit(qualities.map(Number)), MAX_SUPPORTED_WIDTH_FOR_MOBILE);
  return videoData?.videoTracks.filter(({ width }) => width <= limit);
}

function getWidthLimit(heights: number[]) {
  if (heights.includes(PLAN_HEIGHT_FOR_4K)) return MAX_WIDTH_FOR_4K;
  return heights.includes(PLAN_HEIGHT_FOR_HD) ? MAX_WIDTH_FOR_HD : MAX_WIDTH_FOR_SD;
}
