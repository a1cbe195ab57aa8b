// Scrolls a page of thirty rows to its end, then a plain list of the same tiles, and prints both with their ratio.
// It needs a running build (npm start -- --built) and knows the browser by the setting CHROMIUM:
//   CHROMIUM=$(which chromium) npx tsx bench/scroll.ts [http://localhost:8080]
import { type BrowserContext, chromium, type Page } from '@playwright/test';
import { customPageIds } from '../dev-server/data/pages.ts';
import type { Collection } from '../src/catalogue/collections/records.ts';
import type { PageComponent } from '../src/catalogue/pages/records.ts';

const [address = 'http://localhost:8080'] = process.argv.slice(2);
const PHONE = { width: 360, height: 740 };
/** A phone of the middle class, beside this computer: a task is long from 50 ms on, there. */
const SLOWDOWN = 4;
const LONG_TASK_MS = 50 / SLOWDOWN;
const STEP = 240;
const STEP_MS = 80;

interface Renders {
  tiles: number;
  rows: number;
}

declare global {
  interface Window {
    renders: Renders;
  }
}

/** What we read of React's own records. */
interface Fiber {
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
  flags: number;
  memoizedProps: object | null;
}

/**
 * Runs before the page's own scripts. React tells its developer tools of each commit, so it tells us.
 * Functions inside are methods: to others the compiler adds a helper that the page doesn't have.
 */
function countRenders() {
  window.renders = { tiles: 0, rows: 0 };
  const PERFORMED_WORK = 1;
  const tree = {
    visit(fiber: Fiber) {
      const { alternate: before, flags, memoizedProps: props } = fiber;
      if (props && (!before || flags & PERFORMED_WORK)) {
        if ('onTilePress' in props) window.renders.tiles += 1;
        if ('onItemPress' in props) window.renders.rows += 1;
      }
      // The same child as before: React has not looked below.
      if (before && before.child === fiber.child) return;
      for (let child = fiber.child; child; child = child.sibling) tree.visit(child);
    },
  };
  const hook = {
    supportsFiber: true,
    renderers: new Map(),
    inject() {
      return 1;
    },
    checkDCE() {},
    onCommitFiberUnmount() {},
    onPostCommitFiberRoot() {},
    onCommitFiberRoot(_: number, root: { current: Fiber }) {
      tree.visit(root.current);
    },
  };
  Object.assign(window, { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook });
}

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

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** Microseconds of processor time, which other programs don't lengthen. */
  tdur?: number;
  args: { name?: string };
}

function findLongTasks(trace: Buffer) {
  const { traceEvents } = JSON.parse(trace.toString()) as { traceEvents: TraceEvent[] };
  const thread = ({ pid, tid }: TraceEvent) => `${pid} ${tid}`;
  const pages = traceEvents
    .filter((e) => e.name === 'thread_name' && e.args.name === 'CrRendererMain')
    .map(thread);
  return traceEvents
    .filter((event) => event.name === 'ThreadControllerImpl::RunTask' && pages.includes(thread(event)))
    .map(({ tdur = 0 }) => tdur / 1000)
    .filter((ms) => ms > LONG_TASK_MS);
}

/** Shows the list and scrolls until nothing more comes. */
async function measure(page: Page, show: () => Promise<unknown>) {
  const browser = page.context().browser();
  await browser?.startTracing(page, { categories: ['toplevel'] });
  await show();
  await page.mouse.move(PHONE.width / 2, PHONE.height / 2);
  let mountedTiles = 0;
  let end = '';
  for (let rests = 0; rests < 8; ) {
    await page.mouse.wheel(0, STEP);
    await page.waitForTimeout(STEP_MS);
    mountedTiles = Math.max(mountedTiles, await page.locator('button:has(img)').count());
    const last = JSON.stringify(await page.getByRole('heading').last().boundingBox());
    rests = last === end ? rests + 1 : 0;
    end = last;
  }
  const longTasks = findLongTasks((await browser?.stopTracing()) ?? Buffer.from('{"traceEvents":[]}'));
  const renders = await page.evaluate(() => window.renders);
  await page.close();
  return {
    'renders of rows': renders.rows,
    'renders of tiles': renders.tiles,
    'mounted tiles, at most': mountedTiles,
    'long tasks': longTasks.length,
    'ms in long tasks': longTasks.reduce((sum, ms) => sum + ms * SLOWDOWN, 0),
  };
}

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
  const measures = await measure(page, () => firstTile.waitFor());
  return { measures, rows: slices.flat() };
}

async function measurePlainList(context: BrowserContext, rows: PageComponent[]) {
  const page = await context.newPage();
  // Any small answer of the server: the list needs its origin only.
  await page.goto(`${address}/settings.js`);
  return measure(page, () => page.evaluate(buildPlainList, rows.map(toPlainRow)));
}

const picture = Buffer.from('R0lGODlhAQABAIAAAP///wAAACwAAAAAAQABAAACAkQBADs=', 'base64');

async function run() {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const context = await browser.newContext({ viewport: PHONE, hasTouch: true });
  await context.addInitScript(countRenders);
  // The development server draws its pictures as vectors, which cost the page more than any photograph.
  await context.route('**/images/**', (route) => route.fulfill({ contentType: 'image/gif', body: picture }));
  const { measures: page, rows } = await measurePage(context);
  const plain = await measurePlainList(context, rows);
  await browser.close();

  console.log(`${rows.length} rows on a phone ${SLOWDOWN} times slower than this computer`);
  const names = Object.keys(page) as (keyof typeof page)[];
  const lines = names.map((name) => {
    const ratio = plain[name] ? (page[name] / plain[name]).toFixed(2) : '–';
    return [name, { page: Math.round(page[name]), 'plain list': Math.round(plain[name]), ratio }];
  });
  console.table(Object.fromEntries(lines));
}

run();
