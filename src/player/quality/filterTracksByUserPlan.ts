import {
  MAX_SUPPORTED_WIDTH_FOR_MOBILE,
  MAX_WIDTH_FOR_4K,
  MAX_WIDTH_FOR_HD,
  MAX_WIDTH_FOR_SD,
  PLAN_HEIGHT_FOR_4K,
  PLAN_HEIGHT_FOR_HD,
} from '@/common/constants';
import type { VideoLoadData } from '@/platform/video';

interface Plan {
  /** Picture heights, as the backend lists them. */
  qualities?: readonly (number | string)[];
  isLive: boolean;
}

/** The widest picture of the plan; a live stream without a plan has no limit. */
export function getPlanWidth({ qualities = [], isLive }: Plan): number | undefined {
  if (isLive && qualities.length === 0) return undefined;
  const heights = qualities.map(Number);
  if (heights.includes(PLAN_HEIGHT_FOR_4K)) return Math.min(MAX_WIDTH_FOR_4K, MAX_SUPPORTED_WIDTH_FOR_MOBILE);
  return heights.includes(PLAN_HEIGHT_FOR_HD) ? MAX_WIDTH_FOR_HD : MAX_WIDTH_FOR_SD;
}

export function filterTracksByUserPlan({ videoData, ...plan }: Plan & { videoData?: VideoLoadData }) {
  const limit = getPlanWidth(plan) ?? Number.POSITIVE_INFINITY;
  return videoData?.videoTracks.filter(({ width }) => width <= limit);
}
