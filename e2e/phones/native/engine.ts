/*
 * Makes the global scope of a desktop engine look like a phone's before the bundle runs. It
 * deletes what phones lack, then defines what React Native would add, with timers that run on the
 * machine and report a throwing callback. A hook on the bundle's define function has to be in
 * place before the bundle is, as it fills `modules` while modules are defined and run.
 */
import { define, guard, machine } from './machine.ts';

/** Read from the phones' engine: Node has these, phones don't. */
const LACKING = [
  'Array.prototype.toSorted',
  'Symbol.species',
  'Symbol.unscopables',
  'RegExp.prototype.compile',
  'RegExp.prototype.unicodeSets',
  'Intl.supportedValuesOf',
  'Intl.PluralRules',
  'Intl.RelativeTimeFormat',
  'Intl.ListFormat',
  'Intl.Locale',
  'Intl.DisplayNames',
  'Intl.Segmenter',
  'ArrayBuffer.prototype.maxByteLength',
  'ArrayBuffer.prototype.resizable',
  'ArrayBuffer.prototype.resize',
  'FinalizationRegistry',
  'SharedArrayBuffer',
  'Atomics',
  'WebAssembly',
  'console',
];

class TextEncoder {
  readonly encoding = 'utf-8';
  encode = (text = '') => Uint8Array.from(machine.encode(text));
}

/**
 * From the number the app holds to the machine's own. An interval gets a new machine timer each
 * round, while the app's number stays.
 */
const timers = new Map<number, number>();
let lastTimer = 0;

function startTimer(run: () => void, milliseconds: number, isRepeated = false) {
  const timer = ++lastTimer;
  const wait = () => {
    const waiting = machine.setTimeout(() => {
      timers.delete(timer);
      // Waits again before the callback runs, so a callback that clears its own interval finds the
      // next timer in the map and stops it.
      if (isRepeated) wait();
      guard(run);
    }, milliseconds);
    timers.set(timer, waiting);
  };
  wait();
  return timer;
}

function stopTimer(timer: number) {
  machine.clearTimeout(timers.get(timer));
  timers.delete(timer);
}

type Run = (...args: unknown[]) => void;

type Define = (load: Run, id: number, ...rest: unknown[]) => void;

/** The app's code: what there is, and what has run. */
export const modules = { all: [] as number[], run: [] as number[] };

/** The bundle defines each module by a global function that it brings along. */
function noteModules() {
  let define: Define;
  // The bundle's assignment lands in the setter, and later reads give the wrapper. The original
  // gets `run` in place of `load`, so an id enters `modules.run` when its code starts, not when it
  // is defined.
  Object.defineProperty(globalThis, '__d', {
    get: () => define,
    set(original: Define) {
      define = (load, id, ...rest) => {
        const run: Run = (...args) => {
          modules.run.push(id);
          load(...args);
        };
        modules.all.push(id);
        original(run, id, ...rest);
      };
    },
  });
}

/** The phones' engine and what React Native adds to it before the bundle runs. */
export function prepareEngine() {
  noteModules();
  for (const path of LACKING) {
    const names = path.split('.');
    // 'Array.prototype.toSorted' gives the name 'toSorted' and the owner Array.prototype;
    // 'console' leaves no parts, so its owner is globalThis.
    const name = names.pop()!;
    const owner = names.reduce<object>((held, part) => Reflect.get(held, part), globalThis);
    Reflect.deleteProperty(owner, name);
  }
  define({
    TextEncoder,
    btoa: machine.btoa,
    atob: machine.atob,
    HermesInternal: {
      hasPromise: () => true,
      useEngineQueue: () => true,
      enablePromiseRejectionTracker() {},
      getRuntimeProperties: () => ({}),
    },
    setTimeout: (run: Run, ms = 0, ...args: unknown[]) => startTimer(() => run(...args), ms),
    setInterval: (run: Run, ms = 0, ...args: unknown[]) =>
      startTimer(() => run(...args), Math.max(ms, 1), true),
    requestAnimationFrame: (run: Run) => startTimer(() => run(machine.now()), 16),
    clearTimeout: stopTimer,
    clearInterval: stopTimer,
    cancelAnimationFrame: stopTimer,
    nativePerformanceNow: machine.now,
    nativeLoggingHook() {},
  });
}
