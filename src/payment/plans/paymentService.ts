/*
 * Gets the plans that can be bought, grouped by billing period, and tells whether prepaid codes
 * may be redeemed. Callers go through paymentService, which picks one of two implementations at
 * each call: one asks the backend, the other offers nothing. Plans pass from the query through the
 * interest filter and the split into options to the grouping.
 */
import { insist } from '@/core/api/insist';
import { captureError, Severity } from '@/core/errors/captureError';
import { soldGateways } from '@/payment/gateways';
import { getPrepaidSettings } from '@/payment/prepaid/service';
import { checkout } from '@/platform/checkout';
import { filterPlansByInterests, toPlanOptions } from './planOptions';
import { mapPlansByInterval } from './plansByInterval';
import type { PlansByInterval } from './records';
import { getAnyPlans } from './service';

interface PaymentService {
  /** Rejects when the plans can't be had, after reporting it; nothing when none is sold. */
  fetchAvailablePlans(choice: { interests?: readonly string[] }): Promise<PlansByInterval | undefined>;
  canRedeemPrepaids(): Promise<boolean>;
}

/**
 * Built once, as the query that getAnyPlans appends to its path.
 */
const SOLD_GATEWAYS = soldGateways.map((name) => `gateway[]=${name}`).join('&');

export const AndroidPaymentService: PaymentService = {
  async fetchAvailablePlans({ interests }) {
    try {
      const plans = filterPlansByInterests(await getAnyPlans(SOLD_GATEWAYS), interests);
      return mapPlansByInterval(plans.flatMap(toPlanOptions));
    } catch (error) {
      captureError(error, 'fetchAvailablePlans/getPlans', Severity.Error);
      throw error;
    }
  },
  // A failure is reported and then counts as a no, so callers get no rejection here, unlike with
  // the plans above.
  async canRedeemPrepaids() {
    try {
      return (await insist(getPrepaidSettings)).isUsageAllowed === true;
    } catch (error) {
      captureError(error, 'PaymentService/android/canRedeemPrepaids', Severity.Error);
      return false;
    }
  },
};

export const iOSPaymentService: PaymentService = {
  fetchAvailablePlans: async () => undefined,
  canRedeemPrepaids: async () => false,
};

/**
 * Reads current only inside its methods, so that constant may be declared further down.
 */
export const paymentService: PaymentService = {
  fetchAvailablePlans: (choice) => current().fetchAvailablePlans(choice),
  canRedeemPrepaids: () => current().canRedeemPrepaids(),
};

const current = () => (checkout.isAllowed() ? AndroidPaymentService : iOSPaymentService);
