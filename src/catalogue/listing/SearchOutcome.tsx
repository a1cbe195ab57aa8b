import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { SkeletonSearch } from '@/catalogue/tiles/SkeletonSearch';
import { EmptyPage } from '@/ui/frames/EmptyPage';
import { RetryMessage } from '@/ui/shell/RetryMessage';
import type { SearchAssets } from './useFetchSearchAssets';

interface SearchOutcomeProps {
  search: SearchAssets;
  /** Whether there are results that may be shown; they can still be those of the search before. */
  hasResults: boolean;
  /** Results are a list of rows, not a grid of posters. */
  isList?: boolean;
  /** The results. */
  children: ReactNode;
}

const looks = {
  results: { flex: 1 },
  outdated: { opacity: 0.4 },
  failure: { flex: 1, justifyContent: 'center' },
} as const;

/** Shows the results of a search, or why there are none. */
export function SearchOutcome({ search, hasResults, isList, children }: SearchOutcomeProps) {
  const { t } = useTranslation();
  const { isAnswered, isGettingFirstPage, isError, retry } = search;

  if (hasResults) {
    return (
      <>
        {isError && !isAnswered && <RetryMessage onRetry={retry} />}
        <View style={[looks.results, isGettingFirstPage && looks.outdated]}>{children}</View>
      </>
    );
  }
  if (isGettingFirstPage) return <SkeletonSearch isLoading isShowingSearchResults={!isList} />;
  if (isError) {
    return (
      <View style={looks.failure}>
        <RetryMessage onRetry={retry} />
      </View>
    );
  }
  return <EmptyPage title={t('common.noResults')} description={t('errors.noResultsWithFilters')} />;
}
