import { expect, test } from './viewer.ts';

// They open the app without a connection.
test.use({ serviceWorkers: 'allow' });

test('a film that was downloaded goes on without a connection, also when the app is opened again', async ({
  page,
  viewer,
  context,
}) => {
  await viewer.signIn('solo');
  await expect(page.getByRole('heading', { name: 'Trending now' })).toBeVisible();
  await page.goto('/movie/the-last-ferry-north/the-last-ferry-north');
  await viewer.press('Download');
  await page.getByText('HD (720p)').click();
  await page.getByRole('button', { name: 'Download', exact: true }).last().click();
  await viewer.openTab('My stuff');
  await viewer.openTab('Downloads');
  await expect(page.getByRole('button', { name: 'Downloading: The Last Ferry North' })).toBeVisible();
  const menu = page.getByRole('button', { name: 'Downloaded: The Last Ferry North' });
  await expect(menu).toBeVisible({ timeout: 60_000 });

  await viewer.press('The Last Ferry North, Watch');
  await viewer.expectFilmToPlay();
  await expect.poll(() => page.evaluate(() => caches.match('/').then(Boolean))).toBe(true);
  await context.setOffline(true);
  await viewer.expectFilmToPlay();

  await page.goto('/');
  await viewer.press('Go to downloads');
  await viewer.press('The Last Ferry North, Watch');
  await viewer.expectFilmToPlay();
  await viewer.pressInPlayer('Go back');
  await menu.click();
  await viewer.press('Delete download');
  await expect(page.getByText('No videos downloaded yet')).toBeVisible();
});
