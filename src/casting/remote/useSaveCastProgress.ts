import { useEffect, useRef } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { selectStartedBy, selectWhoWatches } from '@/casting/castingReducer';
import { updateWatchingProgress } from '@/catalogue/continueWatching/actions';
import { selectAssetWatchingProgress, selectOwner } from '@/catalogue/continueWatching/selectors';
import { type Asset, ContentType, ContinueWatchingEvent } from '@/common/asset';
import { TIME_BREAK_TILL_VIDEO_END } from '@/common/constants';
import { cast } from '@/platform/cast';
import { hasSought } from './commands';
import { getPlayingItem } from './mediaStatus';
import type { ChromecastAsset } from './useChromecastAsset';

/** About a minute, because the television tells its position once a second. */
const POSITIONS_PER_SAVE = 60;
/** About five minutes. */
const POSITIONS_WATCHED_ANEW = 300;

type Store = Parameters<typeof selectOwner>[0];

/**
 * Keeps the viewer's place in what the television plays: once a minute, when it plays something else or ends, and when
 * somebody else watches here.
 */
export function useSaveCastProgress(title: ChromecastAsset) {
  const { chromecastActiveAsset: asset, chromecastActiveContent: content } = title;
  const frames = title.chromecastActivePlayback?.frames;
  const { getState } = useStore<Store>();
  const startedBy = useSelector(selectStartedBy);
  const whoWatches = useSelector(selectWhoWatches);
  const dispatch = useDispatch();
  const before = useRef<Asset>(undefined);

  useEffect(() => {
    const { duration } = asset ?? {};
    // The television may go on while somebody else uses this device.
    if (whoWatches !== startedBy || !asset || !duration || content?.type !== ContentType.MAIN) return;
    const owner = selectOwner(getState());
    let currentSecond = 0;
    // A television may rest for hours before this ends, while the viewer goes on elsewhere.
    let createdAt = 0;
    let count = 0;
    // What is chosen while casting begins anew: the place where it was left stays until the television is there, or the
    // viewer has watched on from the beginning for a while.
    let isBehind = true;
    const isNextInShow =
      !!asset.rootId && before.current?.rootId === asset.rootId && before.current.id !== asset.id;
    before.current = asset;

    const save = (event: ContinueWatchingEvent) => {
      const finished = currentSecond >= duration - TIME_BREAK_TILL_VIDEO_END;
      const { id: assetUuid, parentId, rootId } = asset;
      const continueWatchingItem = { assetUuid, parentId, rootId, currentSecond, finished, event, createdAt };
      dispatch(updateWatchingProgress.request({ continueWatchingItem, frames, owner }));
    };

    const unsubscribe = cast.streamPosition.subscribe(() => {
      const position = cast.streamPosition.current();
      const playing = getPlayingItem();
      if (!position || (playing && playing.assetId !== asset.id)) return;
      // An episode at second 0 would count as not begun.
      currentSecond = Math.max(1, position);
      createdAt = Date.now();
      const left = selectAssetWatchingProgress(asset)(getState());
      count += 1;
      // Else the show would be offered with the episode before for a minute. Where this one was left is kept.
      if (count === 1 && isNextInShow) save(ContinueWatchingEvent.NEXT_INITIALIZED);
      const isAnew = count >= POSITIONS_WATCHED_ANEW || hasSought();
      isBehind &&= !!left && !left.finished && position < left.currentSecond && !isAnew;
      if (count % POSITIONS_PER_SAVE === 0 && !isBehind) save(ContinueWatchingEvent.PROGRESSED);
    });
    return () => {
      unsubscribe();
      if (!isBehind) save(ContinueWatchingEvent.CLOSED);
    };
  }, [asset, content, frames, startedBy, whoWatches, getState, dispatch]);
}
