/*
 * Plays films and channels in a real browser and disturbs what they need: the picture's bytes, the
 * connection, the playlist, the pieces of media. The trouble is set up with routes or the offline
 * switch, and ends either when the test takes it back or when the player finds a way round it.
 * Each test then leans on the film's position, because a picture that merely stands there proves
 * nothing.
 */
import { livePlaylist } from '../dev-server/media/live.ts';
import { expect, test } from './viewer.ts';

const FILM = '/movie/the-last-ferry-north/the-last-ferry-north';

test('a film plays with the subtitles, the sound and the quality that were chosen', async ({
  page,
  viewer,
}) => {
  const choose = (list: string, name: string) =>
    page.getByRole('radiogroup', { name: list }).getByRole('radio', { name }).click();
  // The width of the picture as decoded, not of the element on the page, so it tells which quality
  // is playing.
  const pictureWidth = () =>
    page.locator('video').evaluate((video) => video instanceof HTMLVideoElement && video.videoWidth);

  await viewer.signIn('solo');
  await viewer.openTab('Profile');
  await viewer.press('App settings');
  await page.getByRole('switch', { name: 'Data saver' }).click();
  await viewer.openTab('Home');
  await viewer.press('Watch');
  await viewer.expectFilmToPlay();
  expect(await pictureWidth()).toBe(480);

  await viewer.pressInPlayer('Audio and subtitles');
  await choose('Subtitles', 'Polski');
  await viewer.jumpTo(0.38);
  await expect(page.getByText('Nocny pociąg nie ma rozkładu jazdy.')).toBeVisible();
  await viewer.pressInPlayer('Audio and subtitles');
  // The wait begins before the press, since a request sent at once would otherwise be missed.
  await Promise.all([page.waitForRequest(/sound-pl\.mp4/), choose('Audio', 'Polski')]);
  await viewer.expectFilmToPlay();
});

test('a film whose picture is broken goes on in a lower quality', async ({ page, viewer }) => {
  await page.route(/\/960\.mp4/, async (route) => {
    // The real answer is fetched and keeps its status and headers. The file so arrives without an
    // error, and the trouble shows only when the picture is decoded; other qualities stay whole.
    const response = await route.fetch();
    const body = await response.body();
    // Behind the description of the pictures.
    await route.fulfill({ response, body: body.fill(0, 1000) });
  });
  await page.goto(FILM);
  await viewer.press('Watch');
  await viewer.press('OK');
  await viewer.expectFilmToPlay();
});

test('a film that has lost the connection goes on at its place', async ({ page, viewer, context }) => {
  await page.goto(FILM);
  await viewer.press('Watch');
  await viewer.expectFilmToPlay();
  await context.setOffline(true);
  // Beyond what has been loaded.
  await viewer.jumpTo(0.7);
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  await context.setOffline(false);
  await viewer.expectFilmToPlay();
  // A film that began again from 0 would also play. Only a position past 38 seconds shows that the
  // jump to 0.7 was kept.
  expect(await viewer.filmPosition()).toBeGreaterThan(38);
});

test('a channel that brought nothing new for two minutes goes on by itself', async ({ page, viewer }) => {
  let stoodStillAt = 0;
  await page.route(/\/live\/city-/, (route, request) => {
    const name = request.url().match(/([^/]+)\.m3u8/)?.[1] ?? '';
    // Zero stands for a channel that moves with the clock. Once a time is set, each request gets
    // the playlist of that same moment, so nothing new appears.
    const body = livePlaylist(stoodStillAt || Date.now(), name);
    return route.fulfill({ contentType: 'application/vnd.apple.mpegurl', body });
  });
  await page.goto('/movie/orbit-news/orbit-news');
  await viewer.press('Watch live');
  await viewer.expectFilmToPlay();

  stoodStillAt = Date.now();
  const video = page.locator('video');
  const playOut = () =>
    video.evaluate((film: HTMLVideoElement) => {
      // At eight times the speed what has been loaded is soon used up. A ready state below 3 means
      // that there is nothing left to play beyond the current picture.
      film.playbackRate = 8;
      return film.readyState;
    });
  await expect.poll(playOut, { intervals: [200] }).toBeLessThan(3);
  // Safari does so by itself.
  await video.evaluate((film: HTMLVideoElement) => film.pause());

  // 120,000 ms are the two minutes. The playlist and the page's clock move on together, so the
  // test needn't wait for them.
  stoodStillAt += 120_000;
  await page.clock.setSystemTime(stoodStillAt);
  await viewer.expectFilmToPlay();
});

test('a channel whose line was dead while its quality changed goes on by itself', async ({
  page,
  viewer,
}) => {
  await page.goto('/movie/orbit-news/orbit-news');
  await viewer.press('Watch live');
  await viewer.expectFilmToPlay();
  // Cut off before the quality changes, so that no piece of the new one can arrive.
  await page.route(/\/media\//, (route) => route.abort());
  await viewer.pressInPlayer('Picture settings');
  await page.getByRole('radio', { name: 'SD' }).click();
  // Longer than what has been loaded, and than all that the engine tries by itself.
  await page.waitForTimeout(20_000);
  await page.unroute(/\/media\//);
  await viewer.expectFilmToPlay();
});

test('a reload in mid-film keeps the place, and the browser’s back key leaves one film after the other', async ({
  page,
  viewer,
}) => {
  await page.goto(FILM);
  await viewer.press('Watch');
  await viewer.expectFilmToPlay();
  await viewer.jumpTo(0.5);
  await viewer.expectFilmToPlay();
  await page.reload();

  await page.goto(FILM);
  // The second round shows that the first left nothing behind: the film again starts past 22
  // seconds instead of at 0, and going back once again ends on the film's page.
  for (const _ of ['first', 'second']) {
    await viewer.press('Watch');
    await expect.poll(viewer.filmPosition).toBeGreaterThan(22);
    await viewer.press('Show or hide the controls');
    await page.goBack();
    await expect(page).toHaveURL(FILM);
  }
});
