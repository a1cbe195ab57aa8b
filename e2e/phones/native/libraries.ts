/*
 * Answers for the native modules of other libraries, mostly fixed, with some present on one system
 * only. A module given as a bare object has any further call reported, while an `obeying` one
 * answers it with null. Storage alone has state, a map that lives as long as the table.
 */
import { isIos, type Loose, later, machine, obeying } from './machine.ts';

type Callback = (...results: unknown[]) => void;

/** Old-style and turbo modules of the libraries. */
export function libraryModules(): Record<string, Loose> {
  const { insets, width, height } = machine;
  const stored = new Map<string, string>();
  return {
    RNCSafeAreaContext: {
      getConstants: () => ({ initialWindowMetrics: { insets, frame: { x: 0, y: 0, width, height } } }),
    },
    RNCAsyncStorage: {
      // A missing key gives null in its pair. The first result of each callback is the error, null
      // here.
      multiGet(keys: string[], done: Callback) {
        const pairs = keys.map((key) => [key, stored.get(key) ?? null]);
        later(() => done(null, pairs));
      },
      // Writes at once and only calls back later, so a read right after it already sees the new
      // values.
      multiSet(pairs: [string, string][], done: Callback) {
        for (const [key, value] of pairs) stored.set(key, value);
        later(() => done(null));
      },
      multiRemove(keys: string[], done: Callback) {
        for (const key of keys) stored.delete(key);
        later(() => done(null));
      },
      getAllKeys(done: Callback) {
        // Unlike multiGet, this reads the map when the timer fires, so it includes keys written in
        // the meantime.
        later(() => done(null, [...stored.keys()]));
      },
    },
    RNCNetInfo: {
      configure() {},
      getCurrentState: async () => ({
        type: 'wifi',
        isConnected: true,
        isInternetReachable: true,
        details: { isConnectionExpensive: false },
      }),
    },
    RNDeviceInfo: {},
    ...(!isIos && { SpInAppUpdates: obeying() }),
    ...(isIos && {
      RAEvents: { getConstants: () => ({}) },
      RAAirplayConnectivityContext: { fetchAvAudioSessionRoutes: async () => [] },
      RAExternalPlaybackAvailabilityContext: {
        fetchExternalPlaybackAvailability: async () => false,
      },
    }),
    RNGCCastContext: { getCastState: async () => 'notConnected' },
    RNGCDiscoveryManager: { getDevices: async () => [] },
    RNGCSessionManager: obeying(),
    RNGCRemoteMediaClient: {},
    RNSentry: obeying(),
  };
}
