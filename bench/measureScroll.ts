import type { Page } from '@playwright/test';

export const PHONE = { width: 360, height: 740 };
/** A phone of the middle class, beside this computer: a task is long from 50 ms on, there. */
export const SLOWDOWN = 4;
const LONG_TASK_MS = 50 / SLOWDOWN;
const STEP = 240;
const STEP_MS = 80;

interface Renders {
  tiles: number;
  rows: number;
  posts: number;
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
export function countRenders() {
  window.renders = { tiles: 0, rows: 0, posts: 0 };
  const PERFORMED_WORK = 1;
  const tree = {
    visit(fiber: Fiber) {
      const { alternate: before, flags, memoizedProps: props } = fiber;
      if (props && (!before || flags & PERFORMED_WORK)) {
        if ('onTilePress' in props) window.renders.tiles += 1;
        if ('onItemPress' in props) window.renders.rows += 1;
        if ('post' in props && 'own' in props) window.renders.posts += 1;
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

interface Items {
  /** What is counted while it is mounted. */
  counted: string;
  /** Its last one no longer moves when the list has come to its end. */
  last: string;
}

/** Shows the list and scrolls until nothing more comes. */
export async function measureScroll(page: Page, { counted, last }: Items, show: () => Promise<unknown>) {
  const browser = page.context().browser();
  await browser?.startTracing(page, { categories: ['toplevel'] });
  await show();
  await page.mouse.move(PHONE.width / 2, PHONE.height / 2);
  let mounted = 0;
  let end = '';
  for (let rests = 0; rests < 8; ) {
    await page.mouse.wheel(0, STEP);
    await page.waitForTimeout(STEP_MS);
    mounted = Math.max(mounted, await page.locator(counted).count());
    const place = JSON.stringify(await page.locator(last).last().boundingBox());
    rests = place === end ? rests + 1 : 0;
    end = place;
  }
  const longTasks = findLongTasks((await browser?.stopTracing()) ?? Buffer.from('{"traceEvents":[]}'));
  const renders = await page.evaluate(() => window.renders);
  await page.close();
  const longTime = longTasks.reduce((sum, ms) => sum + ms * SLOWDOWN, 0);
  return { renders, mounted, longTasks: longTasks.length, longTime };
}
