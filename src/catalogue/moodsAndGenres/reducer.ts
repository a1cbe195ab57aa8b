/*
 * Keeps the names of moods and genres from the latest answers. A list stays undefined until its
 * first answer, so an empty array means loaded, but without names.
 */
import type { UnknownAction } from 'redux';
import { viewerChanged } from '@/core/user/actions';
import { fetchGenres, fetchMoods } from './actions';

export interface MoodsAndGenresState {
  moods?: string[];
  genres?: string[];
}

export function moodsAndGenresReducer(
  state: MoodsAndGenresState = {},
  action: UnknownAction,
): MoodsAndGenresState {
  if (fetchMoods.success.match(action)) return { ...state, moods: action.payload };
  if (fetchGenres.success.match(action)) return { ...state, genres: action.payload };
  // Both lists count as missing again for the next viewer.
  if (viewerChanged.match(action)) return {};
  return state;
}

interface WithMoodsAndGenres {
  moodsAndGenres: MoodsAndGenresState;
}

export const selectMoods = ({ moodsAndGenres }: WithMoodsAndGenres) => moodsAndGenres.moods;
export const selectGenres = ({ moodsAndGenres }: WithMoodsAndGenres) => moodsAndGenres.genres;
