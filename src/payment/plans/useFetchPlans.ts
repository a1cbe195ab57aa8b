import { useCallback, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { useFetchActionObj } from '@/common/useFetchAction';
import { useDeepEqualitySelector } from '@/core/store/useDeepEqualitySelector';
import { selectCurrentProfileInterests, selectFirebaseUserId } from '@/core/user/selectors';
import { useAppStateChange } from '@/ui/common/useAppStateChange';
import { paymentService } from './paymentService';
import { orderTabs } from './plansByInterval';

const NO_INTERESTS: string[] = [];

/**
 * The plans that suit the current profile, or all of them. A change of `refetchTrigger` asks for them again;
 * meanwhile the held ones stay.
 */
export function useFetchPlans(refetchTrigger?: unknown, showAllPlans = false) {
  const { t, i18n } = useTranslation();
  const userId = useSelector(selectFirebaseUserId);
  const profileInterests = useDeepEqualitySelector(selectCurrentProfileInterests);
  const interests = showAllPlans ? NO_INTERESTS : profileInterests;

  // biome-ignore lint/correctness/useExhaustiveDependencies: the answer also depends on who asks, and in which language
  const load = useCallback(
    async () => ({
      userId,
      plansByInterval: userId ? await paymentService.fetchAvailablePlans({ interests }) : undefined,
    }),
    [interests, userId, i18n.language, refetchTrigger],
  );
  const { data, isLoading, error, refresh } = useFetchActionObj(load);
  useAppStateChange({ onForeground: refresh });

  const answer = userId && data?.userId === userId ? data : undefined;
  const plansByInterval = answer?.plansByInterval;
  const tabs = useMemo(
    () =>
      (orderTabs(Object.keys(plansByInterval ?? {})) ?? []).map((value) => ({
        value,
        label: t(`planSelector.${value.toLowerCase()}`),
      })),
    [plansByInterval, t],
  );
  const isLoadingPlans = isLoading || !(answer || error);
  return { plansByInterval, tabs, isLoadingPlans, hasFailed: !!error, refresh };
}
