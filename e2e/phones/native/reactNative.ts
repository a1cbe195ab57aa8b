/*
 * Answers for React Native's core modules on both systems, side by side; `modulesOf` later lets
 * through only those that the installed code names. Results for callbacks come through `later`, so
 * they never arrive during the call itself. Only the animations keep state here.
 */
import { isIos, type Loose, later, machine, obeying } from './machine.ts';
import { nodes } from './views.ts';
import { windowSize } from './windows.ts';

type Callback = (...results: unknown[]) => void;

/**
 * Makes a native method out of a fixed result: `answer(false)` calls back with false on a later
 * turn.
 */
const answer =
  (result: unknown): ((done: Callback) => void) =>
  (done) =>
    void later(() => done(result));

/**
 * React Native compares major and minor with its JavaScript side and complains when they differ,
 * so these go along with an upgrade.
 */
const reactNativeVersion = { major: 0, minor: 86, patch: 3 };
const platform = isIos
  ? { osVersion: '18.5', systemName: 'iOS', interfaceIdiom: 'phone', isMacCatalyst: false }
  : { Version: 36, Release: '16', Model: 'Pixel', Brand: 'Google', Manufacturer: 'Google', uiMode: 'normal' };

/** Moves nothing, and tells when each animation would have ended. */
function animations() {
  const running = new Map<number, { done: Callback; timer?: number }>();
  const values = new Map<number, number>();
  // The undefined entry matters: because the key exists, `answering` returns undefined for it.
  // Without it, a name that the native code has would get an obeying function.
  return obeying({
    queueAndExecuteBatchedOperations: undefined,
    createAnimatedNode: (tag: number, config: { value: number }) => values.set(tag, config.value),
    getValue: (tag: number, done: Callback) => later(() => done(values.get(tag) ?? 0)),
    startAnimatingNode(id: number, tag: number, config: Loose, done: Callback) {
      const { frames = [], iterations = 1, toValue } = config;
      const finish = () => {
        // Forgotten before `done` is called, so stopping it from there does nothing and `done`
        // isn't called twice.
        running.delete(id);
        values.set(tag, toValue);
        done({ finished: true, value: toValue, offset: 0 });
      };
      const isEndless = iterations === -1;
      // Frames count as 60 a second: 30 frames end after 500 ms, none on a later turn. An endless
      // animation has no timer and stays until it is stopped.
      running.set(id, { done, timer: isEndless ? undefined : later(finish, (frames.length * 1000) / 60) });
    },
    stopAnimation(id: number) {
      const animation = running.get(id);
      // An animation that has ended or never started is ignored.
      if (!animation) return;
      machine.clearTimeout(animation.timer);
      running.delete(id);
      later(() => animation.done({ finished: false }));
    },
  });
}

export function reactNativeModules(): Record<string, Loose> {
  // One object under both module names, so values and running animations are shared.
  const animated = animations();
  const links = { getInitialURL: async () => null };
  return {
    PlatformConstants: { getConstants: () => ({ reactNativeVersion, ...platform }) },
    DeviceInfo: { getConstants: () => ({ Dimensions: windowSize(), isEdgeToEdge: true }) },
    SourceCode: { getConstants: () => ({ scriptURL: 'file:///app/main.jsbundle' }) },
    AppState: {
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: answer({ app_state: 'active' }),
    },
    SettingsManager: {
      getConstants: () => ({ settings: { AppleLocale: 'en_US', AppleLanguages: ['en-US'] } }),
    },
    I18nManager: { getConstants: () => ({ isRTL: false, localeIdentifier: 'en_US' }) },
    Appearance: { getColorScheme: () => 'dark' },
    FileReaderModule: {},
    ImageLoader: {},
    NativePerformanceCxx: {
      now: machine.now,
      timeOrigin: () => 0,
      getSupportedPerformanceEntryTypes: () => [],
    },
    BlobModule: obeying({ getConstants: () => ({ BLOB_URI_SCHEME: 'blob' }) }),
    NativeAnimatedModule: animated,
    NativeAnimatedTurboModule: animated,
    NativeMicrotasksCxx: { queueMicrotask: (run: () => void) => void Promise.resolve().then(run) },
    NativeReactNativeFeatureFlagsCxx: new Proxy({}, { has: () => true, get: () => () => undefined }),
    NativeDOMCxx: nodes,
    AccessibilityInfo: obeying({ isTouchExplorationEnabled: answer(false) }),
    AccessibilityManager: obeying({ getCurrentVoiceOverState: answer(false) }),
    StatusBarManager: obeying({ getConstants: () => ({ HEIGHT: machine.insets.top }) }),
    KeyboardObserver: {},
    IntentAndroid: links,
    LinkingManager: links,
    SoundManager: obeying(),
    ModalManager: {},
  };
}
