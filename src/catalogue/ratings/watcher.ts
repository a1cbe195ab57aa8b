/*
 * Answers the load and edit requests by calling the service and putting the success actions that
 * the reducer stores. Both watchers key their work by asset id.
 */
import { fork } from 'redux-saga/effects';
import { call, put, select } from '@/core/store/effects';
import { leadingPer, watch } from '@/core/store/watch';
import { editAssetThumbRating, fetchAssetThumbRating, ThumbRatingStatus } from './actions';
import { selectAssetThumbRating } from './selectors';
import { addThumbRatingAsset, getThumbRatingForAsset, removeThumbRatingForAsset } from './service';

const watchRating = watch(fetchAssetThumbRating, {
  take: leadingPer((assetUuid) => assetUuid),
  id: (assetUuid) => assetUuid,
  report: 'saga/fetchThumbRatingItemSaga',
  *run(assetUuid) {
    // Compared again after the call: if an edit turned undefined into LIKE meanwhile, the two
    // differ and the answer is dropped.
    const before = yield* select(selectAssetThumbRating, assetUuid);
    const answer = yield* call(getThumbRatingForAsset, assetUuid);
    // What the viewer has tapped meanwhile is newer than the answer.
    if ((yield* select(selectAssetThumbRating, assetUuid)) !== before) return;
    // Storing NONE for an empty answer marks the title as loaded and unrated.
    yield* put(fetchAssetThumbRating.success(answer ?? { assetUuid, like: ThumbRatingStatus.NONE }));
  },
});

const watchEdits = watch(editAssetThumbRating, {
  take: leadingPer(({ assetUuid }) => assetUuid),
  id: ({ assetUuid }) => assetUuid,
  report: 'thumbRating/editThumbRatingItem',
  *run(edit) {
    const isRemoving = edit.actionType === ThumbRatingStatus.NONE;
    yield* call(isRemoving ? removeThumbRatingForAsset : addThumbRatingAsset, edit);
    // Comes after the call, so a failed request leaves the stored rating as it was.
    yield* put(editAssetThumbRating.success(edit));
  },
});

export function* thumbRatingSaga() {
  yield fork(watchRating);
  yield fork(watchEdits);
}
