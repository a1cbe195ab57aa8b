import { all, call, fork } from 'redux-saga/effects';
import { callForPlan } from '@/catalogue/callForPlan';
import type { Asset } from '@/common/asset';
import { ErrorCode } from '@/core/errors/errorCodes';
import { put, select } from '@/core/store/effects';
import { every, watch } from '@/core/store/watch';
import { fetchAsset, fetchListedAssets, setMultipleAssets } from './actions';
import { selectAssets } from './selectors';
import { getAsset } from './service';

/** Listed titles that are asked for side by side: hundreds would hold up what the viewer presses meanwhile. */
const AT_ONCE = 4;

const watchAsset = watch(fetchAsset, {
  take: every,
  id: (assetId) => assetId,
  report: (assetId) => ({
    source: 'saga/fetchAssetSaga',
    tags: { assetId, code: ErrorCode.A_SAGA_ASSET_FETCH },
    extra: { payload: assetId },
  }),
  *run(assetId) {
    yield* put(fetchAsset.success(yield* callAnew(getAsset, assetId)));
  },
});

const watchListedAssets = watch(
  { request: fetchListedAssets },
  {
    take: every,
    report: 'saga/fetchListedAssetsSaga',
    *run(assetIds) {
      yield* callAnew(loadListed, assetIds);
    },
  },
);

/** The screens that lack a title have asked for it, and don't ask again for another plan. */
function* callAnew<About, Answer>(
  ask: (about: About) => Promise<Answer> | Generator<unknown, Answer>,
  about: About,
) {
  while (true) {
    const answer = yield* callForPlan(ask, about);
    if (answer) return answer;
  }
}

/** One that doesn't answer holds up no other, and one that fails to load is left out. */
function* loadListed(assetIds: string[]): Generator<unknown, true> {
  const held = yield* select(selectAssets);
  const missing = assetIds.filter((id) => !held?.[id]);
  const found: Asset[] = [];

  function* loadInTurn() {
    for (let id = missing.shift(); id; id = missing.shift()) {
      const asset = (yield getAsset(id).catch(() => undefined)) as Asset | undefined;
      if (asset) found.push(asset);
      // Each time the whole list is drawn anew.
      if (missing.length && found.length < AT_ONCE) continue;
      yield* put(setMultipleAssets(Object.fromEntries(found.splice(0).map((each) => [each.id, each]))));
    }
  }

  yield all(Array.from({ length: AT_ONCE }, () => call(loadInTurn)));
  return true;
}

export function* assetsSaga() {
  yield fork(watchAsset);
  yield fork(watchListedAssets);
}
