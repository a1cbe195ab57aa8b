import { fork } from 'redux-saga/effects';
import { callForPlan } from '@/catalogue/callForPlan';
import { ErrorCode } from '@/core/errors/errorCodes';
import { put, select } from '@/core/store/effects';
import { every, watch } from '@/core/store/watch';
import { type AssetsById, fetchAsset, fetchListedAssets, setMultipleAssets } from './actions';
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
      const held = yield* select(selectAssets);
      const missing = assetIds.filter((id) => !held?.[id]);
      do yield* put(setMultipleAssets(yield* callAnew(getAssets, missing.splice(0, AT_ONCE))));
      while (missing.length);
    },
  },
);

/** The screens that lack a title have asked for it, and don't ask again for another plan. */
function* callAnew<About, Answer>(ask: (about: About) => Promise<Answer>, about: About) {
  while (true) {
    const answer = yield* callForPlan(ask, about);
    if (answer) return answer;
  }
}

/** Those that the backend has; a title that fails to load is left out. */
async function getAssets(assetIds: string[]): Promise<AssetsById> {
  const answers = await Promise.allSettled(assetIds.map(getAsset));
  const found = answers.flatMap((answer) => (answer.status === 'fulfilled' ? [answer.value] : []));
  return Object.fromEntries(found.map((asset) => [asset.id, asset]));
}

export function* assetsSaga() {
  yield fork(watchAsset);
  yield fork(watchListedAssets);
}
