/*
 * Brings two new users in, one by email and one through Google's popup. The first goes on through
 * tastes, plan and payment until the film plays; the second stops at the question about tastes,
 * which shows that the account is new.
 */
import { expect, test } from './viewer.ts';

test('a newcomer makes an account, chooses a plan, and watches', async ({ page, viewer }) => {
  await page.goto('/movie/gravel-saints/gravel-saints');
  await viewer.press('Sign in');
  await viewer.press('New to Lanterna? Register now');
  await page.getByRole('textbox', { name: 'Email address' }).fill('newcomer@example.com');
  await page.getByRole('textbox', { name: 'Password' }).fill('a new password');
  await viewer.press('Register');

  await page.getByText('Documentaries').click();
  await viewer.press('Continue');
  await page.getByText('Flame').click();
  await viewer.press('Continue');
  await viewer.press('Pay');
  // The pattern takes any amount, so a changed price doesn't break this test.
  await page
    .frameLocator('iframe')
    .getByRole('button', { name: /^Pay £/ })
    .click();
  await expect(page.getByText('Payment successful')).toBeVisible();
  await viewer.press('Start watching');
  await viewer.press('Watch');
  await viewer.expectFilmToPlay();
});

test('somebody new signs in with Google in one press', async ({ viewer, page }) => {
  await page.goto('/auth/login');
  // The popup is awaited from before the press, as it may open at once.
  const [provider] = await Promise.all([page.waitForEvent('popup'), viewer.press('Continue with Google')]);
  await provider.getByText('Somebody new', { exact: true }).click();
  await expect(page.getByText('What do you like to watch?')).toBeVisible();
});
