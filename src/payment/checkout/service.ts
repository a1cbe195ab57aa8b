import { record, text } from '@/common/shapes';
import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { ifFound } from '@/core/api/ifFound';
import type { CheckoutOptions } from '@/platform/checkout/types';

/** Most of the time there is none. */
export async function getPlanOfferId(): Promise<{ offerId?: string }> {
  const response = await ifFound(api().get('/payments/offer'));
  return response?.data ? recordOf(response) : {};
}

/** What the gateway's window is to be opened with: an order without it has failed. */
export const optionsShape = record<{ data: CheckoutOptions }>({ data: record({}) }, 'data');

export async function createSubscription(priceId: string, offerId?: string, couponCode?: string) {
  const order = { priceId, offerId, couponCode };
  return recordOf(await api().post('/payments/subscription/create', order), optionsShape).data;
}

interface CheckoutRequest {
  planUuid: string;
  priceUuid: string;
  sourcePlatform: 'Android';
}

const checkoutShape = record<{ contextId: string }>({ contextId: text }, 'contextId');

/** Gives the id under which the web page and the backend know the checkout. */
export async function createAttributedCheckout(request: CheckoutRequest) {
  return recordOf(await api().post('/payments/attributed-checkout', request), checkoutShape);
}

export interface AttributedCheckoutStatus {
  checkoutFinished: boolean;
  checkoutSuccess: boolean;
}

export async function getAttributedCheckoutStatus(contextId: string) {
  const params = { contextId };
  return recordOf(await api().get<AttributedCheckoutStatus>('/payments/attributed-checkout', { params }));
}
