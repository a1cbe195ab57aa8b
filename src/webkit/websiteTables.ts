// What the service's websites know of plans, payments and refusals, beside what they share with the client.

import { PaymentGateway } from '@/common/account';

/**
 * Tables marked `as const` come with a type of the same name, so one import serves both as a value
 * and as a type. Without `as const` the values would widen to `string`, and the type would accept
 * any text.
 */
export const AssetAccessType = { FREE: 'FREE', PAID: 'PAID' } as const;
/**
 * Works out to 'FREE' | 'PAID'; an entry added to the table joins the type by itself.
 */
export type AssetAccessType = (typeof AssetAccessType)[keyof typeof AssetAccessType];

export const ComponentType = {
  CONTINUE_WATCHING: 'CONTINUE_WATCHING',
  CAROUSEL: 'CAROUSEL',
  JUMBOTRON: 'JUMBOTRON',
} as const;
export type ComponentType = (typeof ComponentType)[keyof typeof ComponentType];

/** Days; an enumeration of the language because names are also looked up by number. */
export enum Period {
  /**
   * The numbers work in both directions: `Period.WEEK` is 7 and `Period[7]` is "WEEK". Values must
   * therefore stay distinct, or a number would find only the last of its names.
   */
  DAY = 1,
  WEEK = 7,
  /**
   * Fixed lengths, not those of the calendar: twelve months make 360 days, five fewer than `YEAR`.
   */
  MONTH = 30,
  YEAR = 365,
}

/**
 * The values are in lower case, unlike the keys, so a code in capitals has to be lowered before
 * comparing.
 */
export const Currency = { USD: 'usd', PLN: 'pln' } as const;
export type Currency = (typeof Currency)[keyof typeof Currency];

/**
 * Shares its names with `Period` but holds words: `IntervalType.WEEK` is "week", where
 * `Period.WEEK` is 7.
 */
export const IntervalType = { DAY: 'day', WEEK: 'week', MONTH: 'month', YEAR: 'year' } as const;
export type IntervalType = (typeof IntervalType)[keyof typeof IntervalType];

export const CouponType = { MULTI: 'MULTI', SINGLE: 'SINGLE' } as const;
export type CouponType = (typeof CouponType)[keyof typeof CouponType];

export const PaymentProvider = { NATIVE: 'NATIVE', ATTRIBUTED_CHECKOUT: 'ATTRIBUTED_CHECKOUT' } as const;
export type PaymentProvider = (typeof PaymentProvider)[keyof typeof PaymentProvider];

/** The web manages no subscription that a store sold; the client's own list is shorter. */
export const EXTERNAL_PAYMENT_PROVIDERS: readonly PaymentGateway[] = [
  PaymentGateway.Amazon,
  PaymentGateway.Google,
  PaymentGateway.Apple,
  PaymentGateway.ROKU,
];

export const TaxProductTypes = { PLAN: 'PLAN' } as const;
export type TaxProductTypes = (typeof TaxProductTypes)[keyof typeof TaxProductTypes];

/**
 * MIME types of the two streaming manifests, DASH and HLS.
 */
export const VideoType = { MPD: 'application/dash+xml', M3U8: 'application/x-mpegURL' } as const;
export type VideoType = (typeof VideoType)[keyof typeof VideoType];

export const BillingNameValue = { NAME: 'name', SURNAME: 'surname' } as const;
export type BillingNameValue = (typeof BillingNameValue)[keyof typeof BillingNameValue];

/**
 * The values are spelled differently from the keys: `POSTAL_CODE` is "postalCode", and `LINE_1` is
 * "line1" without an underscore.
 */
export const BillingAddressValue = {
  LINE_1: 'line1',
  LINE_2: 'line2',
  CITY: 'city',
  STATE: 'state',
  POSTAL_CODE: 'postalCode',
  COUNTRY: 'country',
} as const;
export type BillingAddressValue = (typeof BillingAddressValue)[keyof typeof BillingAddressValue];

/** Why the backend refuses to play an asset. */
export const PlaybackValidationErrorCode = {
  ASSET_NOT_AVAILABLE_IN_USER_PLAN: 'asset_access_forbidden/asset_not_available_in_user_plan',
  ASSET_NOT_AVAILABLE_IN_USER_REGION: 'asset_access_forbidden/asset_not_available_in_user_region',
  PLAN_NOT_AVAILABLE_IN_USER_REGION: 'asset_access_forbidden/plan_not_available_in_user_region',
  PLAN_NOT_AVAILABLE_FOR_USER_PLATFORM: 'asset_access_forbidden/plan_not_available_for_user_platform',
  USER_AGE_RESTRICTION_EXCEEDED: 'asset_access_forbidden/user_age_restriction_exceeded',
  USER_ACCESS_TO_PLAN_EXPIRED: 'asset_access_forbidden/user_access_to_plan_expired',
  USER_UNREGISTERED: 'asset_access_forbidden/user_unregistered',
  USER_HAS_NO_PLAN: 'asset_access_forbidden/user_has_no_plan',
} as const;
/**
 * A union of the whole strings, including the part before the slash, so a bare "user_has_no_plan"
 * doesn't match.
 */
export type PlaybackValidationErrorCode =
  (typeof PlaybackValidationErrorCode)[keyof typeof PlaybackValidationErrorCode];

export const primaryColor = '#F6D917';

interface TaxedProduct {
  price?: { amount: number; netPrice?: number; currency: string };
  productUuid?: string;
  type: TaxProductTypes;
}

/**
 * Takes the net price where there is one: an amount of 1200 with a net price of 1000 gives 1000.
 * When the net price is missing or 0, the amount is used.
 */
export function mapTaxProduct({ price, productUuid, type }: TaxedProduct) {
  // Both are needed for a result, so callers must expect undefined. A price whose amount is 0
  // still passes, because the object is tested and not the number.
  if (!price || !productUuid) return undefined;
  return { uuid: productUuid, amount: price.netPrice || price.amount, currency: price.currency, type };
}
