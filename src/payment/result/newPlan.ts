import { format } from 'date-fns/format';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { i18n } from '@/core/translation/i18n';
import type { UserDetails } from '@/core/user/records';
import { planRead } from '@/payment/confirmation/paymentReducer';

/** Names the plan that has come; nothing before the account shows it. */
export const describeNewPlan = ({ plan, planMetadata }: Partial<UserDetails> = {}) =>
  plan?.expireAt &&
  i18n.t('planSelector.planAddedToAccount', {
    planName: planMetadata?.name,
    validDate: format(plan.expireAt, 'MMMM d, yyyy'),
  });

/** For what tells that a plan has come: once it goes away, the customer has read so. */
export function useReadPlan() {
  const dispatch = useDispatch();
  useEffect(() => () => void dispatch(planRead()), [dispatch]);
}
