import { DEFAULT_WIDTH_FOR_TRAILERS, WIDTH_FOR_DATA_SAVER } from '@/common/constants';
import type { VideoTrack } from '@/platform/video';

interface Choice {
  /** All tracks of the film. */
  tracks: VideoTrack[];
  /** Those that the plan allows. */
  availableTracks: VideoTrack[];
  dataSaver: boolean;
  isTrailer: boolean;
}

/** Sorting keeps the order of equals, so the first listed of them is found. */
export function findWidestTrack(tracks: VideoTrack[], limit = Number.POSITIVE_INFINITY) {
  return tracks.filter(({ width }) => width <= limit).sort((a, b) => b.width - a.width)[0];
}

/** The best picture that the viewer gets. A film whose every track is too wide is still played, in its smallest. */
export function chooseTrack({ tracks, availableTracks, dataSaver, isTrailer }: Choice) {
  if (isTrailer && !dataSaver) {
    return availableTracks.find(({ width }) => width === DEFAULT_WIDTH_FOR_TRAILERS);
  }
  const limit = dataSaver ? WIDTH_FOR_DATA_SAVER : undefined;
  return findWidestTrack(availableTracks, limit) ?? [...tracks].sort((a, b) => a.width - b.width)[0];
}
