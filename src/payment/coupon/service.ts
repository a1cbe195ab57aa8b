/*
 * Posts a code against one price; the id is escaped because it becomes a segment of the path.
 */
import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import type { PriceCalculation } from './records';

export async function applyCoupon(priceId: string, coupon: string) {
  const path = `/payments/price/${encodeURIComponent(priceId)}/calculation`;
  return recordOf(await api().post<PriceCalculation>(path, { coupon }, { isRepeatable: true }));
}
