/*
 * Carries out watchlist requests: loads the list, sends edits, and asks for the list anew when
 * data has aged. Loading and editing run side by side, so the loader compares the store before and
 * after its call.
 */
import { fork, takeEvery } from 'redux-saga/effects';
import { call, put, select } from '@/core/store/effects';
import { latestPer, leading, watch } from '@/core/store/watch';
import { dataAged } from '@/core/user/actions';
import { selectCurrentProfile } from '@/core/user/selectors';
import { editAssetInWatchlist, fetchWatchlist, WatchlistEditActionType, watchlistId } from './actions';
import { selectIsOnWatchlist, selectWatchlistUuids } from './selectors';
import { addToWatchlist, getWatchlist, removeFromWatchlist } from './service';

export const watchWatchlist = watch(fetchWatchlist, {
  take: leading,
  id: watchlistId,
  report: 'Watchlist/getWatchlist',
  *run() {
    while (true) {
      // Compared by reference: an edit that succeeds during the call leaves another array in the
      // store, so the answer is dropped and the list asked for again.
      const before = yield* select(selectWatchlistUuids);
      const answer = yield* call(getWatchlist);
      // An answer from before the viewer's last change would undo it.
      if ((yield* select(selectWatchlistUuids)) === before) return yield* put(fetchWatchlist.success(answer));
    }
  },
});

const watchEdits = watch(editAssetInWatchlist, {
  take: latestPer(({ assetUuid }) => assetUuid),
  id: ({ assetUuid }) => assetUuid,
  report: 'Watchlist/editWatchlist',
  *run(edit) {
    const { assetUuid, actionType } = edit;
    const isAdding = actionType === WatchlistEditActionType.ADD;
    // Spares the request for a title already listed; a removal is sent in any case.
    if (isAdding && (yield* select(selectIsOnWatchlist, assetUuid))) return;
    yield* call(isAdding ? addToWatchlist : removeFromWatchlist, assetUuid);
    // Reached only if the call didn't throw, so a failed edit leaves the list as it was.
    yield* put(editAssetInWatchlist.success(edit));
  },
});

/** It is otherwise loaded as the last step of a profile's choice. */
function* renew() {
  // Does nothing before a profile is chosen.
  if (yield* select(selectCurrentProfile)) yield* put(fetchWatchlist.request());
}

export function* watchlistSaga() {
  yield takeEvery(dataAged.type, renew);
  yield fork(watchWatchlist);
  yield fork(watchEdits);
}
