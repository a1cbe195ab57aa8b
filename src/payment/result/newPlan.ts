import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { i18n } from '@/core/translation/i18n';
import type { UserDetails } from '@/core/user/records';
import { planRead } from '@/payment/confirmation/paymentReducer';
import { formatPlanDate } from '@/payment/plans/formatPlanDate';

/** Tells that a plan has come: by its name, if its end can be told too. */
export function describeNewPlan({ plan, planMetadata }: Partial<UserDetails> = {}) {
  const validDate = formatPlanDate(plan?.expireAt);
  if (!validDate) return i18n.t('payment.success.mobileDescription');
  return i18n.t('planSelector.planAddedToAccount', { planName: planMetadata?.name, validDate });
}

/** For what tells that a plan has come: once it goes away, the customer has read so. */
export function useReadPlan() {
  const dispatch = useDispatch();
  useEffect(() => () => void dispatch(planRead()), [dispatch]);
}
