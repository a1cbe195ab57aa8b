/*
 * Plays the payment service, its gateway and its web shop around one shared table of purchases.
 * The app's routes add a purchase and hand out its id; the public pages find it by that id, take a
 * card and pay it. The app then learns the outcome by asking for the status. Prepaid PINs join the
 * same table but skip the payment page.
 */
import { gateways } from '../../src/payment/gateways.ts';
import { findPrice, plansOf } from '../data/plans.ts';
import { findPin } from '../data/prepaidPins.ts';
import { languageOf } from '../language.ts';
import { calculate } from '../payments/calculate.ts';
import { gatewayPage, paymentPage, resultPage, returnToApp } from '../payments/pages.ts';
import { addPurchase, confirmPurchases, pay } from '../payments/purchases.ts';
import { refuse } from '../refuse.ts';
import type { Account, Answer, Context, Purchase, Request, Route, Routes } from '../types.ts';

const CREATION_FROZEN = 'gateway/razorpay/subscription_creation_frozen';

type AccountRoute = (account: Account, request: Request, context: Context) => Answer;

/**
 * Runs a route only for a viewer with an account and hands that account over, so the routes inside
 * needn't check for it.
 */
const forAccount =
  (route: AccountRoute): Route =>
  (request, context) =>
    request.viewer.account ? route(request.viewer.account, request, context) : refuse(404, 'user_not_found');

/**
 * Gives an empty record for a missing body, so a field read from it is just undefined.
 */
const fieldsOf = (body: unknown) =>
  (typeof body === 'object' && body !== null ? body : {}) as Record<string, unknown>;

/** What the gateway's window is opened with. */
const checkoutOptions = ({ id }: Purchase, { email }: Account, description: string) => ({
  subscription_id: id,
  name: 'Lanterna',
  description,
  prefill: { email },
  theme: { color: '#ffb454' },
});

export const routes: Routes = {
  'GET /payments/plan/v2': (request) => ({
    body: plansOf(request.query.getAll('gateway[]'), languageOf(request)),
  }),

  'GET /payments/offer': () => ({ body: { offerId: 'offer_none' } }),

  'POST /payments/price/:priceId/calculation': ({ params, body }) => {
    const sold = findPrice(params.priceId);
    return sold ? { body: calculate(sold.price, fieldsOf(body).coupon) } : refuse(404, 'price_not_found');
  },

  'GET /payments/subscription': ({ viewer }) => ({ body: viewer.account?.subscription }),

  'DELETE /payments/subscription': forAccount(({ subscription }) => {
    if (!subscription) return refuse(404, 'no_subscription');
    // Only marks the subscription, which stays on the account and is still returned afterwards.
    subscription.isCancelationScheduled = true;
    return { status: 204 };
  }),

  'GET /payments/card': ({ viewer }, { state }) => {
    const card = state.cards[viewer.uid ?? ''];
    if (!card) return refuse(404, 'no_card');
    // One gateway masks the number itself, the others give its last digits.
    const { gateway } = viewer.account?.subscription ?? {};
    // A kept "1234" becomes "**** **** **** 1234" for a gateway that gives the number. For others,
    // or without a subscription, it is returned as kept.
    return { body: gateway && gateways[gateway].card === 'number' ? `**** **** **** ${card}` : card };
  },

  'POST /payments/subscription/create': forAccount((account, { body }, { state }) => {
    const { priceId, couponCode } = fieldsOf(body);
    const sold = findPrice(priceId);
    // A price sold on a page is refused here as if unknown. The attributed checkout has the
    // opposite check, so each price can be bought by just one of the two ways.
    if (!sold || gateways[sold.price.gateway].sells !== 'in a window') return refuse(404, 'price_not_found');
    const { uid } = account;
    // Only a purchase being processed blocks a new one; one that was opened and abandoned doesn't.
    const isBusy = Object.values(state.purchases).some(
      (other) => other.uid === uid && other.status === 'processing',
    );
    if (isBusy) return refuse(409, CREATION_FROZEN);
    // The full amount stands in only when there is no net price; a net price of 0 is kept.
    const amount = calculate(sold.price, couponCode).netPrice ?? sold.price.amount;
    const purchase = addPurchase(state, { uid, priceUuid: sold.price.uuid, amount });
    return { body: { data: checkoutOptions(purchase, account, sold.plan.name) } };
  }),

  'POST /payments/subscription/payment-method': forAccount((account, _, { state }) => {
    // Changing the card is a purchase of nothing: no price, amount 0. It gets an id that the
    // gateway's window can open like any other.
    const purchase = addPurchase(state, { uid: account.uid, amount: 0 });
    const options = checkoutOptions(purchase, account, 'Another card');
    return { body: { data: { ...options, subscription_card_change: true } } };
  }),

  'POST /payments/attributed-checkout': forAccount(({ uid }, { body }, { state }) => {
    const sold = findPrice(fieldsOf(body).priceUuid);
    if (!sold || gateways[sold.price.gateway].sells !== 'on a page') return refuse(404, 'price_not_found');
    const { uuid: priceUuid, amount } = sold.price;
    return { body: { contextId: addPurchase(state, { uid, priceUuid, amount }).id } };
  }),

  'GET /payments/attributed-checkout': ({ query, viewer }, { state }) => {
    const purchase = state.purchases[query.get('contextId') ?? ''];
    // Somebody else's purchase gets the same answer as an unknown one.
    if (!purchase || purchase.uid !== viewer.uid) return refuse(404, 'context_not_found');
    const checkoutSuccess = purchase.status === 'confirmed';
    // Open and processing purchases both count as unfinished, so the app goes on asking. Declined
    // is finished without success, confirmed is finished with it.
    return { body: { checkoutFinished: checkoutSuccess || purchase.status === 'declined', checkoutSuccess } };
  },

  'GET /prepaid/settings': () => ({ body: { isUsageAllowed: true } }),

  'POST /prepaid/pin': forAccount(({ uid }, { body }, { state, now }) => {
    // Upper case makes a PIN typed in small letters match, and gives the list of redeemed ones a
    // single spelling.
    const pin = String(fieldsOf(body).pin).toUpperCase();
    const prepaid = findPin(pin);
    if (!prepaid) return refuse(404, 'gift_card_not_found');
    if (prepaid.refusal) return refuse(409, prepaid.refusal);
    if (state.redeemedPins.includes(pin)) return refuse(409, 'gift_card_already_redeemed');
    // Noted before the purchase is confirmed, so a second try during the wait is already refused.
    state.redeemedPins.push(pin);
    const purchase = addPurchase(state, { uid, pin, amount: 0 });
    // There is no card to pay with, so the purchase goes straight to processing, due for
    // confirmation three seconds from now.
    Object.assign(purchase, { status: 'processing', confirmsAt: now() + 3000 });
    return { body: { success: true } };
  }),
};

const html = (body: string): Answer => ({ body, headers: { 'content-type': 'text/html; charset=utf-8' } });
/**
 * After a 303 the browser fetches the new address with GET, so reloading the result doesn't send
 * the card again.
 */
const goTo = (location: string): Answer => ({ status: 303, headers: { location } });
/**
 * The form arrives as text such as "card=123&x=1", which gives "123"; without the field the card
 * is an empty text.
 */
const cardOf = (body: unknown) => new URLSearchParams(String(body)).get('card') ?? '';

/**
 * In milliseconds, like the clock it is subtracted from.
 */
const PATIENCE_OF_THE_SHOP = 5000;

/** The last part of the address that the shop leads to. */
const results: Record<Purchase['status'], string> = {
  open: 'login',
  declined: 'failed',
  processing: 'in-progress',
  confirmed: 'success',
};

/** The pages of the gateway, and of the service's own web shop. */
export const publicRoutes: Routes = {
  'GET /gateway': () => html(gatewayPage),

  'GET /gateway/:id': ({ params }, { state }) => {
    const purchase = state.purchases[params.id ?? ''];
    return purchase ? html(paymentPage(purchase, true)) : refuse(404, 'not_found');
  },

  'POST /gateway/:id': ({ params, body }, { state, now }) => {
    const purchase = state.purchases[params.id ?? ''];
    if (!purchase) return refuse(404, 'not_found');
    pay(purchase, cardOf(body), now());
    // After a refusal the payment page is shown again, now with the declined purchase; otherwise
    // the page that leads back to the app follows.
    return html(purchase.status === 'declined' ? paymentPage(purchase, true) : returnToApp);
  },

  'GET /android/buy/:id': ({ params }, { state }) => {
    const purchase = state.purchases[params.id ?? ''];
    // The id "unknown" needs no purchase behind it, because the route for results reads only the
    // last part of the address.
    return purchase ? html(paymentPage(purchase, false)) : goTo('/android/buy/unknown/login');
  },

  'POST /android/buy/:id': ({ params, body }, { state, now }) => {
    const purchase = state.purchases[params.id ?? ''];
    if (!purchase) return goTo('/android/buy/unknown/login');
    // As if the shop had kept its customer for a moment, to wait for a quick bank.
    pay(purchase, cardOf(body), now() - PATIENCE_OF_THE_SHOP);
    // Has to stand between paying and the redirect, which reads the status. It gets the real time,
    // while the payment was dated five seconds back. A purchase confirmed here leads to "success",
    // one still processing to "in-progress".
    confirmPurchases(state, now());
    return goTo(`/android/buy/${purchase.id}/${results[purchase.status]}`);
  },

  'GET /android/buy/:id/:result': ({ params }) => html(resultPage(params.result)),
};
