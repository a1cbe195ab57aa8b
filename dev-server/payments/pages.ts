/*
 * Builds the HTML of the checkout as strings: the card form, the result page and two small pages
 * that only run a script. gatewayPage announces "ready" to its parent window, waits for a message
 * with the subscription_id and replaces itself with the page under /gateway/ for that id.
 * paymentPage gets its wording from describe and posts the chosen card. All of them go through
 * page, which adds the shared style.
 */
import { findPrice } from '../data/plans.ts';
import type { Purchase } from '../types.ts';

/**
 * These digits are also the keys of confirmationTimes in purchases.ts, so the two lists must
 * agree; 0002 is declined because it has no entry there.
 */
const testCards = [
  ['4242', 'Pays'],
  ['3184', 'Pays after more than a minute'],
  ['0002', 'Is declined'],
];

const style = `
  * { box-sizing: border-box }
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; padding: 20px; font: 16px/1.5 system-ui, sans-serif; color: #1b1d24 }
  main { width: 100%; max-width: 400px; padding: 28px 24px 24px; border-radius: 20px; background: #fff; box-shadow: 0 24px 60px rgb(0 0 0 / 35%) }
  header { display: flex; justify-content: space-between; align-items: baseline; gap: 16px; margin-bottom: 24px }
  h1 { margin: 0; font-size: 19px; line-height: 1.3 }
  header p, small { margin: 2px 0 0; color: #6a6e7c; font-size: 14px }
  header strong { font-size: 21px; white-space: nowrap }
  fieldset { margin: 0; padding: 0; border: 0 }
  legend { padding: 0 0 8px; font-size: 14px; font-weight: 600 }
  label { display: flex; align-items: center; gap: 12px; margin-bottom: 8px; padding: 12px 14px; border: 1px solid #d9dbe2; border-radius: 12px; cursor: pointer }
  label:has(:checked) { border-color: #c4561a; box-shadow: 0 0 0 1px #c4561a }
  label small { display: block; margin: 0 }
  input { width: 18px; height: 18px; margin: 0; accent-color: #c4561a }
  button { width: 100%; height: 50px; margin-top: 12px; border: 0; border-radius: 12px; background: #c4561a; color: #fff; font: 600 16px system-ui, sans-serif; cursor: pointer }
  button.quiet { margin-top: 4px; background: none; color: #6a6e7c }
  .declined { margin: 0 0 16px; padding: 12px 14px; border-radius: 12px; background: #fdecea; color: #a3211a; font-size: 15px }
`;

const page = (title: string, content: string, background: string) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>${style} body { background: ${background} }</style>
${content}
</html>
`;

/**
 * The single quotes let the call stand in a script as well as in a double-quoted onclick; an
 * apostrophe in the message would end the text early.
 */
const tell = (message: string) => `parent.postMessage('${message}', '*')`;

/** Asks the app what is to be paid, then shows it. */
export const gatewayPage = page(
  'Checkout',
  `<script>
    onmessage = ({ data }) => location.replace('/gateway/' + encodeURIComponent(data.subscription_id));
    ${tell('ready')};
  </script>`,
  'transparent',
);

export const returnToApp = page('Checkout', `<script>${tell('authorised')}</script>`, 'transparent');

function describe({ priceUuid, amount }: Purchase) {
  const sold = findPrice(priceUuid);
  // A purchase whose price isn't found is shown as a change of card, with no sum.
  if (!sold) return { title: 'A new card', period: 'Nothing is charged today', sum: '', action: 'Save card' };
  const { currency, interval, intervalMultiplier: count } = sold.price;
  const unit = interval.toLowerCase();
  const money = new Intl.NumberFormat('en-GB', { style: 'currency', currency });
  // Amounts are in hundredths: 1999 is shown as 19.99 in the currency of the price.
  const sum = money.format(amount / 100);
  // A count of 3 with MONTH gives "Renews every 3 months", a count of 1 "Renews every month".
  const period = `Renews every ${count > 1 ? `${count} ${unit}s` : unit}`;
  return { title: `Lanterna ${sold.plan.name}`, period, sum, action: `Pay ${sum}` };
}

/** In the gateway's window it lies over the app, in the web shop it is a page of its own. */
export function paymentPage(purchase: Purchase, isWindow: boolean) {
  const { title, period, sum, action } = describe(purchase);
  // The card at index 0 starts out checked, so the form has a card to send even when nobody
  // chooses.
  const choices = testCards.map(
    ([digits, outcome], index) =>
      `<label><input type="radio" name="card" value="${digits}" ${index ? '' : 'checked'}><span>•••• ${digits}<small>${outcome}</small></span></label>`,
  );
  // The form has no action and so posts to the page's own address. Cancel stands outside it, so
  // that it tells the parent window and posts nothing.
  return page(
    title,
    `<main>
      <header><div><h1>${title}</h1><p>${period}</p></div><strong>${sum}</strong></header>
      ${purchase.status === 'declined' ? '<p class="declined" role="alert">Your bank declined the payment. Nothing was charged.</p>' : ''}
      <form method="post">
        <fieldset><legend>Test card</legend>${choices.join('')}</fieldset>
        <button>${action}</button>
      </form>
      ${isWindow ? `<button class="quiet" onclick="${tell('closed')}">Cancel</button>` : ''}
    </main>`,
    isWindow ? 'transparent' : '#0b0d12',
  );
}

/**
 * The keys are the endings of the addresses that the payment test expects after a card is posted.
 */
const results: Record<string, string | undefined> = {
  success: 'Thank you. Your plan is ready.',
  failed: 'The payment failed. Nothing was charged.',
  'in-progress': 'Your bank is still working on the payment.',
};

/**
 * Without a listed result the visitor is asked to sign in to the app again.
 */
export const resultPage = (result = '') =>
  page('Lanterna', `<main>${results[result] ?? 'Please sign in to the app again.'}</main>`, '#0b0d12');
