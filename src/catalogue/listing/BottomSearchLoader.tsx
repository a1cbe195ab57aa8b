import { View } from 'react-native';
import { RetryButton } from '@/ui/buttons/RetryButton';
import { Loader } from '@/ui/common/Loader';
import type { SearchAssets } from './useFetchSearchAssets';

// Always as high: a list that changes its height at its end reports that end again.
const look = { alignItems: 'center', justifyContent: 'center', height: 82 } as const;

/** A tenth of what is visible before the last title; in a list's own measure this loader lies between. */
export const END_THRESHOLD = 0.25;

/** Closes a list whose next page is loading, or has failed to. */
export function BottomSearchLoader({ search }: { search: SearchAssets }) {
  return (
    <View style={look}>
      {search.isGettingNextPage && <Loader />}
      {search.isError && search.isAnswered && <RetryButton onRetry={search.retry} />}
    </View>
  );
}
