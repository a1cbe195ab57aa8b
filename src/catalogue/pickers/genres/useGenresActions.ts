import { useSelector } from 'react-redux';
import { useNameList } from '@/catalogue/pickers/useNameList';
import { fetchGenres } from '@/core/store/appActions';
import { selectGenres } from '@/core/store/appSelectors';

export function useGenresActions(isOpen: boolean) {
  const genres = useSelector(selectGenres);
  return { genres, ...useNameList(fetchGenres, 'fetchGenres', isOpen && !genres) };
}
