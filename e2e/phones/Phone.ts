/*
 * Runs the app's bundle for iOS or Android inside Node, without a device. `start` fills a `vm`
 * context with a `machine`, the functions and measures that the native side asks for, then runs
 * the native side and the app's code in it. From then on a test looks at the tree of native views
 * and sends events into it, while requests go out through `fetch` here. Nothing announces that a
 * screen is ready, so the methods that look for something ask again and again until it is there.
 */
import { randomFillSync, randomUUID } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { createContext, runInContext } from 'node:vm';
import { buildSync } from 'esbuild';
import { clientSettings } from '../../dev-server/clientSettings.ts';
import { createLayout } from './layout.ts';
import type { Native } from './native/index.ts';
import type { Machine, View } from './native/machine.ts';
import { readLibraries, readProps } from './nativeCode.ts';

export type System = Machine['system'];

const root = join(__dirname, '../..');
const bundles = join(root, '.cache/phones-code/_expo/static/js');
const LONGEST_MS = 15_000;
const LATENCY_MS = 200;

/**
 * The bundle's file name isn't fixed, so the first .js file in the system's folder is taken. The
 * app must have been exported before, or reading the folder throws.
 */
export function findBundle(system: System) {
  const folder = join(bundles, system);
  return join(folder, readdirSync(folder).find((name) => name.endsWith('.js'))!);
}

/** What the system keeps for itself at the edges, held upright or across. */
const allInsets: Record<System, Machine['allInsets']> = {
  ios: {
    portrait: { top: 59, right: 0, bottom: 34, left: 0 },
    landscape: { top: 0, right: 59, bottom: 21, left: 59 },
  },
  android: {
    portrait: { top: 40, right: 0, bottom: 24, left: 0 },
    landscape: { top: 24, right: 0, bottom: 24, left: 40 },
  },
};

/** Who is in front when several screens lie upon each other. */
function isCovered(screen: View) {
  // Only sibling screens are compared, leaving out those with an `activityState` of 0. The last of
  // them is in front and covers the others, unless it is a `transparentModal`, through which they
  // can still be seen.
  if (screen.name !== 'RNSScreen' || !screen.parent) return false;
  const screens = screen.parent.children.filter(
    ({ name, props }) => name === screen.name && props.activityState !== 0,
  );
  const front = screens.at(-1);
  return front !== screen && front?.props.stackPresentation !== 'transparentModal';
}

/**
 * Climbs from the view to the root, since one hidden ancestor hides everything within it. Only an
 * opacity of exactly 0 counts, so a view that is still fading in is already shown.
 */
function isShown(view: View) {
  for (let at: View | undefined = view; at; at = at.parent) {
    const { display, activityState, opacity } = at.props;
    if (display === 'none' || activityState === 0 || opacity === 0 || isCovered(at)) return false;
  }
  return true;
}

/** A phone whose app is started for the first time. */
export class Phone {
  /**
   * A set, so that a fault that comes again in the same step is reported once.
   */
  readonly faults = new Set<string>();
  /** What the viewer is doing, for the report of a fault. */
  step = 'start';
  /** How many answers have been waited for, one after another. */
  trips = 0;
  /** Such as "POST /api/users/device". */
  readonly requests: string[] = [];
  /**
   * Once this is false, timers of the app that are still pending do nothing when they fire.
   */
  isOn = true;

  private constructor(
    /** As it is held now. */
    readonly screen: Readonly<Pick<Machine, 'system' | 'width' | 'height' | 'scale' | 'insets'>>,
    private readonly origin: string,
    readonly native: () => Native,
  ) {}

  /**
   * The order is fixed: `machine` must be in the context before the native side runs, and the
   * native side before the app's bundle. The functions in `machine` name `phone` before it is
   * declared, which works because they are only called after it has been created.
   */
  static async start(system: System, origin: string) {
    const layOut = await createLayout();
    const context = createContext({});
    const machine: Machine = {
      system,
      width: 390,
      height: 844,
      scale: 3,
      insets: allInsets[system].portrait,
      allInsets: allInsets[system],
      buildSettings: clientSettings(origin),
      namesOf: readLibraries(system),
      propsOf: (view) => readProps(system, view),
      layOut: (views) => layOut(views, machine),
      report: (fault) => phone.report(fault),
      // Node returns an object for a timer; as a number it can be handed to the app, and
      // `clearTimeout` accepts it too.
      setTimeout: (run, milliseconds) => Number(setTimeout(() => phone.isOn && run(), milliseconds)),
      clearTimeout,
      now: () => performance.now(),
      fetch: (request) => phone.fetch(request),
      uuid: randomUUID,
      fillRandom: (bytes) => void randomFillSync(bytes),
      encode: (text) => Buffer.from(text),
      btoa,
      atob,
    };
    // `native` is a function because the context has no such value yet; the scripts that run below
    // put it there.
    const phone = new Phone(machine, origin, () => context.native);
    context.machine = machine;
    // Bundled in memory into one plain script, since `runInContext` can't resolve imports.
    const built = buildSync({
      entryPoints: [join(__dirname, 'native/index.ts')],
      bundle: true,
      write: false,
      format: 'iife',
    });
    runInContext(built.outputFiles[0]!.text, context, { filename: 'native.js' });
    runInContext(readFileSync(findBundle(system), 'utf8'), context, { filename: `${system}.js` });
    phone.native().start();
    return phone;
  }

  /**
   * Notes the request before anything can go wrong with it, and without its query. An answer with
   * an error status is passed on like any other; only a failed connection throws.
   */
  private async fetch({ url, ...request }: Parameters<Machine['fetch']>[0]) {
    if (!url.startsWith(this.origin)) throw new Error('No connection to the world outside');
    this.requests.push(`${request.method} ${new URL(url).pathname}`);
    // Counts requests that wait for one another, not requests as such. Two that leave together
    // while `trips` is 2 both become trip 3, and `trips` ends at 3; one that leaves after their
    // answers makes it 4.
    const trip = this.trips + 1;
    await wait(LATENCY_MS);
    const answer = await fetch(url, request);
    const { status, headers } = answer;
    const text = await answer.text();
    this.trips = Math.max(this.trips, trip);
    return { status, url: answer.url, headers: [...headers], text };
  }

  /** An error with the places that it came from. */
  report(fault: string) {
    // Splits only before lines that start with "at", so a message of several lines stays whole. Up
    // to four places are kept.
    const [message, ...places] = fault.split(/\n+(?= *at )/);
    this.faults.add([`${this.screen.system}, ${this.step}: ${message}`, ...places.slice(0, 4)].join('\n'));
  }

  textOf = (view: View) => this.native().textOf(view);
  nameOf = (view: View): string => view.props.accessibilityLabel ?? this.textOf(view);
  shown = () => this.native().visibleViews().filter(isShown);
  fields = () => this.shown().filter(({ name }) => name.includes('TextInput'));

  /** The frontmost that has this name. */
  find(name: string | RegExp) {
    const isMeant = (view: View) => {
      const own = this.nameOf(view);
      return typeof name === 'string' ? own === name : name.test(own);
    };
    // Only labelled views and texts can be found. Any other container would also match, because
    // its text is made up of the texts within it.
    return this.shown().findLast(
      (view) => (view.props.accessibilityLabel || view.name === 'RCTText') && isMeant(view),
    );
  }

  /**
   * Looks at least once, then every 30 ms until the result is truthy, so a `look` that gives 0 or
   * an empty string counts as not found. After 15 seconds it throws.
   */
  async until<Found>(what: string, look: () => Found) {
    const end = performance.now() + LONGEST_MS;
    for (;;) {
      const found = look();
      if (found) return found;
      if (performance.now() > end) throw new Error(`${what} never came`);
      await wait(30);
    }
  }

  see = (name: string | RegExp) => this.until(`“${name}”`, () => this.find(name));

  /** Touches it as a finger does; React Native finds out who answers. */
  async press(name: string | RegExp) {
    const view = await this.see(name);
    const { left, top, width, height } = view.frame!;
    // The middle of the view: one at left 20 with a width of 100 is touched at 70.
    const touch = { identifier: 0, pageX: left + width / 2, pageY: top + height / 2 };
    const { dispatch } = this.native();
    dispatch(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
    await wait(30);
    // `touches` holds the fingers still on the glass, so it is empty now, while `changedTouches`
    // names the one that was lifted.
    dispatch(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
  }

  /**
   * Sends the whole new text in one change, so it replaces what was in the field instead of adding
   * to it.
   */
  type(field: View, text: string) {
    this.native().dispatch(field, 'topFocus');
    this.native().dispatch(field, 'topChange', { text, eventCount: 1 });
  }

  /** Moves the page's list on until this is there. */
  async scrollTo(what: string, look: () => unknown) {
    const sizeOf = (list: View) => list.children.at(-1)!.frame!;
    const isLong = (view: View) => view.name === 'RCTScrollView' && sizeOf(view).height > view.frame!.height;
    let y = 0;
    await this.until(what, () => {
      if (look()) return true;
      const list = this.shown().findLast(isLong);
      if (!list) return false;
      const contentSize = sizeOf(list);
      // Goes on by 150 per look and stops at the end of the content: 2000 of content in a list of
      // 700 ends at 1300. `y` lives outside the loop, so each look continues from the last.
      y = Math.min(y + 150, contentSize.height - list.frame!.height);
      const event = { contentOffset: { x: 0, y }, contentSize, layoutMeasurement: list.frame };
      this.native().dispatch(list, 'topScroll', event);
      return false;
    });
  }

  /**
   * iOS has no back button of its own, so the one on the screen is pressed, which takes time and
   * has to be awaited. Android gets an event at once.
   */
  back() {
    if (this.screen.system === 'ios') return this.press('Go back');
    this.native().emit('hardwareBackPress');
  }

  /** It comes with this height, or goes with 0. */
  moveKeyboard(height: number) {
    const { system, height: screenHeight, width, insets } = this.screen;
    const isIos = system === 'ios';
    const place = { screenX: 0, screenY: screenHeight - height, width };
    // Android leaves out its navigation bar.
    const endCoordinates = { ...place, height: height && !isIos ? height - insets.bottom : height };
    // iOS announces a move before and after it happens, and with a change of frame each time;
    // Android only tells afterwards.
    const moves = isIos ? ['Will', 'Did'] : ['Did'];
    for (const move of moves) {
      const event = { duration: 250, easing: 'keyboard', endCoordinates };
      if (isIos) this.native().emit(`keyboard${move}ChangeFrame`, event);
      this.native().emit(`keyboard${move}${height ? 'Show' : 'Hide'}`, event);
    }
  }
}
