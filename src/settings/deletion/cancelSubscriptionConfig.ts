import { PaymentGateway } from '@/common/account';

interface StoreSubscriptions {
  storeName: string;
  storeSubscriptionURL: string;
}

const stores: Partial<Record<PaymentGateway, StoreSubscriptions>> = {
  [PaymentGateway.Apple]: {
    storeName: 'Apple Store',
    storeSubscriptionURL: 'https://apps.apple.com/account/subscriptions',
  },
  [PaymentGateway.Amazon]: {
    storeName: 'Amazon',
    storeSubscriptionURL: 'https://www.amazon.com/yourmembershipsandsubscriptions',
  },
  [PaymentGateway.Google]: {
    storeName: 'Google Play Store',
    storeSubscriptionURL: 'https://play.google.com/store/account/subscriptions',
  },
};

/** Where a subscription that was bought in a store is cancelled. */
export const getCancelSubscriptionConfig = (gateway?: PaymentGateway) => gateway && stores[gateway];
