/*
 * Two pages of one browser context play the phone and the television. The film is first moved on
 * here and then handed over, and from there on the television's own `video` element shows whether
 * the commands arrive. A second title then replaces the first, and disconnecting must leave no
 * video behind.
 */
import { expect, test } from './viewer.ts';

test('a film goes on on the television, is steered from here, and gives way to another one', async ({
  page,
  context,
  viewer,
}) => {
  const television = await context.newPage();
  await television.goto('/television?name=Bedroom');
  const filmThere = () =>
    television.locator('video').evaluateAll(([video]) => {
      // `evaluateAll` doesn't wait for a match: without a video this gives 0 and paused.
      const { currentTime = 0, paused = true } = (video ?? {}) as Partial<HTMLVideoElement>;
      return { currentTime, paused };
    });

  await page.bringToFront();
  await viewer.signIn('solo');
  await viewer.press('Watch');
  await viewer.expectFilmToPlay();
  // Two jumps bring the film past 20 seconds. A television that started from 0 would then miss the
  // limit of 5 seconds below.
  for (const _ of [10, 20]) await viewer.pressInPlayer('Forward 10 seconds');
  await expect.poll(viewer.filmPosition).toBeGreaterThan(20);
  await viewer.pressInPlayer('Play on a television');
  const left = (await viewer.filmPosition()) ?? 0;
  await viewer.press('Bedroom');

  await expect(page.getByRole('heading', { name: 'The Last Ferry North', level: 1 })).toBeVisible();
  expect(Math.abs((await filmThere()).currentTime - left)).toBeLessThan(5);
  await viewer.press('Pause');
  await expect.poll(async () => (await filmThere()).paused).toBe(true);
  await viewer.press('Hide controls');

  await viewer.openTab('Search');
  await viewer.searchFor('tide');
  await viewer.press('Tidewrack');
  await viewer.press('3. Slack Water, Watch');
  await expect(page.getByText('S01E03: Slack Water')).toBeVisible();
  await expect.poll(async () => (await filmThere()).paused).toBe(false);

  await viewer.press('Bedroom');
  await viewer.press('Disconnect');
  await expect(page.getByText('You are casting to Bedroom')).toHaveCount(0);
  await expect(television.locator('video')).toHaveCount(0);
});
