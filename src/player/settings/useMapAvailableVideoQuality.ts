/*
 * Sorts the widths of the available video tracks into named qualities for the settings to offer.
 * Widths above the best allowed track are dropped first, then the rest are grouped, and empty
 * groups are left out.
 */
import { useMemo } from 'react';
import { MAX_SUPPORTED_WIDTH_FOR_MOBILE, MAX_WIDTH_FOR_HD } from '@/common/constants';
import type { VideoTrack } from '@/platform/video';

export const VideoQuality = { UHD: '4K', HD: 'HD', SD: 'SD' } as const;
export type VideoQuality = (typeof VideoQuality)[keyof typeof VideoQuality];

/** Widths in pixels; only groups that hold any, the best one first. */
export type QualityGroups = Readonly<Partial<Record<VideoQuality, readonly number[]>>>;

/**
 * The borders are inclusive: a width equal to a limit belongs to the lower quality.
 */
function getQuality(width: number) {
  if (width > MAX_SUPPORTED_WIDTH_FOR_MOBILE) return VideoQuality.UHD;
  return width > MAX_WIDTH_FOR_HD ? VideoQuality.HD : VideoQuality.SD;
}

export function useMapAvailableVideoQuality(
  availableTracks: readonly VideoTrack[] = [],
  highestAvailableTrack?: VideoTrack,
): QualityGroups {
  return useMemo(() => {
    // Without a best track nothing is held back.
    const limit = highestAvailableTrack?.width ?? Number.POSITIVE_INFINITY;
    const widths = [...new Set(availableTracks.map(({ width }) => width))].filter((width) => width <= limit);
    // The order of VideoQuality's members becomes the order of the groups, which callers rely on
    // to find the best one first.
    const groups = Object.values(VideoQuality).map(
      (quality) => [quality, widths.filter((width) => getQuality(width) === quality)] as const,
    );
    return Object.freeze(Object.fromEntries(groups.filter(([, members]) => members.length > 0)));
  }, [availableTracks, highestAvailableTrack]);
}
