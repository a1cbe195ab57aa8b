import type { Action, UnknownAction } from 'redux';
import { delay, fork, race, take, takeEvery } from 'redux-saga/effects';
import { selectAssets } from '@/catalogue/assets/selectors';
import { updateContinueWatchingCollection } from '@/catalogue/collections/actions';
import type { Asset } from '@/common/asset';
import { DataType } from '@/common/asset';
import { pauseAfter } from '@/common/pauseAfter';
import { isRefusedForGood } from '@/core/api/isRefusedForGood';
import { captureError, Severity } from '@/core/errors/captureError';
import { call, put, select } from '@/core/store/effects';
import { inOrder, leading, watch } from '@/core/store/watch';
import { viewerChanged } from '@/core/user/actions';
import {
  fetchContinueWatching,
  fetchContinueWatchingItem,
  type ProgressUpdate,
  progressArrived,
  updateWatchingProgress,
} from './actions';
import { type ContinueWatchingItem, shouldAddContinueWatchingItemToState } from './records';
import { getAssetWatchingProgress, getContinueWatching, sendWatchingProgress } from './service';

/** How long a progress update that doesn't arrive may hold up the next one of its film or show. */
const UPDATE_PATIENCE = 10_000;

export const watchContinueWatching = watch(fetchContinueWatching, {
  take: leading,
  id: DataType.CONTINUE_WATCHING,
  report: 'saga/fetchContinueWatchingSaga',
  *run() {
    const items = yield* call(getContinueWatching);
    yield* put(fetchContinueWatching.success(items.filter(shouldAddContinueWatchingItemToState)));
  },
});

const watchItem = watch(fetchContinueWatchingItem, {
  take: leading,
  id: (assetId) => assetId,
  report: 'saga/fetchContinueWatchingItemSaga',
  *run(assetId) {
    const item = yield* call(getAssetWatchingProgress, assetId);
    if (shouldAddContinueWatchingItemToState(item)) yield* put(fetchContinueWatchingItem.success(item));
  },
});

const reportUpdate = ({ source = 'saga/updateWatchingProgress', ...payload }: ProgressUpdate) => ({
  source,
  extra: { payload },
});

const watchUpdates = watch(updateWatchingProgress, {
  take: inOrder(({ continueWatchingItem: { rootId, assetUuid } }) => rootId ?? assetUuid, UPDATE_PATIENCE),
  id: ({ continueWatchingItem }) => continueWatchingItem.assetUuid,
  report: reportUpdate,
  *run(update) {
    const asset = yield* select(selectWatchedAsset, update.continueWatchingItem);
    const item = yield* saveAtLast(update);
    if (!item) return;
    yield* put(updateWatchingProgress.success(item));
    yield* put(progressArrived(update.continueWatchingItem));
    if (asset && shouldAddContinueWatchingItemToState(item)) {
      yield* put(updateContinueWatchingCollection({ ...asset, currentSecond: item.currentSecond }));
    }
  },
});

/** Again and again, unless the backend refuses it for good or a newer place of the same title takes its turn. */
function* saveAtLast(update: ProgressUpdate) {
  const isNewer = (action: Action) => {
    const next: UnknownAction = { ...action };
    return updateWatchingProgress.request.match(next) && isSameTitle(next.payload, update);
  };

  for (let failures = 1; ; failures++) {
    try {
      return yield* call(sendWatchingProgress, update);
    } catch (error) {
      if (isRefusedForGood(error)) throw error;
      const { source, extra } = reportUpdate(update);
      if (failures === 1) captureError(error, source, Severity.Error, { extra });
    }
    const { newer } = (yield race({ newer: take(isNewer), over: delay(pauseAfter(failures)) })) as {
      newer?: UnknownAction;
    };
    if (newer) return undefined;
  }
}

const isSameTitle = (a: ProgressUpdate, b: ProgressUpdate) =>
  a.continueWatchingItem.assetUuid === b.continueWatchingItem.assetUuid;

/** An episode's record stands inside its show's. */
function selectWatchedAsset(
  state: Parameters<typeof selectAssets>[0],
  { assetUuid, rootId }: ContinueWatchingItem,
): Asset | undefined {
  const assets = selectAssets(state);
  if (!rootId) return assets?.[assetUuid];
  const episodes = assets?.[rootId]?.children?.flatMap((season) => season.children ?? []);
  return episodes?.find(({ id }) => id === assetUuid);
}

/** No screen asks for the list. A new profile's is loaded as the last step of its choice. */
function* loadForNewPlan({ payload }: ReturnType<typeof viewerChanged>) {
  if (payload === 'plan') yield* put(fetchContinueWatching.request());
}

export function* continueWatchingSaga() {
  yield takeEvery(viewerChanged.type, loadForNewPlan);
  yield fork(watchContinueWatching);
  yield fork(watchItem);
  yield fork(watchUpdates);
}
