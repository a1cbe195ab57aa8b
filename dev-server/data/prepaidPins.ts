/*
 * Looks up prepaid PINs, which lead either to a plan and a duration or to the reason for a
 * refusal.
 */
import { plans } from './plans.ts';

const DAY = 24 * 60 * 60 * 1000;

interface PrepaidPin {
  plan?: (typeof plans)[keyof typeof plans];
  /**
   * In milliseconds; 0 for the PINs that are refused.
   */
  validFor: number;
  /** Why it can't be redeemed. */
  refusal?: string;
}

/** Each works once for the whole server. */
const pins: Record<string, PrepaidPin | undefined> = {
  LANTERN1: { plan: plans.standard, validFor: 30 * DAY },
  BEACON90: { plan: plans.premium, validFor: 90 * DAY },
  USEDCARD: { validFor: 0, refusal: 'gift_card_already_redeemed' },
  OLDCARD1: { validFor: 0, refusal: 'gift_card_invalid_redemption_date' },
};

/**
 * Upper-cased first, so "lantern1" finds LANTERN1. Anything but a string gives undefined.
 */
export const findPin = (pin: unknown) => (typeof pin === 'string' ? pins[pin.toUpperCase()] : undefined);
