/*
 * Loads the names of moods and genres on request and puts them into the store. When the viewer's
 * data has aged, the lists that are already held are requested once more.
 */
import { fork, takeEvery } from 'redux-saga/effects';
import { text } from '@/common/shapes';
import { listOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { call, put, select } from '@/core/store/effects';
import { leading, watch } from '@/core/store/watch';
import { dataAged } from '@/core/user/actions';
import { fetchGenres, fetchMoods } from './actions';
import { selectGenres, selectMoods } from './reducer';

async function getNames(path: '/mood' | '/genre'): Promise<string[]> {
  const response = await api().get(path);
  // An answer without data gives an empty list, which still counts as loaded.
  return response.data ? listOf(response, text) : [];
}

const watchMoods = watch(fetchMoods, {
  take: leading,
  id: 'fetchMoods',
  report: 'saga/fetchMoods',
  *run() {
    yield* put(fetchMoods.success(yield* call(getNames, '/mood')));
  },
});

const watchGenres = watch(fetchGenres, {
  take: leading,
  id: 'fetchGenres',
  report: 'saga/fetchGenres',
  *run() {
    yield* put(fetchGenres.success(yield* call(getNames, '/genre')));
  },
});

/** The pickers ask only for names that are missing. */
function* renew() {
  // An empty array is truthy, so a list that came back empty is renewed too; one that was never
  // loaded stays undefined and is passed over.
  if (yield* select(selectMoods)) yield* put(fetchMoods.request());
  if (yield* select(selectGenres)) yield* put(fetchGenres.request());
}

export function* moodsAndGenresSaga() {
  yield takeEvery(dataAged.type, renew);
  yield fork(watchMoods);
  yield fork(watchGenres);
}
