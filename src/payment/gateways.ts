import type { PaymentGateway } from '@/common/account';

export interface Gateway {
  /** Where the app sells plans through it: in the gateway's own window, or on the service's web page. */
  sells: 'in a window' | 'on a page' | 'nothing';
  /** Who changes and cancels a subscription: the app, or whoever else bills it, by their name or its key. */
  manager: 'app' | 'iTunes' | `subscription.with${string}`;
  /** Of a shop: where its customers cancel. */
  shop: { storeName: string; storeSubscriptionURL: string } | undefined;
  /** What the account shows of the card: the number as it comes, its last digits, or a way to another card. */
  card: 'number' | 'last digits' | 'change' | 'nothing';
}

const unknown: Gateway = {
  sells: 'nothing',
  manager: 'subscription.withDefaultGateway',
  shop: undefined,
  card: 'last digits',
};

/** All that the app knows of the gateways: who adds one begins here. */
export const gateways: Record<PaymentGateway, Gateway> = {
  PAYU: { sells: 'on a page', manager: 'app', shop: undefined, card: 'number' },
  RAZORPAY: { sells: 'in a window', manager: 'app', shop: undefined, card: 'change' },
  STRIPE: { sells: 'nothing', manager: 'app', shop: undefined, card: 'last digits' },
  APPLE: {
    sells: 'nothing',
    manager: 'iTunes',
    shop: {
      storeName: 'Apple Store',
      storeSubscriptionURL: 'https://apps.apple.com/account/subscriptions',
    },
    card: 'nothing',
  },
  GOOGLE: {
    sells: 'nothing',
    manager: 'subscription.withGoogle',
    shop: {
      storeName: 'Google Play Store',
      storeSubscriptionURL: 'https://play.google.com/store/account/subscriptions',
    },
    card: 'nothing',
  },
  AMAZON: {
    sells: 'nothing',
    manager: 'subscription.withAmazon',
    shop: {
      storeName: 'Amazon',
      storeSubscriptionURL: 'https://www.amazon.com/yourmembershipsandsubscriptions',
    },
    card: 'nothing',
  },
  ROKU: { ...unknown, manager: 'subscription.withRoku' },
  CCBILL: unknown,
};

const names = Object.keys(gateways) as PaymentGateway[];

/** The backend may bill through one that this version of the app hasn't heard of. */
export const getGateway = (name: PaymentGateway) => gateways[name] ?? unknown;

export const soldGateways = names.filter((name) => gateways[name].sells !== 'nothing');

/** Subscriptions bought here can only be managed in the store that sold them. */
export const externalPaymentsProviders = names.filter((name) => gateways[name].shop);
