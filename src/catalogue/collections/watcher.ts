/*
 * Loads requested collections: the record comes first, then its own search fills up the assets,
 * and the store gets both in one success action. A change of viewer also clears the status of
 * earlier requests.
 */
import { fork, takeEvery } from 'redux-saga/effects';
import { resetRequestActionsByType } from '@/core/store/appActions';
import { call, put } from '@/core/store/effects';
import { every, watch } from '@/core/store/watch';
import { viewerChanged } from '@/core/user/actions';
import { fetchCollection } from './actions';
import { filterCollectionAssets, getCollection } from './service';

const watchCollections = watch(fetchCollection, {
  take: every,
  id: (collectionId) => collectionId,
  report: 'saga/fetchCollectionSaga',
  *run(collectionId) {
    const collection = yield* call(getCollection, collectionId);
    const assets = yield* call(filterCollectionAssets, collection);
    // The filled-up assets replace the record's own. If either call throws, this is never reached
    // and the store keeps what it had.
    yield* put(fetchCollection.success({ collectionId, collection: { ...collection, assets } }));
  },
});

/** A row asks only for a collection that was never asked for. */
function* forgetRequests() {
  yield* put(resetRequestActionsByType(fetchCollection.request.type));
}

export function* collectionsSaga() {
  yield takeEvery(viewerChanged.type, forgetRequests);
  yield fork(watchCollections);
}
