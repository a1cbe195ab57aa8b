// The native half of a phone, as far as the walk asks for it. It runs in the phone's engine, before the app's code.
// When a step asks for more, the walk says so: the answers are in the libraries' own native sources.
import { modules as appModules, prepareEngine } from './engine.ts';
import { emit, keepCallable, startApp } from './events.ts';
import { nowPlaying, prepareExpo } from './expo.ts';
import { fallBehind, followFilms, sound, videoManager, watchInSmallWindow } from './films.ts';
import { firebaseModules } from './firebase.ts';
import { libraryModules } from './libraries.ts';
import { define, guard, type Loose, modulesOf, reportError } from './machine.ts';
import { reactNativeModules } from './reactNative.ts';
import { dispatch, follow, prepareViews, textOf, visibleViews } from './views.ts';
import { followWindows } from './windows.ts';

prepareEngine();
prepareViews();
prepareExpo();
follow(followFilms);
follow(followWindows);

const modules = modulesOf({
  ...reactNativeModules(),
  ...firebaseModules(),
  ...libraryModules(),
  VideoManager: videoManager,
});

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
  RN$registerCallableModule: keepCallable,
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

/** What the walk gets hold of. */
export const native = {
  dispatch,
  emit,
  modules: appModules,
  nowPlaying,
  sound,
  fallBehind,
  watchInSmallWindow,
  textOf,
  visibleViews,
  /** Screens and libraries beside the walk's road can at least be loaded. */
  loadAll() {
    // Its polyfill asks for itself when it is loaded by anything but its first use.
    const { __r: load, structuredClone: _ } = globalThis as Loose;
    for (const id of appModules.all) guard(() => load(id));
  },
  start() {
    watchErrors();
    startApp();
  },
};
export type Native = typeof native;
define({ native });
