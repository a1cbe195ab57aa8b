import { useState } from 'react';
import { useSelector } from 'react-redux';
import { NO_PREFERENCE } from '@/common/account';
import { selectIsInterestsEnabled } from '@/core/settings/selectors';
import { selectCurrentProfileInterests } from '@/core/user/selectors';
import { isSameOption } from '@/payment/plans/planOptions';
import type { PlanOption } from '@/payment/plans/records';
import { useFetchPlans } from '@/payment/plans/useFetchPlans';
import { useIsCurrentPlan } from '@/payment/subscription/useIsCurrentPlan';
import { checkout } from '@/platform/checkout';

const MORE_PLANS = 'more plans';

export type PlanSelection = ReturnType<typeof usePlanSelection>;

/**
 * What the viewer chooses from, and has chosen. A choice lasts as long as it is on offer: a reload of the
 * plans, as after a look into another app, must not put another plan in its place.
 */
export function usePlanSelection() {
  const [showAllPlans, setShowAllPlans] = useState(false);
  const [chosenTab, setChosenTab] = useState<string>();
  const [choice, setChoice] = useState<PlanOption | typeof MORE_PLANS>();
  const isCurrentPlan = useIsCurrentPlan();
  const isInterestsEnabled = useSelector(selectIsInterestsEnabled);
  const hasInterests = useSelector(selectCurrentProfileInterests).some(
    (interest) => interest !== NO_PREFERENCE,
  );
  const { plansByInterval, tabs, ...loading } = useFetchPlans(undefined, showAllPlans);

  const selectedTabIndex = Math.max(
    0,
    tabs.findIndex(({ value }) => value === chosenTab),
  );
  const tab = tabs[selectedTabIndex];
  const options = (tab && plansByInterval?.[tab.value]) ?? [];
  const isCurrent = (plan: PlanOption) => !!tab && isCurrentPlan({ plan, interval: tab.value });

  /** Whether the profile's interests keep plans out. */
  const hasMorePlans = !!isInterestsEnabled && hasInterests && !showAllPlans && checkout.isAllowed();
  // Where the interests leave nothing else to choose, the other plans are chosen by themselves.
  const isMorePlansSelected =
    !loading.hasFailed && (choice === MORE_PLANS || (hasMorePlans && tabs.length === 0));

  const offered = options.filter((option) => !isCurrent(option));
  const selectedPlan =
    choice === MORE_PLANS
      ? undefined
      : (offered.find((option) => choice && isSameOption(option, choice)) ?? offered[0]);

  return {
    ...loading,
    tabs,
    selectedTabIndex,
    options,
    isCurrent,
    selectedPlan,
    isMorePlansSelected,
    selectTab(index: number) {
      setChosenTab(tabs[index]?.value);
      setChoice(undefined);
    },
    selectPlan: (plan: PlanOption) => setChoice(plan),
    selectMorePlans: () => setChoice(MORE_PLANS),
    hasMorePlans,
    showAll() {
      setShowAllPlans(true);
      setChosenTab(undefined);
      setChoice(undefined);
    },
  };
}
