import { useSelector } from 'react-redux';
import { useNameList } from '@/catalogue/pickers/useNameList';
import { fetchMoods } from '@/core/store/appActions';
import { selectMoods } from '@/core/store/appSelectors';

export function useGenresActions(isOpen: boolean) {
  const moods = useSelector(selectMoods);
  return { moods, ...useNameList(fetchMoods, 'fetchMoods', isOpen && !moods) };
}
