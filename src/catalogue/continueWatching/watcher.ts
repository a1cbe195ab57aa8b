import { fork, takeEvery } from 'redux-saga/effects';
import { DataType } from '@/common/asset';
import { setAppOnline } from '@/core/settings/actions';
import { call, put, select } from '@/core/store/effects';
import { leading, watch } from '@/core/store/watch';
import {
  dataAged,
  fetchUserProfiles,
  setFirebaseUser,
  setUserProfiles,
  viewerChanged,
} from '@/core/user/actions';
import { selectCurrentProfile } from '@/core/user/selectors';
import {
  fetchContinueWatching,
  fetchContinueWatchingItem,
  placeLeft,
  placesRecalled,
  sendPlaces,
  updateWatchingProgress,
} from './actions';
import { keepOnDevice } from './keepOnDevice';
import { nameOf } from './places';
import { isHalfWatched, titleOf } from './records';
import { selectList, selectOwner, selectPlaces, selectPlacesToSend } from './selectors';
import { watchSending } from './sendPlaces';
import { getAssetWatchingProgress, getContinueWatching } from './service';

export const watchContinueWatching = watch(fetchContinueWatching, {
  take: leading,
  id: DataType.CONTINUE_WATCHING,
  report: 'saga/fetchContinueWatchingSaga',
  *run() {
    while (true) {
      const before = yield* select(selectPlaces);
      const items = (yield* call(getContinueWatching)).filter(isHalfWatched);
      // An answer from before a place was sent would hide it.
      if ((yield* select(selectPlaces)) === before) return yield* put(fetchContinueWatching.success(items));
    }
  },
});

const watchItem = watch(fetchContinueWatchingItem, {
  take: leading,
  id: (assetId) => assetId,
  report: 'saga/fetchContinueWatchingItemSaga',
  *run(assetId) {
    const item = yield* call(getAssetWatchingProgress, assetId);
    if (isHalfWatched(item)) yield* put(fetchContinueWatchingItem.success(item));
  },
});

function* notePlace({ payload }: ReturnType<typeof updateWatchingProgress.request>) {
  const { continueWatchingItem: item, frames, owner = yield* select(selectOwner), saved } = payload;
  // One account has gone, and the next isn't there yet.
  if (!owner.account) return;
  // On the device their times alone keep them in order.
  const last = (yield* select(selectPlaces)).at(-1);
  const createdAt = Math.max(item.createdAt ?? Date.now(), (last?.createdAt ?? 0) + 1);
  const currentSecond = Math.floor(item.currentSecond || 0);
  const before = (yield* select(selectList))?.[item.assetUuid];
  // A television that rested brings an old place, and another device may have been there since.
  const isOlder = isHalfWatched(before) && (before.createdAt ?? 0) <= createdAt;
  const known = isOlder ? [...(saved ?? []), nameOf(before)] : saved;
  yield* put(placeLeft({ ...item, ...owner, currentSecond, frames, createdAt, known }));
}

function* startSending() {
  const places = yield* select(selectPlacesToSend);
  for (const title of new Set(places.map(titleOf))) yield* put(sendPlaces.request(title));
}

/** No screen notices that the list has gone. A new profile's is loaded as the last step of its choice. */
function* loadForNewPlan({ payload }: ReturnType<typeof viewerChanged>) {
  if (payload === 'plan') yield* put(fetchContinueWatching.request());
}

function* renew() {
  if (yield* select(selectCurrentProfile)) yield* put(fetchContinueWatching.request());
}

/** What can let a place be sent that couldn't be before. */
const chances = [
  placeLeft,
  placesRecalled,
  setAppOnline,
  setFirebaseUser,
  setUserProfiles,
  fetchUserProfiles.success,
].map(({ type }) => type);

export function* continueWatchingSaga() {
  yield takeEvery(viewerChanged.type, loadForNewPlan);
  yield takeEvery(dataAged.type, renew);
  yield fork(watchContinueWatching);
  yield fork(watchItem);
  yield fork(watchSending);
  yield takeEvery(updateWatchingProgress.request.type, notePlace);
  yield takeEvery(chances, startSending);
  yield fork(keepOnDevice);
}
