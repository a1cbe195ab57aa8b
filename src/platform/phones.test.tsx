import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

// Jest would translate hundreds of its files first.
jest.mock('@sentry/react-native', () => ({}));

/**
 * Folders alone count, and only those with an index for phones; one that has just a web index is
 * left out.
 */
const facilities = readdirSync(__dirname).filter((name) =>
  ['index.ts', 'index.tsx'].some((file) => existsSync(join(__dirname, name, file))),
);

const neverAnswer = () => new Promise(() => {});
/** Firebase looks for these by name. Whatever else a library asks of its native half exists, and never answers. */
const answers = {
  addAuthStateListener: neverAnswer,
  addIdTokenListener: neverAnswer,
  configureAuthDomain: neverAnswer,
  getConstants: () => ({
    NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
    APP_LANGUAGE: {},
    APP_USER: {},
  }),
  manifestString: undefined,
};
/**
 * Known names are looked up with "in", so that `manifestString` gives its undefined rather than a
 * function.
 */
const nativeModule = new Proxy(answers, {
  get: (_, name) => (name in answers ? Reflect.get(answers, name) : neverAnswer),
});
/**
 * This one must look absent, while any other name yields a module.
 */
const notInstalled = ['ExpoObserve'];
const nativeModules = new Proxy(
  {},
  { get: (_, name) => (notInstalled.includes(String(name)) ? undefined : nativeModule) },
);

beforeAll(() => {
  for (const method of ['log', 'warn'] as const) jest.spyOn(console, method).mockImplementation();
});

test.each(['android', 'ios'] as const)('every facility loads on %s', (system) => {
  const faults: Record<string, unknown> = {};
  // A fresh module registry for each system, since modules may read the system while they load.
  jest.isolateModules(() => {
    const { NativeModules, Platform } = require('react-native');
    // As a prototype the proxy is asked only for names that the object itself lacks, so modules
    // already there keep their own behaviour.
    Object.setPrototypeOf(NativeModules, nativeModules);
    Object.setPrototypeOf((globalThis as { expo?: { modules: object } }).expo?.modules, nativeModules);
    Platform.OS = system;
    require('./os/fake').fakeOs.set(system);
    for (const name of facilities) {
      try {
        // The actual module is loaded even where a mock is registered for it.
        jest.requireActual(`./${name}/index`);
      } catch (error) {
        faults[name] = error;
      }
    }
  });
  expect(faults).toEqual({});
});
