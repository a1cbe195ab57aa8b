/*
 * Pairs the stored genres with the request for them, wanted only while `isOpen` is true and none
 * are stored.
 */
import { useSelector } from 'react-redux';
import { fetchGenres } from '@/catalogue/moodsAndGenres/actions';
import { selectGenres } from '@/catalogue/moodsAndGenres/reducer';
import { useNameList } from '@/catalogue/pickers/useNameList';

export function useGenresActions(isOpen: boolean) {
  const genres = useSelector(selectGenres);
  return { genres, ...useNameList(fetchGenres, 'fetchGenres', isOpen && !genres) };
}
