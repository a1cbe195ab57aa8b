/*
 * Checks what a viewer finds after going back or closing a dialog: the scroll position, the list,
 * the history and the keyboard's focus. The journeys move by the browser's own history as well as
 * by the tabs. Each waits for a page to show before it leaves it, so that every step starts from a
 * settled one.
 */
import { expect, test } from './viewer.ts';

test('the home page is there again after a title that was pressed while it still scrolled', async ({
  page,
}) => {
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Trending now' })).toBeVisible();
  await page.mouse.move(200, 500);
  const row = page.getByRole('link', { name: 'Turn it up' });
  // The row isn't in the page until the list has scrolled near it, so each try scrolls 400 pixels
  // further and waits only briefly.
  await expect(async () => {
    await page.mouse.wheel(0, 400);
    await expect(row).toBeAttached({ timeout: 300 });
  }).toPass();
  const tile = row.locator('xpath=following::*[@role="button"][1]');
  await tile.scrollIntoViewIfNeeded();
  // A click of the test's own would wait until the tile stands still.
  await tile.evaluate((button: HTMLElement) => {
    // Scroll events of an inner list don't bubble, so only a capturing listener on the document
    // hears them. It clicks once, at the first event of the small turn of the wheel below.
    document.addEventListener('scroll', () => button.click(), { capture: true, once: true });
  });
  await page.mouse.wheel(0, 20);
  await expect(page.getByRole('button', { name: 'Watch Trailer' })).toBeVisible();
  // The hidden list hears of the scroll's end, and on its return drops what it takes to be out of view: both late.
  await page.waitForTimeout(300);
  await page.goBack();
  await page.waitForTimeout(1000);
  await expect(tile).toBeInViewport();
});

test('a list that a parent has opened holds nothing for adults when a child goes back to it', async ({
  page,
  viewer,
}) => {
  await viewer.signIn('family');
  await viewer.press('Anna');
  await page.getByRole('link', { name: 'Trending now' }).click();
  await expect(page.getByRole('button', { name: /^Meridian Nine/ })).toBeVisible();
  await viewer.openTab('Profile');
  await viewer.press('Lucy');
  await expect(page.getByRole('button', { name: /^Lucy/ })).toBeVisible();

  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Trending now' })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Extra Time/ })).toBeVisible();
  // A list that is still empty would pass this too, so the title that Lucy may see is awaited
  // first.
  await expect(page.getByRole('button', { name: /^Meridian Nine/ })).toBeHidden();
});

test('the browser’s back leads through all that was seen, whatever the tabs have kept open', async ({
  page,
  viewer,
}) => {
  // Pages that the tabs keep open stay in the document, so a name can match hidden buttons as
  // well.
  const pressTitle = (name: string) =>
    page.getByRole('button', { name }).filter({ visible: true }).first().click();
  const see = (title: RegExp) => expect(page).toHaveTitle(title);

  await page.goto('/');
  await pressTitle('House of Vantar');
  await see(/^House of Vantar/);
  await viewer.openTab('Search');
  await see(/^Search/);
  await viewer.searchFor('tide');
  await pressTitle('Tidewrack');
  await see(/^Tidewrack/);
  await viewer.openTab('Home');
  await see(/^House of Vantar/);

  // Opening the Home tab added a step of its own, although it showed House of Vantar again. So the
  // way back is Tidewrack, Search, House of Vantar and then the home page.
  for (const title of [/^Tidewrack/, /^Search/, /^House of Vantar/, /^Lanterna$/]) {
    await page.goBack();
    await see(title);
  }
  await viewer.openTab('Search');
  await expect(viewer.searchBox()).toHaveValue('tide');
});

test('by keyboard what lies behind is out of reach, and who comes back is where they were', async ({
  page,
  viewer,
}) => {
  await page.goto('/auth/login');
  await page.getByRole('textbox', { name: 'Enter your email address' }).fill('free@example.com');
  const password = page.getByRole('textbox', { name: 'Password' });
  await password.fill('wrong-password');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alertdialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(password).toBeFocused();

  await viewer.submitPassword();
  await expect(page.getByRole('heading', { name: 'Trending now' })).toBeVisible();
  await page.goto('/movie/any/gravel-saints');
  const upgrade = page.getByRole('button', { name: 'Upgrade to watch' });
  await upgrade.press('Enter');
  const redeem = page.getByRole('button', { name: 'Redeem code' });
  await expect(redeem).toBeVisible();
  // If the page behind could be reached, the focus might land there instead of on the dialog's own
  // button.
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Close' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(upgrade).toBeFocused();

  // The dialog is a step in the history, so going forward opens it again. Nobody pressed the
  // button this time, yet the focus must return to it.
  await page.goForward();
  await expect(redeem).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(upgrade).toBeFocused();
});
