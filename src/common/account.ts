export const AuthenticationProvider = {
  FACEBOOK: 'FACEBOOK',
  TWITTER: 'TWITTER',
  GOOGLE: 'GOOGLE',
  APPLE: 'APPLE',
  EMAIL_PASSWORD: 'EMAIL_PASSWORD',
  PHONE_NUMBER: 'PHONE_NUMBER',
  ORVANE_SSO: 'ORVANE_SSO',
} as const;
export type AuthenticationProvider = (typeof AuthenticationProvider)[keyof typeof AuthenticationProvider];

/** Sign-in methods that are a partner's single sign-on. */
export const SSO_AUTH_PROVIDERS: readonly string[] = [AuthenticationProvider.ORVANE_SSO];

const SOCIAL_PROVIDER_NAMES = new Map<string, AuthenticationProvider>([
  ['google.com', AuthenticationProvider.GOOGLE],
  ['twitter.com', AuthenticationProvider.TWITTER],
  ['facebook.com', AuthenticationProvider.FACEBOOK],
  ['apple.com', AuthenticationProvider.APPLE],
]);

/** What the identity provider calls the social sign-ins. */
export const SOCIAL_AUTH_PROVIDERS_IDS: readonly string[] = [...SOCIAL_PROVIDER_NAMES.keys()];

export function getSocialProviderName(providerId: string): AuthenticationProvider | '' {
  return SOCIAL_PROVIDER_NAMES.get(providerId) ?? '';
}

export function isUserLoggedBySocials(providerId?: string) {
  return providerId !== undefined && SOCIAL_PROVIDER_NAMES.has(providerId);
}

/** A profile's whole interest list when its viewer chose none. */
export const NO_PREFERENCE = 'no_preference';

export const PaymentGateway = {
  Payu: 'PAYU',
  Stripe: 'STRIPE',
  Apple: 'APPLE',
  Google: 'GOOGLE',
  RAZORPAY: 'RAZORPAY',
  Amazon: 'AMAZON',
  CCBILL: 'CCBILL',
  ROKU: 'ROKU',
} as const;
export type PaymentGateway = (typeof PaymentGateway)[keyof typeof PaymentGateway];

export const DiscountType = {
  PERIOD: 'PERIOD',
  PERCENTAGE: 'PERCENTAGE',
  AMOUNT: 'AMOUNT',
} as const;
export type DiscountType = (typeof DiscountType)[keyof typeof DiscountType];

export const PromotionType = {
  PRE_APPLIED: 'PRE_APPLIED',
  COUPON: 'COUPON',
} as const;
export type PromotionType = (typeof PromotionType)[keyof typeof PromotionType];

/** The account plays on as many devices as its plan allows. */
export const STREAM_CONCURRENCY_ERROR_CODE = 'stream/limit-exceeded';

export const StreamError = { STREAM_CONCURRENCY_ERROR_CODE } as const;
export type StreamError = (typeof StreamError)[keyof typeof StreamError];

/** Picture heights; an enumeration of the language because names are also looked up by height. */
export enum Resolution {
  SD270 = 270,
  SD360 = 360,
  SD540 = 540,
  HD = 720,
  FHD = 1080,
  UHD = 2160,
}

export function getHighestAvailableResolutionOnPlan(
  qualities: readonly (string | number)[] = [],
  cap?: number,
) {
  const heights = qualities.map(Number).filter(Number.isFinite);
  return Math.min(Math.max(Resolution.SD540, ...heights), cap || Resolution.UHD);
}
