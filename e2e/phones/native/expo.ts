import { type Answer, answering, define, guard, type Loose, machine, obeying } from './machine.ts';
import { coverScreen, viewConfig } from './views.ts';
import { lockSide } from './windows.ts';

const PHONE = 1;

type Listener = (...body: unknown[]) => void;

class EventEmitter {
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(name: string, listener: Listener) {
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
    for (const listener of this.listeners.get(name) ?? []) guard(() => listener(...body));
  }
}
class NativeModule extends EventEmitter {}
class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {}

/** The app's requests: Expo brings its own `fetch`. */
class NativeResponse extends SharedObject {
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

  start(url: string, { method, headers }: Loose, body: unknown) {
    return new Promise<void>((resolve, reject) => {
      this.cancel = () => reject(new Error('Fetch request has been canceled'));
      machine.fetch({ method, url, headers, body }).then(
        (answer) => {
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

const native = (members: object) => Object.assign(new NativeModule(), members);

function expoModules(): Record<string, Loose> {
  const { buildSettings, insets } = machine;
  const locale = { languageTag: 'en-US', languageCode: 'en', regionCode: 'US' };
  return {
    ExpoLocalization: native({ getLocales: () => [locale] }),
    ExpoDevice: native({ deviceType: PHONE }),
    ExpoApplication: native({
      applicationId: 'com.example.streaming',
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
      androidId: 'a1b2c3',
      getIosIdForVendorAsync: async () => 'A1-B2',
      getInstallReferrerAsync: async () => '',
    }),
    ExpoCrypto: native({
      randomUUID: machine.uuid,
      getRandomValues: machine.fillRandom,
    }),
    ExpoScreenOrientation: obeying({ lockAsync: lockSide }),
    ExpoFontLoader: native({ getLoadedFonts: () => [], loadAsync: async () => null }),
    ExpoAsset: native({ downloadAsync: async (uri: string) => uri }),
    ExpoImage: native({ Image: SharedRef }),
    ExpoMediaControl: obeying(new NativeModule()),
    ExpoSplashScreen: native({
      preventAutoHideAsync: async () => coverScreen(true),
      hide: () => coverScreen(false),
    }),
    FileSystem: native({ FileSystemDirectory }),
    ExpoNotificationPermissionsModule: native({
      requestPermissionsAsync: async () => ({ status: 'granted' }),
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

/** Libraries look for them, and do without. */
const ABSENT = ['ExpoObserve', 'ExpoAppMetrics', 'ExpoUpdates', 'ExpoGo', 'NativeUnimoduleProxy'];

export function prepareExpo() {
  const held = expoModules();
  const modules = new Proxy(held, {
    get(_, name) {
      if (typeof name === 'symbol' || ABSENT.includes(name)) return undefined;
      held[name] ??= native({});
      return answering(name, held[name]);
    },
  });
  define({
    expo: {
      EventEmitter,
      NativeModule,
      SharedObject,
      SharedRef,
      modules,
      uuidv4: machine.uuid,
      getViewConfig: viewConfig,
    },
  });
}
