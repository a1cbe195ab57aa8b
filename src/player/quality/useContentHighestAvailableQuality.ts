/*
 * Settles which track is the widest one for this viewer, as soon as both the loaded tracks and the
 * stored data saver choice are known. The plan narrows the tracks first, then chooseTrack picks
 * among them.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { type AssetContent, ContentType } from '@/common/asset';
import { selectUserPlanQuality } from '@/core/user/selectors';
import type { VideoLoadData, VideoTrack } from '@/platform/video';
import { chooseTrack } from './chooseTrack';
import { filterTracksByUserPlan } from './filterTracksByUserPlan';
import { useDataSaver } from './useDataSaver';

interface AvailableQuality {
  /** Those that the plan allows. */
  availableTracks?: VideoTrack[];
  highestAvailableTrack?: VideoTrack;
}

/** Settled once for each player: a reload keeps the quality that was reduced, or chosen by the viewer. */
export function useContentHighestAvailableQuality(videoData?: VideoLoadData, content?: AssetContent) {
  const [quality, setQuality] = useState<AvailableQuality>({});
  const { dataSaver, isDataSaverRead } = useDataSaver();
  const qualities = useSelector(selectUserPlanQuality);
  const type = content?.type;

  useEffect(() => {
    // The first track found is held for good, so deciding before the data saver has been read
    // could fix one that is too wide.
    if (!videoData || !isDataSaverRead) return;
    const { videoTracks: tracks } = videoData;
    const isLive = type === ContentType.LIVE;
    const availableTracks = filterTracksByUserPlan({ qualities, videoData, isLive }) ?? [];
    const isTrailer = type === ContentType.TRAILER;
    const highestAvailableTrack = chooseTrack({ tracks, availableTracks, dataSaver, isTrailer });
    // A round that finds no track isn't held, so a later load can still settle it. Once one is
    // held, changes of plan or data saver leave it alone.
    setQuality((held) => (held.highestAvailableTrack ? held : { availableTracks, highestAvailableTrack }));
  }, [videoData, isDataSaverRead, dataSaver, qualities, type]);

  return quality;
}
