import { all, call, delay, fork } from 'redux-saga/effects';
import { callForPlan } from '@/catalogue/callForPlan';
import type { Asset } from '@/common/asset';
import { pauseAfter } from '@/common/pauseAfter';
import { isRefusedItself } from '@/core/api/isRefusedForGood';
import { ErrorCode } from '@/core/errors/errorCodes';
import { put, select } from '@/core/store/effects';
import { every, leadingPer, watch } from '@/core/store/watch';
import { dropAsset, fetchAsset, fetchFailedAssets, fetchListedAssets, setMultipleAssets } from './actions';
import { selectWantedAssets } from './selectors';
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
      const failed = yield* callAnew(loadListed, assetIds);
      if (failed.length) yield* put(fetchFailedAssets(failed));
    },
  },
);

/** The lists do without them meanwhile. */
const watchFailedAssets = watch(
  { request: fetchFailedAssets },
  {
    take: leadingPer((assetIds) => assetIds.join()),
    report: 'saga/fetchFailedAssetsSaga',
    *run(assetIds) {
      let failed = assetIds;
      for (let failures = 1; failed.length; failures++) {
        yield delay(pauseAfter(failures));
        failed = yield* callAnew(loadListed, failed);
      }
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

/** One that doesn't answer holds up no other. Gives those that failed; one that is refused is left out for good. */
function* loadListed(assetIds: string[]): Generator<unknown, string[]> {
  const missing = yield* select(selectWantedAssets, assetIds);
  const failed: string[] = [];
  const found: Asset[] = [];

  function* loadInTurn() {
    for (let id = missing.shift(); id; id = missing.shift()) {
      try {
        found.push((yield getAsset(id)) as Asset);
      } catch (error) {
        if (isRefusedItself(error)) yield* put(dropAsset(id));
        else failed.push(id);
      }
      // Each time the whole list is drawn anew.
      if (missing.length && found.length < AT_ONCE) continue;
      yield* put(setMultipleAssets(Object.fromEntries(found.splice(0).map((each) => [each.id, each]))));
    }
  }

  yield all(Array.from({ length: AT_ONCE }, () => call(loadInTurn)));
  return failed;
}

export function* assetsSaga() {
  yield fork(watchAsset);
  yield fork(watchListedAssets);
  yield fork(watchFailedAssets);
}
