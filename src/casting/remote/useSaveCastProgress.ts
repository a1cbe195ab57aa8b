import { useEffect, useRef } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { selectStartedBy, selectWhoWatches } from '@/casting/castingReducer';
import { updateWatchingProgress } from '@/catalogue/continueWatching/actions';
import { nameOf } from '@/catalogue/continueWatching/places';
import { selectAssetWatchingProgress, selectOwner } from '@/catalogue/continueWatching/selectors';
import { type Asset, ContentType, ContinueWatchingEvent } from '@/common/asset';
import { TIME_BREAK_TILL_VIDEO_END } from '@/common/constants';
import { cast } from '@/platform/cast';
import { withNextEpisode } from '@/player/progress/progressUpdates';
import { shouldSaveNextEpisode } from '@/player/progress/shouldSaveNextEpisode';
import { hasSought } from './commands';
import { getPlayingItem } from './mediaStatus';
import type { ChromecastAsset } from './useChromecastAsset';

/** About a minute, because the television tells its position once a second. */
const POSITIONS_PER_SAVE = 60;
/** About five minutes. */
const POSITIONS_WATCHED_ANEW = 300;

type Store = Parameters<typeof selectOwner>[0];

interface Report {
  second: number;
  /** Milliseconds since the epoch. */
  heardAt: number;
  /** When the television was last known to play. */
  playedAt: number;
}

/**
 * Only what comes at the pace of a film is from now. To a device that wakes the television may tell where it has stood
 * for hours, after a guess how far it would have come, and all that waited comes at once.
 */
function hear(second: number, before: Report): Report {
  const heardAt = Date.now();
  const passed = heardAt - before.heardAt;
  const moved = (second - before.second) * 1000;
  const isPlaying = passed > 100 && passed < 5000 && Math.abs(moved - passed) < 1000;
  return { second, heardAt, playedAt: isPlaying ? heardAt : before.playedAt };
}

/**
 * Keeps the viewer's place in what the television plays: once a minute, when it plays something else or ends, and when
 * somebody else watches here.
 */
export function useSaveCastProgress(title: ChromecastAsset, nextEpisode: Asset | undefined) {
  const { chromecastActiveAsset: asset, chromecastActiveContent: content } = title;
  const frames = title.chromecastActivePlayback?.frames;
  const { getState } = useStore<Store>();
  const startedBy = useSelector(selectStartedBy);
  const whoWatches = useSelector(selectWhoWatches);
  const dispatch = useDispatch();
  const last = useRef<Report>({ second: 0, heardAt: 0, playedAt: Date.now() });
  /** A place that comes after a silence is older than the arrival of these. */
  const saved = useRef<string[]>(undefined);
  /** The episode with which its show is offered. */
  const offered = useRef<Asset>(undefined);
  // It is saved when the television has gone on, and its own successor is being asked for.
  const next = useRef<{ after?: string; episode?: Asset }>({});
  if (nextEpisode) next.current = { after: asset?.id, episode: nextEpisode };

  useEffect(() => {
    const { duration } = asset ?? {};
    // The television may go on while somebody else uses this device.
    if (whoWatches !== startedBy || !asset || !duration || content?.type !== ContentType.MAIN) return;
    const owner = selectOwner(getState());
    let currentSecond = 0;
    let count = 0;
    // What is chosen while casting begins anew: the place where it was left stays until the television is there, or the
    // viewer has watched on from the beginning for a while.
    let isBehind = true;
    let isNextInShow =
      !!asset.rootId && offered.current?.rootId === asset.rootId && offered.current.id !== asset.id;
    offered.current = asset;

    const save = (event: ContinueWatchingEvent) => {
      const finished =
        currentSecond >= duration - TIME_BREAK_TILL_VIDEO_END ||
        shouldSaveNextEpisode({ frames: content.frames, currentTime: currentSecond });
      const { id: assetUuid, parentId, rootId } = asset;
      // A television may rest for hours before this ends, while the viewer goes on elsewhere.
      const createdAt = last.current.playedAt;
      const item = { assetUuid, parentId, rootId, currentSecond, finished, event, createdAt };
      const episode = next.current.after === asset.id ? next.current.episode : undefined;
      const updates = withNextEpisode(item, frames, episode);
      for (const update of updates) {
        dispatch(updateWatchingProgress.request({ ...update, owner, saved: saved.current }));
      }
      saved.current = updates.map(({ continueWatchingItem }) => nameOf(continueWatchingItem));
      if (finished && episode) offered.current = episode;
    };

    const unsubscribe = cast.streamPosition.subscribe(() => {
      const position = cast.streamPosition.current();
      const playing = getPlayingItem();
      if (!position || (playing && playing.assetId !== asset.id)) return;
      // An episode at second 0 would count as not begun.
      currentSecond = Math.max(1, Math.floor(position));
      last.current = hear(position, last.current);
      const left = selectAssetWatchingProgress(asset)(getState());
      count += 1;
      // Else the show would be offered with the episode before for a minute. Where this one was left is kept.
      if (isNextInShow && last.current.playedAt === last.current.heardAt) {
        isNextInShow = false;
        save(ContinueWatchingEvent.NEXT_INITIALIZED);
      }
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
