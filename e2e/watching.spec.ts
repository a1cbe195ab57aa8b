/*
 * Plays the journeys of a viewer who watches films, in a real browser. The `viewer` fixture signs
 * in, presses and reads the player, while `page` checks what is on the screen. Film positions
 * change while a film plays, so they are polled until they fit.
 */
import { expect, test } from './viewer.ts';

test('a newcomer sees the home page and watches a film without an account', async ({ page, viewer }) => {
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Trending now' })).toBeVisible();
  await viewer.press('Watch');
  await viewer.expectFilmToPlay();
});

for (const hasConnection of [true, false]) {
  const how = hasConnection ? '' : ' without a connection';
  test(`a film that was left${how} goes on at the same place after a reload`, async ({
    page,
    viewer,
    context,
  }) => {
    await viewer.signIn('solo');
    await viewer.press('Watch');
    await viewer.expectFilmToPlay();
    await viewer.pressInPlayer('Pause');
    await expect(page.locator('video')).toHaveJSProperty('paused', true);
    // The numbers only count the presses: three jumps of ten seconds from wherever the film was
    // paused, which ends just above 30.
    for (const _ of [10, 20, 30]) await viewer.pressInPlayer('Forward 10 seconds');
    await expect.poll(viewer.filmPosition).toBeGreaterThan(30);
    const left = await viewer.filmPosition();
    await context.setOffline(!hasConnection);
    await viewer.pressInPlayer('Go back');
    if (!hasConnection) await expect(page.getByText("Oops, seems like you're offline!")).toBeVisible();
    await context.setOffline(false);
    await expect(page.getByRole('button', { name: 'Resume' })).toBeVisible();

    await page.reload();
    await viewer.press('Resume');
    // Left at 31, the film must be past 25. One that began again at zero wouldn't get there within
    // the 15 seconds that a poll waits.
    await expect.poll(viewer.filmPosition).toBeGreaterThan((left ?? 0) - 6);
  });
}

test('a show is found by a few letters, the episode that was chosen plays, and the next one follows', async ({
  page,
  viewer,
}) => {
  await viewer.signIn('solo');
  await viewer.openTab('Search');
  await viewer.searchFor('tide');
  await viewer.press('Tidewrack');
  await viewer.press('3. Slack Water, Watch');
  await viewer.expectFilmToPlay();
  await expect(page.getByRole('button', { name: 'Show or hide the controls' })).toBeVisible();

  // Its credits end with it in four seconds, sooner than the next one begins.
  await viewer.jumpTo(0.93);
  // From near the end, a position below 10 means that another film has begun.
  await expect.poll(viewer.filmPosition, { timeout: 30_000 }).toBeLessThan(10);
  await viewer.press('Show or hide the controls');
  await expect(page.getByRole('button', { name: /Season 1.*The Harbourmaster’s Book/ })).toBeVisible();
});
