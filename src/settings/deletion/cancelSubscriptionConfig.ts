import type { PaymentGateway } from '@/common/account';
import { getGateway } from '@/payment/gateways';

/** Where a subscription that was bought in a store is cancelled. */
export const getCancelSubscriptionConfig = (gateway?: PaymentGateway) => gateway && getGateway(gateway).shop;
