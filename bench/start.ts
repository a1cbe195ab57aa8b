// Prints how long a new viewer waits for the home page, on a slow phone and connection, beside an empty Expo app.
// It needs a running build (npm start -- --built) and knows the browser by the setting CHROMIUM. Several addresses are
// measured in turns, to compare builds:
//   CHROMIUM=$(which chromium) npx tsx bench/start.ts [http://localhost:8080 …]
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, chromium } from '@playwright/test';
import { serveEmptyApp } from './emptyApp.ts';
import { median } from './median.ts';

const addresses = process.argv.slice(2);
if (!addresses.length) addresses.push('http://localhost:8080');

const RUNS = 15;
const SLOWDOWN = 4;
const CONNECTION = { offline: false, latency: 40, downloadThroughput: 9e6 / 8, uploadThroughput: 3e6 / 8 };

declare global {
  interface Window {
    shownAfter?: number;
  }
}

/**
 * Runs before the page's own scripts: notes when a text can be pressed, with no splash over it.
 * Functions inside are methods: to others the compiler adds a helper that the page doesn't have.
 */
function noteWhenShown(text: string) {
  const watcher = {
    check() {
      const found = document.evaluate(`//div[text()='${text}']`, document, null, 9).singleNodeValue;
      const place = found instanceof Element && found.getBoundingClientRect();
      const seen = place && document.elementFromPoint(place.x + place.width / 2, place.y + place.height / 2);
      if (seen && found.parentElement?.contains(seen)) window.shownAfter = performance.now();
      else requestAnimationFrame(watcher.check);
    },
  };
  watcher.check();
}

async function open(browser: Browser, address: string, text: string) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await session.send('Network.emulateNetworkConditions', CONNECTION);
  await page.addInitScript(noteWhenShown, text);
  await page.goto(address, { waitUntil: 'commit' });
  const time = await page.waitForFunction(() => window.shownAfter, undefined, { timeout: 60_000 });
  const result = Number(await time.jsonValue());
  await context.close();
  return result;
}

async function run() {
  const place = mkdtempSync(join(tmpdir(), 'start-'));
  const empty = await serveEmptyApp(place);
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const texts = {
    ...Object.fromEntries(addresses.map((address) => [address, 'Watch'])),
    [empty.address]: 'Nothing here yet',
  };
  const times: Record<string, number[]> = {};
  for (let turn = 0; turn <= RUNS; turn++) {
    for (const [address, text] of Object.entries(texts)) {
      const time = await open(browser, address, text);
      // The server's first answers are slower.
      if (turn) times[address] = [...(times[address] ?? []), time];
    }
  }
  const reference = median(times[empty.address] ?? []);
  for (const [address, values] of Object.entries(times)) {
    const time = median(values);
    console.log(
      `${address === empty.address ? 'empty app' : address}: ${Math.round(time)} ms, ratio ${(time / reference).toFixed(2)}`,
    );
  }
  await browser.close();
  empty.server.close();
  rmSync(place, { recursive: true });
}

run();
