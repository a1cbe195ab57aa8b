/*
 * Takes a user without a plan from a film to the payment window, which is an iframe. The first
 * test goes through the whole purchase with a promo code and a declined payment; the second opens
 * the window in two tabs and stops before paying.
 */
import { expect, test, Viewer } from './viewer.ts';

test('who lacks a plan for a film buys one, and watches', async ({ page, viewer }) => {
  await viewer.signIn('noPlan');
  await expect(page.getByRole('heading', { name: 'Trending now' })).toBeVisible();
  // The title can stand in several rows, and a click on more than one match would fail.
  await page.getByRole('button', { name: 'Gravel Saints' }).first().click();
  await viewer.press('Upgrade to watch');
  await viewer.openTab('Year');
  await page.getByText('Flame').click();
  await viewer.press('Continue');
  await page.getByPlaceholder('Enter promo code').fill('LANTERN20');
  await viewer.press('Apply');
  await viewer.press('OK');
  await expect(page.getByText('Total today')).toBeVisible();
  await viewer.press('Pay');

  const gateway = page.frameLocator('iframe');
  await gateway.getByText('Is declined').click();
  // The amount in the button's name also checks the total that was handed over after the promo
  // code.
  await gateway.getByRole('button', { name: 'Pay £71.92' }).click();
  await expect(gateway.getByText('Your bank declined the payment')).toBeVisible();
  // The refusal chosen above holds for one attempt: the same button, pressed again with nothing
  // else changed, goes through.
  await gateway.getByRole('button', { name: 'Pay £71.92' }).click();

  await expect(page.getByText('Payment successful')).toBeVisible();
  await viewer.press('Start watching');
  await viewer.press('Watch');
  await viewer.expectFilmToPlay();
});

test('the newest payment window of a browser closes the one before', async ({ page, viewer, context }) => {
  await viewer.signIn('noPlan');
  await expect(page.getByRole('heading', { name: 'Trending now' })).toBeVisible();
  const pay = async (tab: Viewer) => {
    await tab.page.goto('/movie/any/gravel-saints');
    for (const button of ['Upgrade to watch', 'Continue', 'Pay']) await tab.press(button);
  };
  await pay(viewer);
  await expect(page.locator('iframe')).toBeVisible();

  // A page of the same context shares its cookies and storage, so this tab is signed in already.
  const other = new Viewer(await context.newPage());
  await pay(other);
  // The second tab is asked first. Only after its answer does its window open and the first tab's
  // go.
  await other.page.getByRole('alertdialog').getByRole('button', { name: 'Pay' }).click();
  await expect(other.page.locator('iframe')).toBeVisible();
  await expect(page.locator('iframe')).toBeHidden();
});
