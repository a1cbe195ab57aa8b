import { useCallback, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { useFetchActionObj } from '@/common/useFetchAction';
import { useRetryOnline } from '@/core/settings/useRetryOnline';
import { useDeepEqualitySelector } from '@/core/store/useDeepEqualitySelector';
import { selectCurrentProfileInterests, selectFirebaseUserId } from '@/core/user/selectors';
import { useAppStateChange } from '@/ui/common/useAppStateChange';
import { paymentService } from './paymentService';
import { orderTabs } from './plansByInterval';
import type { PlansByInterval } from './records';

const NO_INTERESTS: string[] = [];

interface Answer {
  /** Who got it, and for which question: the one to another wouldn't do. */
  userId?: string;
  interests: string[];
  plansByInterval?: PlansByInterval;
}

/**
 * The plans that suit the current profile, or all of them. A change of `refetchTrigger` asks for them again;
 * meanwhile, and if that fails, the held ones stay.
 */
export function useFetchPlans(refetchTrigger?: unknown, showAllPlans = false) {
  const { t, i18n } = useTranslation();
  const userId = useSelector(selectFirebaseUserId);
  const profileInterests = useDeepEqualitySelector(selectCurrentProfileInterests);
  const interests = showAllPlans ? NO_INTERESTS : profileInterests;
  const [lastAnswer, setLastAnswer] = useState<Answer>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the answer also depends on who asks, and in which language
  const load = useCallback(
    async () => ({
      userId,
      interests,
      plansByInterval: userId ? await paymentService.fetchAvailablePlans({ interests }) : undefined,
    }),
    [interests, userId, i18n.language, refetchTrigger],
  );
  const { isLoading, error, refresh } = useFetchActionObj(load, { onDone: setLastAnswer });
  useAppStateChange({ onForeground: refresh });
  useRetryOnline(!!error, refresh);

  const isAnswered = !!userId && lastAnswer?.userId === userId && lastAnswer.interests === interests;
  const answer = isAnswered ? lastAnswer : undefined;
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
  return { plansByInterval, tabs, isLoadingPlans, hasFailed: !!error && !answer, refresh };
}
