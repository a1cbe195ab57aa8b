// Prints how long a film takes from pressing play to its first picture, beside a bare page that asks the same server
// for the same stream and plays it with the same engine and picture, as large: the first time after the page was loaded,
// and later. Then what 20 openings of the player leave in memory.
// It needs a running build (npm start -- --built) and knows the browser by the setting CHROMIUM:
//   CHROMIUM=$(which chromium) npx tsx bench/player.ts [http://localhost:8080]
import { type CDPSession, chromium, type Page, type Request } from '@playwright/test';
import { median } from './median.ts';

const [address = 'http://localhost:8080'] = process.argv.slice(2);
const FILM = '/movie/the-last-ferry-north/the-last-ferry-north';
const ENGINE = require.resolve('shaka-player/dist/shaka-player.compiled-es2021.js');
const PAGE_LOADS = 9;
const OPENINGS_PER_LOAD = 10;
const OPENINGS = 20;

interface Stream {
  type: string;
  url: string;
}

declare global {
  interface Window {
    shaka: typeof import('shaka-player/dist/shaka-player.compiled-es2021').default;
  }
}

const watchButton = (page: Page) => page.getByTestId('Movie__WatchButton__Watch');

/** Milliseconds; in the page, so that the way there doesn't count. */
const openFilm = (page: Page) =>
  watchButton(page).evaluate(
    (button: HTMLElement) =>
      new Promise<number>((resolve) => {
        const start = performance.now();
        const observer = new MutationObserver(() => {
          const video = document.querySelector('video');
          if (!video) return;
          observer.disconnect();
          video.requestVideoFrameCallback(() => resolve(performance.now() - start));
        });
        observer.observe(document.body, { childList: true, subtree: true });
        button.click();
      }),
  );

async function closeFilm(page: Page) {
  await page.goBack();
  await page.waitForFunction(() => !document.querySelector('video'));
  // What is left to do must not slow down the next run.
  await page.waitForTimeout(500);
}

/** What somebody would write who only wants to see the film. */
const openBareFilm = (page: Page, request: Request, width: number) =>
  page.evaluate(
    async ({ url, width, ...sent }) => {
      const start = performance.now();
      const streams: Stream[] = await (await fetch(url, sent)).json();
      const video = document.body.appendChild(document.createElement('video'));
      video.style.cssText = 'position: fixed; inset: 0; width: 100%; height: 100%';
      const picture = new Promise((resolve) => video.requestVideoFrameCallback(resolve));
      const player = new window.shaka.Player();
      player.configure({ abr: { restrictions: { minWidth: width, maxWidth: width } } });
      await player.attach(video);
      await player.load(streams.find(({ type }) => type === 'DASH')?.url ?? '');
      video.play();
      await picture;
      const duration = performance.now() - start;
      await player.destroy();
      video.remove();
      return duration;
    },
    {
      url: request.url(),
      method: request.method(),
      headers: request.headers(),
      body: request.postData() ?? undefined,
      width,
    },
  );

async function loadFilmPage(page: Page) {
  await page.goto(address + FILM);
  await watchButton(page).waitFor();
  // Somebody reads what the film is about.
  await page.waitForTimeout(5000);
}

async function loadBarePage(page: Page) {
  // Any small answer of the server: the page needs its origin only.
  await page.goto(`${address}/settings.js`);
  await page.addScriptTag({ path: ENGINE });
}

/** What the player asks for, and how wide the picture is that it begins with. */
async function learnFromPlayer(page: Page) {
  const [request] = await Promise.all([page.waitForRequest(/\/playback\?/), openFilm(page)]);
  const width = await page.locator('video').evaluate((video: HTMLVideoElement) => video.videoWidth);
  await closeFilm(page);
  return { request, width };
}

async function measureFirstPictures(page: Page, bare: Page) {
  await loadFilmPage(page);
  const { request, width } = await learnFromPlayer(page);
  const first = { player: [] as number[], 'bare page': [] as number[] };
  const later = { player: [] as number[], 'bare page': [] as number[] };
  for (let load = 0; load < PAGE_LOADS; load++) {
    await loadBarePage(bare);
    await page.bringToFront();
    await loadFilmPage(page);
    for (let opening = 0; opening < OPENINGS_PER_LOAD; opening++) {
      const times = opening ? later : first;
      await bare.bringToFront();
      times['bare page'].push(await openBareFilm(bare, request, width));
      await page.bringToFront();
      times.player.push(await openFilm(page));
      await closeFilm(page);
    }
  }
  return { first, later };
}

const medians = (times: Record<string, number[]>) =>
  Object.fromEntries(Object.entries(times).map(([name, values]) => [name, median(values)]));

async function readHeap(session: CDPSession) {
  for (let round = 0; round < 3; round++) await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize / 1e6;
}

async function measureHeap(page: Page) {
  const session = await page.context().newCDPSession(page);
  const rest = () => page.waitForTimeout(5000);
  await rest();
  const before = await readHeap(session);
  for (let opening = 0; opening < OPENINGS; opening++) {
    await openFilm(page);
    await closeFilm(page);
  }
  await rest();
  return { after: await readHeap(session), before };
}

function print(title: string, unit: string, measures: Record<string, number>) {
  const [value = 0, reference = 1] = Object.values(measures);
  const texts = Object.entries(measures).map(([name, measure]) => `${name} ${measure.toFixed(1)} ${unit}`);
  console.log(`${title}: ${texts.join(', ')}, ratio ${(value / reference).toFixed(2)}`);
}

async function run() {
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM,
    // The bare page has no button to press.
    args: ['--autoplay-policy=no-user-gesture-required'],
  });
  const context = await browser.newContext({ viewport: { width: 740, height: 360 } });
  const bare = await context.newPage();
  const page = await context.newPage();
  const { first, later } = await measureFirstPictures(page, bare);
  print('First picture after a page load', 'ms', medians(first));
  print('First picture later', 'ms', medians(later));
  print(`Memory after ${OPENINGS} openings`, 'MB', await measureHeap(page));
  await browser.close();
}

run();
