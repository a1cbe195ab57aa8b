import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { selectStartedBy, selectWhoWatches } from '@/casting/castingReducer';
import { ContentType, ContinueWatchingEvent } from '@/common/asset';
import { TIME_BREAK_TILL_VIDEO_END } from '@/common/constants';
import { cast } from '@/platform/cast';
import { useUpdateWatchingProgress } from '@/player/progress/useUpdateWatchingProgress';
import { getPlayingItem } from './mediaStatus';
import type { ChromecastAsset } from './useChromecastAsset';

/** About a minute, because the television tells its position once a second. */
const POSITIONS_PER_SAVE = 60;

/** Keeps the viewer's place in what the television plays: once a minute, and when it plays something else or ends. */
export function useSaveCastProgress(title: ChromecastAsset) {
  const { chromecastActiveAsset: asset, chromecastActiveContent: content } = title;
  const frames = title.chromecastActivePlayback?.frames;
  const { getState } = useStore<Parameters<typeof selectWhoWatches>[0]>();
  const startedBy = useSelector(selectStartedBy);
  const updateProgress = useUpdateWatchingProgress();

  useEffect(() => {
    const { duration } = asset ?? {};
    if (!asset || !duration || content?.type !== ContentType.MAIN) return;
    let currentSecond = 0;
    let count = 0;

    function save(event: ContinueWatchingEvent) {
      // It may go on while somebody else uses this device.
      if (!asset || !duration || !currentSecond || selectWhoWatches(getState()) !== startedBy) return;
      const finished = currentSecond >= duration - TIME_BREAK_TILL_VIDEO_END;
      const { id: assetUuid, parentId, rootId } = asset;
      const continueWatchingItem = { assetUuid, parentId, rootId, currentSecond, finished, event };
      updateProgress({ continueWatchingItem, frames });
    }

    const unsubscribe = cast.streamPosition.subscribe(() => {
      const position = cast.streamPosition.current();
      const playing = getPlayingItem();
      if (!position || (playing && playing.assetId !== asset.id)) return;
      currentSecond = position;
      count += 1;
      if (count % POSITIONS_PER_SAVE === 0) save(ContinueWatchingEvent.PROGRESSED);
    });
    return () => {
      unsubscribe();
      save(ContinueWatchingEvent.CLOSED);
    };
  }, [asset, content, frames, startedBy, getState, updateProgress]);
}
