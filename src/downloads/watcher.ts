/*
 * Carries downloads through their life: reading the device's list, starting, following progress,
 * retrying, stopping and removing. The sagas work together through actions and the store: a start
 * puts its item in the list and then requests an update, which makes follow poll the device until
 * the film is complete or has left the list. Then followNext hands over to the waiting item with
 * the smallest queue number. An item must therefore be in the store before its update is
 * requested.
 */
import { all, delay, fork, spawn, take } from 'redux-saga/effects';
import { setAppOnline } from '@/core/settings/actions';
import { selectIsOnline } from '@/core/settings/selectors';
import { removeRequestAction } from '@/core/store/appActions';
import { call, put, select } from '@/core/store/effects';
import { every, latestPer, leading, leadingPer, watch } from '@/core/store/watch';
import { DOWNLOAD_NOT_EXISTS, videoDownloadModule } from '@/platform/downloads';
import {
  clearDownloadingAssets,
  clearDownloadingAssetsId,
  type DownloadAssetData,
  fetchDownloadedAssetsList,
  removeDownloadAsset,
  retryDownloadAsset,
  startDownloadAsset,
  stopDownloadingAsset,
  updateDownloadAsset,
} from './actions';
import { readDownload } from './queue/downloadRecords';
import { showDownloadFailure } from './queue/showDownloadFailure';
import { restartDownload, startDownload } from './queue/startDownload';
import {
  selectDownloadAsset,
  selectDownloadedAssets,
  selectDownloadingAssets,
  selectLastQueueIndex,
  selectNextAssetInQueue,
} from './selectors';

/** Milliseconds between two looks at a download, and from the end of one to the next. */
const INTERVAL = 1000;

// Downloads belong to the account: they outlive a change of its profile.
const viewer = 'account';

type Held = Parameters<typeof selectDownloadAsset>[0];

const watchList = watch(fetchDownloadedAssetsList, {
  take: leading,
  id: 'fetchDownloadedAssetsList',
  viewer,
  report: 'saga/fetchDownloadedAssetsListSaga',
  *run(userId) {
    // Taken before the device is asked, to tell films that were known earlier from those that end
    // during the reading.
    const before = (yield* select(selectDownloadedAssets)) ?? [];
    const entries = yield* call(videoDownloadModule.getDownloadedList, userId);
    const unfinished = yield* call(videoDownloadModule.getDownloadingList);
    // An entry that can't be read becomes an empty array, which flatMap drops.
    const finished = entries.flatMap((entry) => readDownload(entry) ?? []);
    yield* put(fetchDownloadedAssetsList.success(finished));
    // The system or another tab may have deleted some. Those that have ended during the reading are missing too.
    for (const item of (yield* select(selectDownloadedAssets)) ?? []) {
      const isHere = finished.some(({ id }) => id === item.id);
      // includes compares by reference, so only an object that was already there before the
      // reading can go. It puts the success directly, because the request would ask the device to
      // delete a file that it no longer lists.
      if (!isHere && before.includes(item)) yield* put(removeDownloadAsset.success(item.id));
    }
    // One after the other, so that each takes its number after the former: with 2 as the last, two
    // items get 3 and 4.
    for (const item of unfinished.flatMap((entry) => readDownload(entry) ?? [])) yield* takeUp(item);
  },
});

/** What was begun before the app was closed, or before another viewer signed in. */
function* takeUp(record: DownloadAssetData): Generator {
  // An item already in the list keeps its progress and its place in the queue.
  if (yield* select(selectDownloadAsset, record.id)) return;
  const queue = (yield* select(selectLastQueueIndex)) + 1;
  // readDownload marks what it reads as finished, so these fields must be overwritten.
  const item = { ...record, downloaded: false, processing: true, progress: 0, queue };
  yield* put(startDownloadAsset.success(item));
  yield* put(updateDownloadAsset.request(item));
}

const watchStarts = watch(startDownloadAsset, {
  take: leading,
  id: ({ asset }) => asset.id,
  viewer,
  report: 'saga/startDownload',
  *run(wanted) {
    try {
      const item = yield* startDownload(wanted);
      // Nothing comes back when the viewer stopped the start, and then there is nothing to list or
      // follow.
      if (!item) return;
      yield* put(startDownloadAsset.success(item));
      yield* put(updateDownloadAsset.request(item));
    } catch (error) {
      showDownloadFailure(wanted.asset.name, error);
      throw error;
    }
  },
});

const watchProgress = watch(updateDownloadAsset, {
  take: latestPer(({ id }) => id),
  id: ({ id }) => id,
  viewer,
  report: 'saga/updateDownloadAsset',
  *run(item) {
    try {
      yield* follow(item);
    } catch (error) {
      showDownloadFailure(item.assetName, error);
      // Hands over the whole item, which watchRemovals accepts even if the list has lost it by
      // now.
      yield* put(removeDownloadAsset.request(item));
      throw error;
    }
  },
});

function* follow({ id, url }: DownloadAssetData) {
  // The list is read again at each round, so a removal ends the polling without a signal of its
  // own.
  while (yield* select(selectDownloadAsset, id)) {
    const progress = yield* call(getProgress, url, id);
    if (progress !== undefined && progress >= 100) {
      const done = { progress: 100, processing: false, downloaded: true, queue: 0 };
      yield* put(updateDownloadAsset.success({ assetId: id, ...done }));
      // Spawned, so that this run ends at once instead of staying open for the second of waiting.
      yield spawn(followNext, INTERVAL);
      return;
    }
    // The wait comes before the check for undefined; otherwise an unknown download would be polled
    // without a pause.
    yield delay(INTERVAL);
    if (progress === undefined) continue;
    // Progress 0 still shows as waiting. A value of 0.4 is rounded up to 1 by getProgress and ends
    // that state.
    yield* put(updateDownloadAsset.success({ assetId: id, progress, processing: progress <= 0 }));
  }
  // Reached only when the item has left the list, so the next one is taken up without delay.
  yield* followNext(0);
}

/** Nothing while the device doesn't know the download: it may be about to begin, or to leave the list. */
async function getProgress(url: string, assetId: string) {
  try {
    return Math.ceil(await videoDownloadModule.getDownloadProgress(url, assetId));
  } catch (error) {
    if ((error as Error).message === DOWNLOAD_NOT_EXISTS) return undefined;
    throw error;
  }
}

function* followNext(wait: number) {
  if (wait) yield delay(wait);
  const next = yield* select(selectNextAssetInQueue);
  if (next) yield* put(updateDownloadAsset.request(next));
}

const watchRetries = watch(retryDownloadAsset, {
  accepts: ({ assetId }, state: Held) => !!selectDownloadAsset(state, assetId),
  take: leadingPer(({ assetId }) => assetId),
  id: ({ assetId }) => assetId,
  viewer,
  report: 'saga/retryDownload',
  *run({ assetId }) {
    // The state is read again after each setAppOnline; the action alone doesn't end the wait.
    while (!(yield* select(selectIsOnline))) yield take(setAppOnline.type);
    // Read after the wait, since the item may have been removed meanwhile.
    const held = yield* select(selectDownloadAsset, assetId);
    if (!held) return;
    try {
      const item = yield* restartDownload(held);
      if (item) yield* put(updateDownloadAsset.request(item));
    } catch (error) {
      showDownloadFailure(held.assetName, error);
      yield* put(removeDownloadAsset.request(assetId));
      throw error;
    }
  },
});

/**
 * A film not yet in the list is refused here, but untilStopped hears the same request and ends its
 * start.
 */
const watchStops = watch(stopDownloadingAsset, {
  // The film may have arrived while the viewer was asked.
  accepts: (assetId, state: Held) => selectDownloadAsset(state, assetId)?.downloaded === false,
  take: every,
  id: (assetId) => assetId,
  viewer,
  report: 'saga/stopDownloadingAssetSaga',
  *run(assetId) {
    const item = yield* select(selectDownloadAsset, assetId);
    if (!item) return;
    // The device comes first: if it fails, no success is put.
    yield* call(videoDownloadModule.forceStopDownloading, item.url);
    yield* put(stopDownloadingAsset.success(item.id));
  },
});

const idOf = (removed: string | DownloadAssetData) => (typeof removed === 'string' ? removed : removed.id);

const watchRemovals = watch(removeDownloadAsset, {
  // An id must be in the list, whereas a whole record is enough by itself.
  accepts: (removed, state: Held) => typeof removed !== 'string' || !!selectDownloadAsset(state, removed),
  take: every,
  id: idOf,
  viewer,
  report: 'saga/removeDownloadAsset',
  *run(removed) {
    const item = typeof removed === 'string' ? yield* select(selectDownloadAsset, removed) : removed;
    if (!item) return;
    // These ids must equal those that watchStarts and watchProgress give their requests, or the
    // old entries would stay.
    for (const { type } of [startDownloadAsset.request, updateDownloadAsset.request]) {
      yield* put(removeRequestAction({ type, id: item.id }));
    }
    // The device takes it out of its list at once and finishes the rest by itself.
    videoDownloadModule.deleteFile(item.url).catch(() => {});
    // Also ends a start still under way, because untilStopped waits for this action with the
    // film's id.
    yield* put(removeDownloadAsset.success(item.id));
  },
});

const watchClearing = watch(clearDownloadingAssets, {
  take: leading,
  id: clearDownloadingAssetsId,
  viewer,
  report: 'saga/clearDownloadingAssetsSaga',
  *run() {
    const items = yield* select(selectDownloadingAssets);
    // Calls the removal itself rather than putting requests, so that this run lasts until all of
    // them are through.
    yield all(items.map((item) => call(watchRemovals.serve, removeDownloadAsset.request(item))));
  },
});

export function* downloadsSaga() {
  const watchers = [
    watchList,
    watchStarts,
    watchProgress,
    watchRetries,
    watchStops,
    watchRemovals,
    watchClearing,
  ];
  // fork doesn't block, so the loop reaches the last watcher while the first is already listening.
  for (const watcher of watchers) yield fork(watcher);
}
