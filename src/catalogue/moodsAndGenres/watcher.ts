import { fork } from 'redux-saga/effects';
import { text } from '@/common/shapes';
import { listOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { call, put } from '@/core/store/effects';
import { leading, watch } from '@/core/store/watch';
import { fetchGenres, fetchMoods } from './actions';

async function getNames(path: '/mood' | '/genre'): Promise<string[]> {
  const response = await api().get(path);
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

export function* moodsAndGenresSaga() {
  yield fork(watchMoods);
  yield fork(watchGenres);
}
