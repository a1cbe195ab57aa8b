/*
 * Builds the `expo` global: base classes that libraries extend, a table of native modules with
 * mostly fixed answers, and a few functions. Modules made by `native` are also emitters. A request
 * runs through the machine and leaves its answer in the response object it was created with, whose
 * getters read it from there. `nowPlaying` is one shared object that the media module changes in
 * place.
 */
import { type Answer, define, guard, isIos, type Loose, machine, modulesOf, obeying } from './machine.ts';
import { coverScreen, viewConfig } from './views.ts';
import { lockSide } from './windows.ts';

/** What the lock screen shows. */
export const nowPlaying: Loose = {};

const PHONE = 1;

type Listener = (...body: unknown[]) => void;

class EventEmitter {
  /**
   * Must not become a `#` field: modules are called through the proxy of `answering`, on which a
   * `#` field would throw.
   */
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(name: string, listener: Listener) {
    // A set holds a listener once, so adding it twice still means one call per event, and a single
    // removal ends it.
    const held = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, held.add(listener));
    return { remove: () => this.removeListener(name, listener) };
  }
  removeListener(name: string, listener: Listener) {
    this.listeners.get(name)?.delete(listener);
  }
  removeAllListeners(name: string) {
    this.listeners.delete(name);
  }
  emit(name: string, ...body: unknown[]) {
    // Each listener has its own guard, so one that throws is reported and the others still hear
    // the event.
    for (const listener of this.listeners.get(name) ?? []) guard(() => listener(...body));
  }
}
class NativeModule extends EventEmitter {
  get ViewPrototypes() {
    return {};
  }
  get __expo_module_name__() {
    return 'Expo';
  }
}
class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {}

/** The app's requests: Expo brings its own `fetch`. */
class NativeResponse extends SharedObject {
  /**
   * Filled by NativeRequest.start. Until then the status is -1, and the headers and text are
   * empty.
   */
  answer?: Answer;

  get bodyUsed() {
    return false;
  }
  get redirected() {
    return false;
  }
  get statusText() {
    return '';
  }
  get status() {
    return this.answer?.status ?? -1;
  }
  get url() {
    return this.answer?.url ?? '';
  }
  get _rawHeaders() {
    return this.answer?.headers ?? [];
  }
  async text() {
    return this.answer?.text ?? '';
  }
}

class NativeRequest extends SharedObject {
  cancel = () => {};

  constructor(private readonly response: NativeResponse) {
    super();
  }

  /**
   * Any HTTP status resolves, also 404 or 500; only a failure of the machine's fetch or a cancel
   * rejects.
   */
  start(url: string, { method, headers }: Loose, body: unknown) {
    return new Promise<void>((resolve, reject) => {
      // Only settles the promise: the machine's request runs on. Once the promise is settled, a
      // cancel has no effect.
      this.cancel = () => reject(new Error('Fetch request has been canceled'));
      machine.fetch({ method, url, headers, body }).then(
        (answer) => {
          // Has to come before `resolve`, because whoever awaits the start reads status and
          // headers next.
          this.response.answer = answer;
          resolve();
        },
        (error) => reject(new Error(String(error))),
      );
    });
  }
}

class FileSystemDirectory extends SharedObject {
  exists = false;
  validatePath() {}
}

/**
 * The members become the instance's own properties and so win over inherited methods of the same
 * name.
 */
const native = (members: object) => Object.assign(new NativeModule(), members);

function expoModules(): Record<string, Loose> {
  const { buildSettings, insets } = machine;
  const locale = { languageTag: 'en-US', languageCode: 'en', regionCode: 'US' };
  return {
    ExpoLocalization: native({ getLocales: () => [locale] }),
    ExpoDevice: native({ deviceType: PHONE }),
    ExpoApplication: native({
      applicationName: 'Lanterna',
      applicationId: 'com.example.streaming',
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
      ...(isIos
        ? { getIosIdForVendorAsync: async () => 'A1-B2' }
        : { androidId: 'a1b2c3', getInstallReferrerAsync: async () => '' }),
    }),
    ExpoCrypto: native({
      randomUUID: machine.uuid,
      getRandomValues: machine.fillRandom,
    }),
    ExpoScreenOrientation: obeying({ lockAsync: lockSide }),
    ExpoFontLoader: native({ getLoadedFonts: () => [], loadAsync: async () => null }),
    ExpoAsset: native({ downloadAsync: async (uri: string) => uri }),
    ExpoImage: native({ Image: SharedRef }),
    ExpoMediaControl: obeying(
      native({ updateMetadata: async (metadata: Loose) => void Object.assign(nowPlaying, metadata) }),
    ),
    ExpoSplashScreen: native({
      preventAutoHideAsync: async () => coverScreen(true),
      hide: () => coverScreen(false),
    }),
    FileSystem: native({ FileSystemDirectory }),
    ExpoNotificationPermissionsModule: native({
      requestPermissionsAsync: async () => ({
        status: 'granted',
        granted: true,
        canAskAgain: true,
        expires: 'never',
      }),
    }),
    NotificationsServerRegistrationModule: obeying(),
    ExpoNotificationsEmitter: native({
      getLastNotificationResponse: () => null,
      clearLastNotificationResponse() {},
    }),
    OfflineFilms: native({ list: async () => [] }),
    ExpoFetchModule: native({ NativeRequest, NativeResponse }),
    ExponentConstants: native({
      manifest: JSON.stringify({ name: 'mobile', slug: 'mobile', extra: { buildSettings } }),
      executionEnvironment: 'bare',
      statusBarHeight: insets.top,
    }),
    ExpoSecureStore: obeying(new NativeModule()),
  };
}

/**
 * A module that the libraries have but the table lacks becomes a bare NativeModule: listeners
 * work, and other calls are reported. A name that no library has gives null.
 */
export function prepareExpo() {
  define({
    expo: {
      EventEmitter,
      NativeModule,
      SharedObject,
      SharedRef,
      modules: modulesOf(expoModules(), () => native({})),
      uuidv4: machine.uuid,
      getViewConfig: viewConfig,
    },
  });
}
