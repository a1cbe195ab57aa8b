/*
 * Follows one film from its download to its deletion, and the position it was left at through
 * every change of connection. The order matters: the film and the start page must both be stored
 * before the connection is cut, and the download is deleted before the last part, so that the
 * position has to outlive it.
 */
import { expect, test } from './viewer.ts';

// They open the app without a connection.
test.use({ serviceWorkers: 'allow' });

test('a downloaded film goes on where it was left: without a connection, after a new start, and online again', async ({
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
  // The reload interrupts the page in the middle of the download, which must still come to its
  // end.
  await page.reload();
  await viewer.openTab('Downloads');
  const menu = page.getByRole('button', { name: 'Downloaded: The Last Ferry North' });
  await expect(menu).toBeVisible({ timeout: 60_000 });

  await viewer.press('The Last Ferry North, Watch');
  await viewer.expectFilmToPlay();
  // Without a stored start page, opening "/" offline further down would fail.
  await expect.poll(() => page.evaluate(() => caches.match('/').then(Boolean))).toBe(true);
  await context.setOffline(true);
  await viewer.jumpTo(0.5);
  await viewer.expectFilmToPlay();
  const left = (await viewer.filmPosition()) ?? 0;
  await viewer.pressInPlayer('Go back');

  // Playback may resume a few seconds early: a film left at 300 passes from just above 294.
  const goesOn = () => expect.poll(viewer.filmPosition).toBeGreaterThan(left - 6);
  await page.goto('/');
  // Chromium doesn't tell a page that is opened without a connection.
  const devtools = await context.newCDPSession(page);
  // With -1 the throughput isn't limited.
  const conditions = { latency: 0, downloadThroughput: -1, uploadThroughput: -1 };
  await devtools.send('Network.overrideNetworkState', { offline: true, ...conditions });
  await viewer.press('Go to downloads');
  await viewer.press('The Last Ferry North, Watch');
  await goesOn();
  await viewer.pressInPlayer('Go back');
  await menu.click();
  await viewer.press('Delete download');
  await expect(page.getByText('No videos downloaded yet')).toBeVisible();

  await context.setOffline(false);
  // The connection was cut in two ways, so both have to be undone.
  await devtools.send('Network.overrideNetworkState', { offline: false, ...conditions });
  await viewer.openTab('Home');
  await viewer.press('Resume');
  await goesOn();
});
