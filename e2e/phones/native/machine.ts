export interface Frame {
  /** On the screen. */
  left: number;
  top: number;
  width: number;
  height: number;
}

// biome-ignore lint/suspicious/noExplicitAny: props, events and native calls have as many forms as there are libraries.
export type Loose = any;

/** A node of the renderer, as React Native hands it to the native side. */
export interface View {
  tag: number;
  name: string;
  props: Record<string, Loose>;
  handle: unknown;
  children: View[];
  parent?: View;
  frame?: Frame;
}

export interface Answer {
  status: number;
  url: string;
  headers: [string, string][];
  text: string;
}

export type Side = 'portrait' | 'landscape';
type Insets = { top: number; right: number; bottom: number; left: number };

/** What the native half asks of the machine on which the phone is played. */
export interface Machine {
  system: 'android' | 'ios';
  width: number;
  height: number;
  scale: number;
  insets: Insets;
  /** Those of a phone that is held upright or across. */
  allInsets: Record<Side, Insets>;
  buildSettings: object;
  /** The props and events that a library's own views take. */
  propsOf(view: string): string[];
  /** The names in the native code of the library that has this module. */
  namesOf(module: string): Set<string> | undefined;
  layOut(views: View[]): void;
  report(fault: string): void;
  setTimeout(run: () => void, milliseconds: number): number;
  clearTimeout(timer?: number): void;
  now(): number;
  fetch(request: {
    method?: string;
    url: string;
    headers?: [string, string][];
    body?: Loose;
  }): Promise<Answer>;
  uuid(): string;
  fillRandom(bytes: Uint8Array): void;
  encode(text: string): Iterable<number>;
  btoa(text: string): string;
  atob(text: string): string;
}

export const { machine } = globalThis as unknown as { machine: Machine };
export const isIos = machine.system === 'ios';

export function define(globals: Record<string, unknown>) {
  for (const [name, value] of Object.entries(globals)) {
    Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
  }
}

export const reportError = (error: unknown) =>
  machine.report(`uncaught: ${(error as Error)?.stack ?? error}`);

/** An error that reaches nobody stops an app. */
export function guard(run: () => void) {
  try {
    run();
  } catch (error) {
    reportError(error);
  }
}

export const later = (run: () => void, milliseconds = 0) =>
  machine.setTimeout(() => guard(run), milliseconds);

/** Promises, React and Expo look for these in whatever they are given. */
const NO_CALLS = ['then', 'toJSON', '$$typeof', '__esModule', 'nativeModule'];
const isCall = (name: PropertyKey): name is string => typeof name === 'string' && !NO_CALLS.includes(name);

const OBEYS = Symbol('obeys');
/** For a native half that takes orders and is hardly ever asked anything. */
export const obeying = (answers: object = {}): Loose => Object.assign(answers, { [OBEYS]: true });

/** Each module has these. */
const INHERITED = ['addListener', 'removeListeners', 'listeners', 'getConstants'];
/** Libraries also look for those of the other system, and where they were in former versions. */
const isConstant = (module: string, name: string) =>
  /^(ExpoDevice|ExponentConstants|SettingsManager|I18nManager)$/.test(module) || /^[A-Z_]+$/.test(name);

/** A native half, which tells what it was asked and can't answer. Its library's code says which names there are. */
export function answering(module: string, answers: object, names?: Set<string>): Loose {
  const isUnknown = (name: string) => names && !names.has(name) && !INHERITED.includes(name);
  for (const name of Object.keys(answers).filter(isUnknown)) {
    machine.report(`e2e/phones/native answers ${module}.${name}, which doesn't exist`);
  }
  return new Proxy(answers, {
    get(held, name) {
      if (name in held || !isCall(name)) return Reflect.get(held, name);
      if (name === 'getConstants') return () => ({});
      if (/^(addListener|removeListeners)$/.test(name)) return () => undefined;
      if (isUnknown(name)) {
        if (!isConstant(module, name)) machine.report(`${module}.${name} doesn't exist`);
        return undefined;
      }
      if (OBEYS in held) return async () => null;
      // No arrow: some are classes that a library extends.
      function call() {
        machine.report(`${module}.${String(name)} is called, and e2e/phones/native has no answer`);
        return new Promise(() => {});
      }
      return call;
    },
  });
}

/** The modules of a phone: all that the installed libraries have, and no others. */
export function modulesOf(met: Record<string, object>, create: () => object = () => ({})): Loose {
  const made: Record<string, Loose> = {};
  return new Proxy(made, {
    get(_, name) {
      // ExpoGo is only a word in the code of Expo's modules.
      const names = typeof name === 'string' && name !== 'ExpoGo' && machine.namesOf(name);
      if (!names) return null;
      made[name] ??= answering(name, met[name] ?? create(), names);
      return made[name];
    },
  });
}
