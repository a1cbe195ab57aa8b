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

/** What the native half asks of the machine on which the phone is played. */
export interface Machine {
  system: 'android' | 'ios';
  width: number;
  height: number;
  scale: number;
  insets: { top: number; right: number; bottom: number; left: number };
  /** Where the identity service is. */
  origin: string;
  buildSettings: object;
  /** The props and events that a library's own views take. */
  propsOf(view: string): string[];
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
const isCall = (name: PropertyKey) => typeof name === 'string' && !NO_CALLS.includes(name);

/** For a native half that takes orders and is hardly ever asked anything. */
export const obeying = (answers: object = {}): Loose =>
  new Proxy(answers, {
    has: (_, name) => isCall(name),
    get: (held, name) => (name in held || !isCall(name) ? Reflect.get(held, name) : async () => null),
  });

/** A library's native half, which tells what it was asked and can't answer. */
export const answering = (module: string, answers: object): Loose =>
  new Proxy(answers, {
    get(held, name) {
      if (name in held || !isCall(name)) return Reflect.get(held, name);
      if (/^(addListener|removeListeners)$/.test(String(name))) return () => undefined;
      // No arrow: some are classes that a library extends.
      function call() {
        machine.report(`${module}.${String(name)} is called, and e2e/phones/native has no answer`);
        return new Promise(() => {});
      }
      return call;
    },
  });
