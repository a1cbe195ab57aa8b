import type { UnknownAction } from 'redux';
import { fork, take, takeEvery } from 'redux-saga/effects';
import { call, put, select } from '@/core/store/effects';
import { parseJson } from '@/core/store/parseJson';
import { viewerChanged } from '@/core/user/actions';
import { deviceStorage } from '@/platform/storage';
import {
  fetchContinueWatching,
  placeLeft,
  placeSettled,
  placesRecalled,
  updateWatchingProgress,
} from './actions';
import type { Place } from './places';
import type { ContinueWatchingState } from './reducer';
import { selectLoadedList, selectPlaces } from './selectors';

/** Milliseconds: three months. Some places are never sent, such as those of an account that has left the device. */
const LIFETIME = 90 * 24 * 60 * 60 * 1000;

const LIST = 'lastList';
const PLACE = 'place.';

/** Each has an entry of its own, or windows would undo each other's changes. */
const keyOf = ({ account, assetUuid, createdAt }: Place) => `${PLACE}${account}.${assetUuid}.${createdAt}`;

async function read() {
  const [list, places] = await Promise.all([deviceStorage.getItem(LIST), deviceStorage.getItems(PLACE)]);
  return {
    lastList: parseJson<ContinueWatchingState['lastList']>(list) ?? undefined,
    places: places.flatMap((place) => parseJson<Place>(place) ?? []),
  };
}

function write(key: string, value?: object) {
  const isDone = value ? deviceStorage.setItem(key, JSON.stringify(value)) : deviceStorage.removeItem(key);
  // The running app knows it all the same.
  isDone.catch(() => undefined);
}

/** Places outlive the end of the app and a sign-out. */
function* keepPlaces() {
  const known = yield* call(() => read().catch(() => ({ places: [] })));
  const places = known.places.filter(({ createdAt }) => Date.now() - createdAt < LIFETIME);
  yield* put(placesRecalled({ ...known, places }));

  let kept: Place[] = known.places;
  while (true) {
    const held = yield* select(selectPlaces);
    for (const place of held) if (!kept.includes(place)) write(keyOf(place), place);
    for (const place of kept) if (!held.includes(place)) write(keyOf(place));
    kept = held;
    yield take([placeLeft.type, placeSettled.type]);
  }
}

function* keepList(action: UnknownAction) {
  // Once the account has gone, there is none.
  const isEmptied = viewerChanged.match(action) && action.payload !== 'account';
  if (!isEmptied) write(LIST, yield* select(selectLoadedList));
}

export function* keepOnDevice() {
  yield fork(keepPlaces);
  const { success } = fetchContinueWatching;
  yield takeEvery([success.type, updateWatchingProgress.success.type, viewerChanged.type], keepList);
}
