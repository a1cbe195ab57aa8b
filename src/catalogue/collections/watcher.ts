import { call, put } from '@/core/store/effects';
import { every, watch } from '@/core/store/watch';
import { fetchCollection } from './actions';
import { filterCollectionAssets, getCollection } from './service';

export const collectionsSaga = watch(fetchCollection, {
  take: every,
  id: (collectionId) => collectionId,
  report: 'saga/fetchCollectionSaga',
  *run(collectionId) {
    const collection = yield* call(getCollection, collectionId);
    const assets = yield* call(filterCollectionAssets, collection);
    yield* put(fetchCollection.success({ collectionId, collection: { ...collection, assets } }));
  },
});
