/*
 * Pairs the stored moods with the request for them, wanted only while `isOpen` is true and none
 * are stored.
 */
import { useSelector } from 'react-redux';
import { fetchMoods } from '@/catalogue/moodsAndGenres/actions';
import { selectMoods } from '@/catalogue/moodsAndGenres/reducer';
import { useNameList } from '@/catalogue/pickers/useNameList';

export function useGenresActions(isOpen: boolean) {
  const moods = useSelector(selectMoods);
  return { moods, ...useNameList(fetchMoods, 'fetchMoods', isOpen && !moods) };
}
