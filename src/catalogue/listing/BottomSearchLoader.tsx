import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { Loader } from '@/ui/common/Loader';
import type { SearchAssets } from './useFetchSearchAssets';

// Always as high: a list that changes its height at its end reports that end again.
const look = { alignItems: 'center', justifyContent: 'center', height: 82 } as const;

/** A tenth of what is visible before the last title; in a list's own measure this loader lies between. */
export const END_THRESHOLD = 0.25;

/** Closes a list whose next page is loading, or has failed to. */
export function BottomSearchLoader({ search }: { search: SearchAssets }) {
  const { t } = useTranslation();
  return (
    <View style={look}>
      {search.isGettingNextPage && <Loader />}
      {search.isError && search.isAnswered && (
        <Button variant="secondary" onPress={search.retry}>
          {t('common.tryAgain')}
        </Button>
      )}
    </View>
  );
}
