// The native half of a phone, as far as the walk asks for it. It runs in the phone's engine, before the app's code.
// When a step asks for more, the walk says so: the answers are in the libraries' own native sources.
import { modules as appModules, prepareEngine } from './engine.ts';
import { prepareExpo } from './expo.ts';
import { followFilms, videoManager } from './films.ts';
import { firebaseModules } from './firebase.ts';
import { libraryModules } from './libraries.ts';
import { answering, define, guard, type Loose, reportError } from './machine.ts';
import { reactNativeModules } from './reactNative.ts';
import { dispatch, follow, prepareViews, textOf, visibleViews } from './views.ts';
import { followWindows } from './windows.ts';

const callable: Record<string, () => Loose> = {};

function emit(name: string, ...body: unknown[]) {
  guard(() => callable.RCTDeviceEventEmitter?.().emit(name, ...body));
}

prepareEngine();
prepareViews();
prepareExpo();
follow(followFilms);
follow(followWindows);

const modules: Record<string, Loose> = {
  ...reactNativeModules(),
  ...firebaseModules(emit),
  ...libraryModules(),
  VideoManager: videoManager,
};
for (const [name, answers] of Object.entries(modules)) modules[name] = answering(name, answers);

define({
  nativeModuleProxy: modules,
  RN$Bridgeless: true,
  RN$useAlwaysAvailableJSErrorHandling: true,
  RN$isRuntimeReady: () => true,
  RN$registerExceptionListener() {},
  RN$handleException(error: Error) {
    reportError(error);
    return true;
  },
  RN$registerCallableModule(name: string, load: () => Loose) {
    callable[name] = load;
  },
});

type ErrorHandler = (error: Error, isFatal: boolean) => void;

/** What reaches the app's own handler of uncaught errors is a fault, too. */
function watchErrors() {
  const { ErrorUtils } = globalThis as Loose;
  const { setGlobalHandler } = ErrorUtils;
  ErrorUtils.setGlobalHandler = (handle: ErrorHandler) =>
    setGlobalHandler((error: Error, isFatal: boolean) => {
      reportError(error);
      handle(error, isFatal);
    });
}

/** Stands for each native half that the walk never meets. */
const anything: Loose = new Proxy(function anything() {}, {
  get: (_, name) => (typeof name === 'symbol' || name === 'prototype' ? undefined : anything),
  apply: (_, _this, [done]) => (typeof done === 'function' ? undefined : {}),
});

/** What the walk gets hold of. */
export const native = {
  dispatch,
  emit,
  modules: appModules,
  textOf,
  visibleViews,
  /** Screens and libraries beside the walk's road can at least be loaded. */
  loadAll() {
    Object.setPrototypeOf(modules, anything);
    // Its polyfill asks for itself when it is loaded by anything but its first use.
    const { __r: load, structuredClone: _ } = globalThis as Loose;
    for (const id of appModules.all) guard(() => load(id));
  },
  start() {
    watchErrors();
    guard(() => callable.AppRegistry?.().runApplication('main', { rootTag: 1, initialProps: {} }));
  },
};
export type Native = typeof native;
define({ native });
