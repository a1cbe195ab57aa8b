import type { PlanPrice } from '../../src/payment/plans/records.ts';
import { findPrice, onPlan, subscribedTo } from '../data/plans.ts';
import { findPin } from '../data/prepaidPins.ts';
import type { Account, Purchase, State } from '../types.ts';

const SECOND = 1000;

/** How long the bank takes to confirm a payment, by the card's last digits; it declines all other cards. */
const confirmationTimes: Record<string, number | undefined> = {
  '4242': 2 * SECOND,
  // Longer than the client counts down, shorter than it waits.
  '3184': 70 * SECOND,
};

export function addPurchase(state: State, purchase: Omit<Purchase, 'id' | 'status'>): Purchase {
  const added: Purchase = { ...purchase, id: crypto.randomUUID(), status: 'open' };
  state.purchases[added.id] = added;
  return added;
}

/** The customer has agreed; the account hears of it when the gateway has confirmed. */
export function pay(purchase: Purchase, card: string, now: number) {
  const time = confirmationTimes[card];
  purchase.card = card;
  purchase.status = time === undefined ? 'declined' : 'processing';
  purchase.confirmsAt = now + (time ?? 0);
}

/** Everything that the gateways have confirmed by now takes effect. */
export function confirmPurchases(state: State, now: number) {
  for (const purchase of Object.values(state.purchases)) {
    if (purchase.status !== 'processing' || (purchase.confirmsAt ?? 0) > now) continue;
    purchase.status = 'confirmed';
    if (purchase.card) state.cards[purchase.uid] = purchase.card;
    const account = state.accounts[purchase.uid];
    if (account) Object.assign(account, whatIsBought(purchase, now));
  }
}

function whatIsBought({ priceUuid, pin }: Purchase, now: number): Partial<Account> {
  const prepaid = findPin(pin);
  if (prepaid?.plan) {
    const until = new Date(now + prepaid.validFor).toISOString();
    return { ...onPlan(prepaid.plan, until), subscription: undefined };
  }
  const sold = findPrice(priceUuid);
  if (!sold) return {};
  const until = endOfPeriod(sold.price, now);
  return { ...onPlan(sold.plan, until), subscription: subscribedTo(sold.plan, sold.price, until) };
}

function endOfPeriod({ interval, intervalMultiplier }: PlanPrice, now: number) {
  const end = new Date(now);
  end.setUTCMonth(end.getUTCMonth() + intervalMultiplier * (interval === 'YEAR' ? 12 : 1));
  return end.toISOString();
}
