import { fork } from 'redux-saga/effects';
import { ErrorCode } from '@/core/errors/errorCodes';
import { call, put, select } from '@/core/store/effects';
import { every, watch } from '@/core/store/watch';
import { type AssetsById, fetchAsset, fetchListedAssets, setMultipleAssets } from './actions';
import { selectAssets } from './selectors';
import { getAsset } from './service';

const watchAsset = watch(fetchAsset, {
  take: every,
  id: (assetId) => assetId,
  report: (assetId) => ({
    source: 'saga/fetchAssetSaga',
    tags: { assetId, code: ErrorCode.A_SAGA_ASSET_FETCH },
    extra: { payload: assetId },
  }),
  *run(assetId) {
    yield* put(fetchAsset.success(yield* call(getAsset, assetId)));
  },
});

const watchListedAssets = watch(
  { request: fetchListedAssets },
  {
    take: every,
    report: 'saga/fetchListedAssetsSaga',
    *run(assetIds) {
      const held = yield* select(selectAssets);
      yield* put(
        setMultipleAssets(
          yield* call(
            getAssets,
            assetIds.filter((id) => !held?.[id]),
          ),
        ),
      );
    },
  },
);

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
