/*
 * Boils the stored filters down to two flags and the text of the first genre.
 */
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { selectFilters } from '@/core/store/appSelectors';

/** How a page's header shows the viewer's choice. */
export function useFilterIndicators() {
  const { t } = useTranslation();
  // Genres are set apart so that they don't count as a filter. The rest is told apart by type:
  // strings are sorting, arrays are filters.
  const { genres = [], ...others } = useSelector(selectFilters) ?? {};
  const choices = Object.values(others);
  const [genre] = genres;
  return {
    isSorted: choices.some((choice) => typeof choice === 'string' && choice !== ''),
    hasFilters: choices.some((choice) => Array.isArray(choice) && choice.length > 0),
    activeGenre: genre ? t(`genre.${genre}`, genre) : t('asset.allGenres'),
  };
}
