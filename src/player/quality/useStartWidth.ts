import { useSelector } from 'react-redux';
import { ContentType } from '@/common/asset';
import { WIDTH_FOR_DATA_SAVER } from '@/common/constants';
import { selectUserPlanQuality } from '@/core/user/selectors';
import { useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { getPlanWidth } from './filterTracksByUserPlan';
import { useDataSaver } from './useDataSaver';

/** How wide the picture may be before its tracks are known, so that none is loaded in vain. */
export function useStartWidth(): number | undefined {
  const { dataSaver } = useDataSaver();
  const qualities = useSelector(selectUserPlanQuality);
  const type = useVideoPlayerState(({ content }) => content?.type);

  if (dataSaver) return WIDTH_FOR_DATA_SAVER;
  return type === ContentType.TRAILER
    ? undefined
    : getPlanWidth({ qualities, isLive: type === ContentType.LIVE });
}
