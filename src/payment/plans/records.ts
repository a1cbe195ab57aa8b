import type { PaymentGateway } from '@/common/account';

/** What a gateway takes for one billing period, in hundredths of the currency's unit. */
export interface PlanPrice {
  uuid: string;
  gateway: PaymentGateway;
  amount: number;
  currency: string;
  interval: string;
  intervalMultiplier: number;
}

export interface FeaturedDetail {
  value: string;
  /** HTML */
  moreInfo?: string;
}

export interface Plan {
  uuid: string;
  name: string;
  administrativeName: string;
  description?: string;
  details?: string[];
  featuredDetails?: FeaturedDetail[];
  /** ISO 3166-1 alpha-2 */
  availableCountries?: string[];
  /** Video heights */
  quality?: (number | string)[];
  interests?: string[];
  prices?: PlanPrice[];
}

/** An introductory price; its amounts are whole units. */
export interface PlanPromotion {
  introductoryPricePaymentMode?: 'PAYASYOUGO' | 'PAYUPFRONT' | 'FREETRIAL';
  introductoryPriceNumberOfPeriods: number | string;
  introductoryPriceSubscriptionPeriod: string;
  amount: number;
  /** What the viewer saves. */
  promotionAmount: number;
  savingPercentage?: number;
}

/** A plan with one of its billing periods: what a viewer chooses. */
export interface PlanOption extends Plan {
  interval: number;
  intervalType: string;
  /** Whole units */
  amount: number;
  currency: string;
  /** Sold in the gateway's own window. */
  externalPaymentPrice?: PlanPrice;
  /** Sold on the service's web page. */
  attributedCheckoutPrice?: PlanPrice;
  promotion?: PlanPromotion;
}

/** "DAY", "WEEK", "MONTH", "YEAR", and "OTHER" for what is billed every few of them. */
export type PlansByInterval = Record<string, PlanOption[]>;
