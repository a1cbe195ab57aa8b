/*
 * Mirrors the unsent places and the last loaded list from the store to the device. At the start it
 * reads both back and puts them into the store; only then does it begin to write places, one entry
 * each. The list is written whenever it is loaded or progress is confirmed, and removed when the
 * account changes.
 */
import { fork, take, takeEvery } from 'redux-saga/effects';
import { framesShape } from '@/common/playlist';
import { flag, list, number, record, text } from '@/common/shapes';
import { call, put, select } from '@/core/store/effects';
import { parseJson } from '@/core/store/parseJson';
import { viewerChanged } from '@/core/user/actions';
import { deviceStorage } from '@/platform/storage';
import {
  fetchContinueWatching,
  placeLeft,
  placeSent,
  placeSettled,
  placesRecalled,
  updateWatchingProgress,
} from './actions';
import type { Place } from './places';
import { itemMembers, itemShape, mapOf } from './records';
import type { LastList } from './reducer';
import { selectLoadedList, selectPlaces } from './selectors';

/** Milliseconds: three months. Some places are never sent, such as those of an account that has left the device. */
const LIFETIME = 90 * 24 * 60 * 60 * 1000;

const LIST = 'lastList';
const PLACE = 'place.';

/** Each has an entry of its own, or windows would undo each other's changes. */
const keyOf = ({ account, assetUuid, createdAt }: Place) => `${PLACE}${account}.${assetUuid}.${createdAt}`;

const placeShape = record<Place>(
  {
    ...itemMembers,
    createdAt: number,
    account: text,
    profile: text,
    isGuess: flag,
    frames: framesShape,
    known: list(text),
  },
  'assetUuid',
  'currentSecond',
  'createdAt',
  'account',
);

/**
 * The items are stored as a map: their values are checked as a list and keyed anew, and an empty
 * map comes back as nothing.
 */
const listShape = record<LastList>(
  { account: text, profile: text, items: (items) => mapOf(list(itemShape)(Object.values(items ?? {}))) },
  'account',
  'profile',
);

async function read() {
  const [lastList, places] = await Promise.all([deviceStorage.getItem(LIST), deviceStorage.getItems(PLACE)]);
  return {
    lastList: listShape(parseJson(lastList)),
    places: list(placeShape)(places.map((place) => parseJson(place))) ?? [],
  };
}

/**
 * Without a value the entry is removed.
 */
function write(key: string, value?: object) {
  const isDone = value ? deviceStorage.setItem(key, JSON.stringify(value)) : deviceStorage.removeItem(key);
  // The running app knows it all the same.
  isDone.catch(() => undefined);
}

/** Places outlive the end of the app and a sign-out. */
function* keepPlaces() {
  // If reading fails, the app goes on as if nothing had been kept.
  const known = yield* call(() => read().catch(() => ({ places: [] })));
  const places = known.places.filter(({ createdAt }) => Date.now() - createdAt < LIFETIME);
  yield* put(placesRecalled({ ...known, places }));

  // Starts with the expired places too: the store doesn't hold them, so the first round removes
  // their entries.
  let kept: Place[] = known.places;
  while (true) {
    const held = yield* select(selectPlaces);
    // Compared by identity: the reducer makes a new object for a changed place, which is then
    // written again under the same key.
    for (const place of held) if (!kept.includes(place)) write(keyOf(place), place);
    const keys = held.map(keyOf);
    // Compared by key instead, or a place that was merely changed would lose the entry just
    // written.
    for (const key of kept.map(keyOf)) if (!keys.includes(key)) write(key);
    kept = held;
    yield take([placeLeft.type, placeSent.type, placeSettled.type]);
  }
}

function* keepList() {
  // While no profile is chosen there is no loaded list, and this removes the entry.
  write(LIST, yield* select(selectLoadedList));
}

function forgetList({ payload }: ReturnType<typeof viewerChanged>) {
  // After a mere change of profile the list stays, until another one is loaded.
  if (payload === 'account') write(LIST);
}

export function* keepOnDevice() {
  yield fork(keepPlaces);
  yield takeEvery([fetchContinueWatching.success.type, updateWatchingProgress.success.type], keepList);
  yield takeEvery(viewerChanged.type, forgetList);
}
