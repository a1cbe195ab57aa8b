import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import type { Subscription } from '@/core/user/records';

/** An empty record for an account without a subscription. */
export async function getCurrentSubscription(): Promise<Subscription> {
  const response = await api().get('/payments/subscription');
  return response.data ? recordOf<Subscription>(response) : {};
}
