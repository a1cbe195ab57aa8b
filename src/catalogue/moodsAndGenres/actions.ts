/*
 * Actions that load the names of moods and genres, without parameters.
 */
import { createAsyncAction } from '@/core/store/asyncAction';

export const fetchMoods = createAsyncAction<void, string[]>('FETCH_MOODS');
export const fetchGenres = createAsyncAction<void, string[]>('FETCH_GENRES');
