import { expect, test } from './viewer.ts';

test('the home page is there again after a title that was pressed while it still scrolled', async ({
  page,
}) => {
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Trending now' })).toBeVisible();
  await page.mouse.move(200, 500);
  const row = page.getByRole('link', { name: 'Turn it up' });
  await expect(async () => {
    await page.mouse.wheel(0, 400);
    await expect(row).toBeAttached({ timeout: 300 });
  }).toPass();
  const tile = row.locator('xpath=following::*[@role="button"][1]');
  await tile.scrollIntoViewIfNeeded();
  // A click of the test's own would wait until the tile stands still.
  await tile.evaluate((button: HTMLElement) => {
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
  await expect(page.getByRole('button', { name: /^Meridian Nine/ })).toBeHidden();
});
