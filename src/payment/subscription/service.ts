import { flag, moment, record, text } from '@/common/shapes';
import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { ifFound } from '@/core/api/ifFound';
import type { PlanMetadata, Subscription } from '@/core/user/records';
import { optionsShape } from '@/payment/checkout/service';

const subscriptionShape = record<Subscription>({
  gateway: text,
  plan: record({ uuid: text }),
  price: record({ uuid: text }),
  planMetadata: record<PlanMetadata>({ name: text }),
  nextPaymentDate: moment,
  isCancelationScheduled: flag,
});

/** An empty record for an account without a subscription, also where the backend still knows who billed the last one. */
export async function getCurrentSubscription(): Promise<Subscription> {
  const response = await ifFound(api().get('/payments/subscription'));
  const subscription = response?.data ? recordOf(response, subscriptionShape) : {};
  return subscription.plan?.uuid ? subscription : {};
}

export function cancelSubscription() {
  return api().delete('/payments/subscription');
}

/** The card number as far as the gateway shows it. */
export async function getCard() {
  // Four bare digits arrive as a number.
  return String((await api().get('/payments/card')).data ?? '');
}

export async function changeSubscriptionPaymentMethod() {
  return recordOf(await api().post('/payments/subscription/payment-method'), optionsShape).data;
}
