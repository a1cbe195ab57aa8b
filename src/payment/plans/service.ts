/*
 * Asks the backend for the plans that the named gateways sell. The shapes say which fields are
 * read from the answer and how, down to the single price, and getAnyPlans puts the list through
 * them before anyone else sees it.
 */
import { list, number, record, text } from '@/common/shapes';
import { listOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import type { FeaturedDetail, Plan, PlanPrice } from './records';

const planShape = record<Plan>(
  {
    uuid: text,
    name: text,
    administrativeName: text,
    description: text,
    details: list(text),
    featuredDetails: list(record<FeaturedDetail>({ value: text, moreInfo: text }, 'value')),
    availableCountries: list(text),
    quality: list<number | string>(text),
    interests: list(text),
    prices: list(
      record<PlanPrice>({
        uuid: text,
        gateway: text,
        amount: number,
        currency: text,
        // Whatever isn't a string becomes undefined, and isSold later leaves out a price without
        // an interval.
        interval: (unit) => (typeof unit === 'string' ? unit : undefined),
        intervalMultiplier: number,
      }),
    ),
  },
  'uuid',
);

/** The query names the gateways: "gateway[]=PAYU&gateway[]=RAZORPAY". */
export async function getAnyPlans(query: string): Promise<Plan[]> {
  const response = await api().get<Plan[]>(`/payments/plan/v2?${query}`);
  // An answer without data counts as no plans, not as a failure.
  return response.data ? listOf(response, planShape) : [];
}
