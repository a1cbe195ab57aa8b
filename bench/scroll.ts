// Scrolls a page of thirty rows and a community of 200 posts to their ends, beside a plain list of the same things each,
// and prints them with their ratios.
// It needs a running build (npm start -- --built) and knows the browser by the setting CHROMIUM:
//   CHROMIUM=$(which chromium) npx tsx bench/scroll.ts [http://localhost:8080]
import { type BrowserContext, chromium } from '@playwright/test';
import { customPageIds } from '../dev-server/data/pages.ts';
import type { Collection } from '../src/catalogue/collections/records.ts';
import type { PageComponent } from '../src/catalogue/pages/records.ts';
import { measureCommunity, measurePlainPosts } from './communityScroll.ts';
import { countRenders, measureScroll, PHONE, SLOWDOWN } from './measureScroll.ts';

const [address = 'http://localhost:8080'] = process.argv.slice(2);

/** The page as somebody would write it who has never heard of virtual lists. */
function buildPlainList(rows: { title: string; pictures: string[]; width: number; height: number }[]) {
  document.body.style.cssText = 'margin: 0; height: 100vh; overflow-y: auto; background: black; color: white';
  for (const { title, pictures, width, height } of rows) {
    const heading = document.createElement('h3');
    heading.textContent = title;
    const row = document.createElement('div');
    row.style.cssText = 'display: flex; gap: 8px; overflow-x: auto; padding: 0 18px';
    for (const source of pictures) {
      const tile = document.createElement('button');
      tile.style.cssText = `flex: none; width: ${width}px; height: ${height}px; padding: 0; border: 0`;
      const picture = document.createElement('img');
      picture.src = source;
      picture.style.cssText = 'width: 100%; height: 100%; object-fit: cover; border-radius: 8px';
      tile.append(picture);
      row.append(tile);
      window.renders.tiles += 1;
    }
    document.body.append(heading, row);
    window.renders.rows += 1;
  }
}

const shapes: Partial<Record<PageComponent['type'], { kind: string; width: number; height: number }>> = {
  CAROUSEL: { kind: 'portrait', width: 110, height: 164 },
  LANDSCAPE_CAROUSEL: { kind: 'thumbnail', width: 216, height: 122 },
  SKYSCRAPER_CAROUSEL: { kind: 'skyscraperWithLogo', width: 144, height: 288 },
  SQUARE_CAROUSEL: { kind: 'squareLogo', width: 216, height: 216 },
};

function toPlainRow({ type, body }: PageComponent) {
  const { title = '', assets = [] } = body as Collection;
  const { kind = '', width = 0, height = 0 } = shapes[type] ?? {};
  const pictures = assets.flatMap(({ images }) => images?.find((image) => image.type === kind)?.url ?? []);
  return { title, width, height, pictures };
}

const tiles = { counted: 'button:has(img)', last: 'h1, h2, h3, [role=heading]' };

async function measurePage(context: BrowserContext) {
  const page = await context.newPage();
  const slices: PageComponent[][] = [];
  page.on('response', async (response) => {
    if (response.url().includes(`/page/${customPageIds.everything}/components`)) {
      slices.push((await response.json()).components.data);
    }
  });
  // The app has started and shows the first rows before the measurement begins; they count as rendered.
  await page.goto(`${address}/everything/${customPageIds.everything}`);
  const firstTile = page.locator('button:has(img)').first();
  await firstTile.waitFor();
  await page.waitForTimeout(3000);
  const measures = await measureScroll(page, tiles, () => firstTile.waitFor());
  return { measures, rows: slices.flat() };
}

async function measurePlainList(context: BrowserContext, rows: PageComponent[]) {
  const page = await context.newPage();
  // Any small answer of the server: the list needs its origin only.
  await page.goto(`${address}/settings.js`);
  return measureScroll(page, tiles, () => page.evaluate(buildPlainList, rows.map(toPlainRow)));
}

type Measures = Awaited<ReturnType<typeof measureScroll>>;

/** One line for each measure: ours, the plain list's, and how many times as much ours is. */
function print(heading: string, kinds: (keyof Measures['renders'])[], ours: Measures, plain: Measures) {
  console.log(`${heading} on a phone ${SLOWDOWN} times slower than this computer`);
  const list = ({ renders, mounted, longTasks, longTime }: Measures) => ({
    ...Object.fromEntries(kinds.map((kind) => [`renders of ${kind}`, renders[kind]])),
    [`mounted ${kinds.at(-1)}, at most`]: mounted,
    'long tasks': longTasks,
    'ms in long tasks': longTime,
  });
  const reference = list(plain);
  const lines = Object.entries(list(ours)).map(([name, value]) => {
    const other = reference[name] ?? 0;
    const ratio = other ? (value / other).toFixed(2) : '–';
    return [name, { page: Math.round(value), 'plain list': Math.round(other), ratio }];
  });
  console.table(Object.fromEntries(lines));
}

const picture = Buffer.from('R0lGODlhAQABAIAAAP///wAAACwAAAAAAQABAAACAkQBADs=', 'base64');

async function run() {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const context = await browser.newContext({ viewport: PHONE, hasTouch: true, serviceWorkers: 'block' });
  await context.addInitScript(countRenders);
  // The development server draws its pictures as vectors, which cost the page more than any photograph.
  await context.route(
    (_) => true,
    (route) =>
      route.request().resourceType() === 'image'
        ? route.fulfill({ contentType: 'image/gif', body: picture })
        : route.fallback(),
  );
  const { measures, rows } = await measurePage(context);
  const plain = await measurePlainList(context, rows);
  print(`${rows.length} rows`, ['rows', 'tiles'], measures, plain);

  const { measures: community, posts } = await measureCommunity(context, address);
  print(`${posts.length} posts`, ['posts'], community, await measurePlainPosts(context, posts));
  await browser.close();
}

run();
