/*
 * Starts the client under failures of the backend, the network, the code's delivery and the
 * browser's storage, and checks that it tells the user or carries on. Where a failure is meant to
 * pass, it is lifted before the step that has to succeed.
 */
import { expect, test } from './viewer.ts';

test('a backend that fails at the start is asked again with "Reload"', async ({ page, viewer, request }) => {
  // Set on the server before the page opens, so that the very first calls fail. They go on failing
  // until the deletion below, which therefore comes before the press on the reload button.
  for (const call of ['GET /settings', 'GET /static/translations/:file']) {
    await request.post('/dev/failures', { data: { call, status: 503 } });
  }
  await page.goto('/');
  await expect(page.getByText("Couldn't load the app configuration")).toBeVisible();
  await request.delete('/dev/failures');
  await viewer.press('Reload settings');
  await expect(page.getByRole('heading', { name: 'Trending now' })).toBeVisible();
});

test('without a connection the client says so, and goes on when it is back', async ({
  page,
  viewer,
  context,
}) => {
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Trending now' })).toBeVisible();
  await context.setOffline(true);
  await expect(page.getByText("Oops, seems like you're offline!")).toBeVisible();
  await context.setOffline(false);
  await viewer.press('Tidewrack');
  await expect(page.getByRole('button', { name: 'Watch Trailer' })).toBeVisible();
});

test('a screen whose code came only in part opens with the next try', async ({ page, viewer }) => {
  const sharedCode = '**/__common-*.js';
  await page.route(sharedCode, (route) => route.abort());
  await page.goto('/');
  const refusal = page.waitForEvent('requestfailed', (request) => request.url().includes('/__common-'));
  await viewer.openTab('More');
  // Lifting the block before the request has failed could let the code through, and then nothing
  // would have been tried again.
  await refusal;
  await page.unroute(sharedCode);
  await expect(page.getByText('You are not signed in')).toBeVisible();
});

test('where the browser keeps nothing and its database never answers, one signs in and watches', async ({
  page,
  viewer,
}) => {
  // Runs before the page's own scripts with each navigation, so the client never meets working
  // storage.
  await page.addInitScript(() => {
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw new DOMException('Access is denied', 'SecurityError');
      },
    });
    // The request returned here fires neither success nor error, so whoever waits for the database
    // alone would wait forever.
    IDBFactory.prototype.open = () => new EventTarget() as IDBOpenDBRequest;
  });
  await viewer.signIn('solo');
  await viewer.press('Watch');
  await viewer.expectFilmToPlay();
});
