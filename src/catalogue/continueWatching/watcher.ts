import { fork, takeEvery } from 'redux-saga/effects';
import { selectAssets } from '@/catalogue/assets/selectors';
import { updateContinueWatchingCollection } from '@/catalogue/collections/actions';
import type { Asset } from '@/common/asset';
import { DataType } from '@/common/asset';
import { call, put, select } from '@/core/store/effects';
import { inOrder, leading, watch } from '@/core/store/watch';
import { viewerChanged } from '@/core/user/actions';
import { fetchContinueWatching, fetchContinueWatchingItem, updateWatchingProgress } from './actions';
import { type ContinueWatchingItem, shouldAddContinueWatchingItemToState } from './records';
import { getAssetWatchingProgress, getContinueWatching, sendWatchingProgress } from './service';

/** How long a progress update without an answer may hold up the next one. */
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

const watchUpdates = watch(updateWatchingProgress, {
  take: inOrder(() => '', UPDATE_PATIENCE),
  id: ({ continueWatchingItem }) => continueWatchingItem.assetUuid,
  report: ({ source = 'saga/updateWatchingProgress', ...payload }) => ({ source, extra: { payload } }),
  *run(update) {
    const asset = yield* select(selectWatchedAsset, update.continueWatchingItem);
    const item = yield* call(sendWatchingProgress, update);
    yield* put(updateWatchingProgress.success(item));
    if (asset && shouldAddContinueWatchingItemToState(item)) {
      yield* put(updateContinueWatchingCollection({ ...asset, currentSecond: item.currentSecond }));
    }
  },
});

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
