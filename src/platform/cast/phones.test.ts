/*
 * Plays the native side of react-native-google-cast for the phones' `cast`. The mocked library
 * keeps the handlers it is given in `mockListeners`; the tests call them by name, then look at the
 * observables and the events. All tests share one `cast`, one client and one list of events, so
 * what one leaves behind is there for the next.
 */
import { fakeOs } from '@/platform/os/fake';
import type { SessionEvent } from './types';

type Listener = (...values: unknown[]) => void;

/** What the library listens to and what it was asked, by name. */
const mockListeners: Record<string, Listener> = {};
const mockClient = {
  // The report goes through the listener, not the result. `status` is set further down, but read
  // only when this is called.
  requestStatus: async () => mockListeners.status?.(status),
  loadMedia: jest.fn(),
  seek: jest.fn(),
  onMediaProgressUpdated: jest.fn(),
  onMediaStatusUpdated: (listener: Listener) => {
    mockListeners.status = listener;
  },
};
const mockListen = (name: string) => (listener: Listener) => {
  mockListeners[name] = listener;
};
const mockSessions = {
  onSessionStarted: mockListen('started'),
  onSessionResumed: mockListen('resumed'),
  onSessionStartFailed: mockListen('startFailed'),
  onSessionEnded: mockListen('ended'),
  // No session from before, so the first test starts without one.
  getCurrentCastSession: async () => null,
  endCurrentSession: jest.fn(),
};

jest.mock('react-native-google-cast', () => ({
  __esModule: true,
  default: {
    getSessionManager: () => mockSessions,
    getDiscoveryManager: () => ({ onDevicesUpdated: mockListen('devices'), getDevices: async () => [] }),
    onCastStateChanged: mockListen('state'),
    getCastState: async () => 'notConnected',
  },
  // Not an arrow function, which `new` refuses. As it returns an object, `new` gives that one, and
  // each client is `mockClient`.
  RemoteMediaClient: function RemoteMediaClient() {
    return mockClient;
  },
}));

/**
 * Loaded below the constants: an import would move above them, and the mock's factory needs
 * `mockListen` as soon as it runs.
 */
const { cast } = jest.requireActual<typeof import('./index')>('./index');

/**
 * The missing name must come out as an empty text, and `modelName` not at all.
 */
const device = { deviceId: 'tv', friendlyName: null, ipAddress: '192.168.0.2', modelName: 'Stick' };
const native = { id: 'session', getCastDevice: async () => device };
const status = { playerState: null, queueItems: [], currentItemId: 0, mediaInfo: null, volume: 1 };
/**
 * Runs after the promises that are already settled have called all that waits for them.
 */
const settle = () => new Promise(setImmediate);

const events: SessionEvent[] = [];
cast.subscribeToSessions((event) => events.push(event));

it('follows a session, and asks for the position only once there is one', async () => {
  await settle();
  expect([cast.state.current(), cast.session.current()]).toEqual(['notConnected', undefined]);
  expect(mockClient.onMediaProgressUpdated).not.toHaveBeenCalled();

  mockListeners.started?.(native);
  await settle();
  const session = { id: 'session', device: { deviceId: 'tv', friendlyName: '', ipAddress: '192.168.0.2' } };
  // `splice` also empties the list, so the check after the end sees only what came later.
  expect(events.splice(0)).toEqual([{ type: 'started', session }]);
  expect(cast.session.current()).toEqual(session);
  const [onProgress] = mockClient.onMediaProgressUpdated.mock.lastCall;
  // Position and duration; only the first is kept.
  onProgress(12.5, 600);
  expect(cast.streamPosition.current()).toBe(12.5);

  // The late end of another session must neither clear this one nor tell an event.
  mockListeners.ended?.({ id: 'the one before' });
  expect(cast.session.current()).toEqual(session);
  mockListeners.ended?.({ id: 'session' });
  expect(events).toEqual([{ type: 'ended', sessionId: 'session' }]);
  expect([cast.session.current(), cast.streamPosition.current()]).toEqual([undefined, undefined]);
});

it('calls a title that loads by its name, which Android leaves out', () => {
  // A null state becomes "loading" only because there is a `mediaInfo`; below, without one, it
  // becomes undefined, as does the item id 0.
  mockListeners.status?.({ ...status, currentItemId: 3, mediaInfo: { contentUrl: '', mediaTracks: [] } });
  expect(cast.mediaStatus.current()).toMatchObject({ playerState: 'loading', currentItemId: 3 });
  mockListeners.status?.(status);
  expect(cast.mediaStatus.current()).toMatchObject({ playerState: undefined, currentItemId: undefined });
});

const REFUSED = 'Media control channel status code 2100';
const ABORTED = 'The request was aborted because a similar and overridding request was initiated.';

// System, code, the error's message and the message expected. Android's message passes unchanged;
// on iOS the code is read, and a text that doesn't begin as an aborted request counts as a refused
// load.
it.each([
  ['android', 'EUNSPECIFIED', REFUSED, REFUSED],
  ['android', 'EUNSPECIFIED', 'CANCELED', 'CANCELED'],
  ['ios', 'Das Medium kann nicht geladen werden.', '', REFUSED],
  ['ios', ABORTED, ABORTED, 'CANCELED'],
] as const)(
  'tells in the same words on %s why nothing was loaded: %s',
  async (system, code, given, message) => {
    fakeOs.set(system);
    mockClient.loadMedia.mockRejectedValue(Object.assign(new Error(given), { code }));
    await expect(cast.loadMedia({ mediaInfo: { contentUrl: 'film' } })).rejects.toMatchObject({ message });
  },
);
