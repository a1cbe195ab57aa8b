import { listOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import type { Plan } from './records';

/** The query names the gateways: "gateway[]=PAYU&gateway[]=RAZORPAY". */
export async function getAnyPlans(query: string): Promise<Plan[]> {
  const response = await api().get<Plan[]>(`/payments/plan/v2?${query}`);
  return response.data ? listOf(response) : [];
}
