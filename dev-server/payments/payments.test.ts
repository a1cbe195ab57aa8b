/*
 * Drives the payment routes through backend.handle, without a network and with a clock that stands
 * still until wait moves it. Each run gets a backend of its own from setUp. A web purchase goes
 * from the checkout to the posted card; then the status is read at once and the account two
 * minutes later.
 */
import { createBackend } from '../backend.ts';
import { seededLogins } from '../data/accounts.ts';
import { plans } from '../data/plans.ts';

const { uid } = seededLogins.noPlan;
const SECOND = 1000;
const yearlyBeacon = plans.premium.prices.find(({ gateway }) => gateway === 'PAYU')?.uuid;

/**
 * From 31 January 2027 twelve months reach 31 January 2028; the time of day is left open, as it
 * depends on when the payment is confirmed.
 */
const yearOfBeacon = {
  plan: { uuid: plans.premium.rights.uuid, expireAt: expect.stringMatching(/^2028-01-31/) },
};

function setUp() {
  let time = Date.UTC(2027, 0, 31);
  const backend = createBackend({ now: () => time });
  const token = Buffer.from(JSON.stringify({ sub: uid })).toString('base64url');
  const headers = { authorization: `Bearer e30.${token}.`, 'content-type': 'application/json' };
  const ask = (method: string, url: string, body?: object) =>
    backend.handle({ method, url, headers, body: JSON.stringify(body) });
  const wait = (seconds: number) => {
    time += seconds * SECOND;
  };
  return { backend, ask, wait };
}

// Card 3184 is confirmed after 70 seconds, so its status is unfinished at first, while the wait of
// 120 seconds covers it. The row of the declined card asks only for the same uid.
it.each([
  ['4242', 'success', { checkoutFinished: true, checkoutSuccess: true }, yearOfBeacon],
  ['3184', 'in-progress', { checkoutFinished: false, checkoutSuccess: false }, yearOfBeacon],
  ['0002', 'failed', { checkoutFinished: true, checkoutSuccess: false }, { uid }],
])('in the web shop the card %s leads to "%s"', async (card, end, status, account) => {
  const { backend, ask, wait } = setUp();
  await ask('POST', '/api/payments/attributed-checkout', { priceUuid: yearlyBeacon });
  const [contextId] = Object.keys(backend.state.purchases);
  const page = `/android/buy/${contextId}`;
  expect(await backend.handle({ method: 'POST', url: page, body: `card=${card}` })).toMatchObject({
    headers: { location: `${page}/${end}` },
  });
  const path = `/api/payments/attributed-checkout?contextId=${contextId}`;
  expect(await ask('GET', path)).toMatchObject({ body: status });
  wait(120);
  expect(await ask('GET', '/api/user/current')).toMatchObject({ body: account });
});

it('takes each prepaid PIN once', async () => {
  const { ask, wait } = setUp();
  const redeem = () => ask('POST', '/api/prepaid/pin', { pin: 'LANTERN1' });
  expect(await redeem()).toMatchObject({ body: { success: true } });
  expect(await redeem()).toMatchObject({ body: { code: 'gift_card_already_redeemed' } });
  // The second attempt comes before the clock moves, so its refusal doesn't depend on the plan
  // having taken effect.
  wait(5);
  expect(await ask('GET', '/api/user/current')).toMatchObject({ body: { planMetadata: { name: 'Flame' } } });
});
