import { useEffect } from 'react';
import CastContext, {
  CastButton,
  type CastSession as NativeSession,
  RemoteMediaClient,
} from 'react-native-google-cast';
import { createObservable } from '@/common/observed';
import { os } from '@/platform/os';
import { toCastError, toDevice, toMediaStatus, toSession } from './phoneReports';
import type {
  Cast,
  CastDevice,
  CastError,
  CastSession,
  CastState,
  DeviceSearchProps,
  MediaStatus,
  SessionEvent,
} from './types';

export * from './types';

const sessions = CastContext.getSessionManager();
const discovery = CastContext.getDiscoveryManager();
/** Holds nothing of its own: it always reaches the current session. */
const client = new RemoteMediaClient();

const state = createObservable<CastState | undefined>(undefined);
const devices = createObservable<readonly CastDevice[]>([]);
const session = createObservable<CastSession | undefined>(undefined);
const mediaStatus = createObservable<MediaStatus | undefined>(undefined);
const streamPosition = createObservable<number | undefined>(undefined);
const listeners = new Set<(event: SessionEvent) => void>();

const tell = (event: SessionEvent) => {
  for (const listener of [...listeners]) listener(event);
};

async function hold(native: NativeSession): Promise<CastSession | undefined> {
  const device = await native.getCastDevice();
  if (!device) return undefined;
  const held = toSession(native.id, device);
  session.set(held);
  // Only now, because Android refuses it without a session; and one for all, because the end of any ends the others.
  client.onMediaProgressUpdated((seconds: number | null) => streamPosition.set(seconds ?? undefined), 1);
  // An iPhone tells no position before the next status, and nothing may change for the rest of the film.
  client.requestStatus().catch(() => {});
  return held;
}

const follow = (type: 'started' | 'resumed') => async (native: NativeSession) => {
  const held = await hold(native).catch(() => undefined);
  tell(held ? { type, session: held } : { type: 'startFailed' });
};

/** The end of a session can come after the start of the next. */
function end(id?: string): void {
  const held = session.current();
  if (!held || (id && id !== held.id)) return;
  session.set(undefined);
  mediaStatus.set(undefined);
  streamPosition.set(undefined);
  tell({ type: 'ended', sessionId: held.id });
}

CastContext.onCastStateChanged((next) => state.set(next ?? undefined));
const isReady = CastContext.getCastState().then(
  (next) => state.set(next ?? undefined),
  () => {},
);
discovery.onDevicesUpdated((found) => devices.set(found.map(toDevice)));
discovery.getDevices().then((found) => devices.set(found.map(toDevice)));
client.onMediaStatusUpdated((status) => {
  const next = toMediaStatus(status);
  // Read once a second only, it would still be the one of the title before.
  if (next?.currentItemId !== mediaStatus.current()?.currentItemId) streamPosition.set(undefined);
  mediaStatus.set(next);
});
sessions.onSessionStarted(follow('started'));
sessions.onSessionResumed(follow('resumed'));
sessions.onSessionStartFailed(() => tell({ type: 'startFailed' }));
sessions.onSessionEnded(({ id }) => end(id));
sessions.getCurrentCastSession().then((native) => native && hold(native).catch(() => {}));

async function send(command: Promise<void>, isLoad = false): Promise<void> {
  try {
    await command;
  } catch (error) {
    throw toCastError(error as CastError, os(), isLoad);
  }
}

export const cast: Cast = {
  state,
  devices,
  session,
  mediaStatus,
  streamPosition,
  isReady,
  startSession: (deviceId) => sessions.startSession(deviceId),
  endCurrentSession: () => sessions.endCurrentSession(true),
  subscribeToSessions(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  loadMedia: (request) => send(client.loadMedia(request), true),
  insertQueueItem: (request) => send(client.queueInsertItem(request)),
  seek: (position) => send(client.seek({ position })),
  play: () => send(client.play()),
  pause: () => send(client.pause()),
  setVolume: (volume) => send(client.setStreamVolume(volume)),
  setActiveTracks: (ids) => send(client.setActiveTrackIds([...ids])),
};

/** Android searches only while a button of the library's own is mounted. */
export function DeviceSearch({ isChoosing }: DeviceSearchProps) {
  useEffect(() => {
    if (isChoosing && os() === 'ios') void discovery.startDiscovery();
  }, [isChoosing]);
  if (os() !== 'android') return null;
  return <CastButton style={HIDDEN} pointerEvents="none" importantForAccessibility="no-hide-descendants" />;
}

const HIDDEN = { position: 'absolute', width: 1, height: 1, opacity: 0 } as const;
