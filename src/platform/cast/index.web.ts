/*
 * Talks over one BroadcastChannel to televisions that run in other windows. `meet` and `lose` turn
 * their reports into the device list and begin or end the session; status, position and answers
 * count only with the current session's id. A requested start waits in `wanted` until the
 * television reports a session of this tab, the device is lost or time runs out. Commands wait in
 * `unanswered` for an answer, their time limit or the session's end.
 */
import { createObservable } from '@/common/observed';
import { buildSettings } from '@/platform/buildSettings';
import { uuid } from '@/platform/random';
import { findItems } from '@/platform/storage/findItems';
import {
  type FromTelevision,
  TELEVISION_CHANNEL,
  type TelevisionCommands,
  type TelevisionSession,
  type ToTelevision,
  televisionLock,
} from './televisionMessages';
import {
  type Cast,
  type CastDevice,
  type CastSession,
  CastState,
  type DeviceSearchProps,
  type MediaStatus,
  type SessionEvent,
} from './types';

export * from './types';

const PHONE_ID_KEY = 'cast/phoneId';
/** A window that nobody has looked at for long may be frozen, and answers no more. */
const SESSION_LIMIT_MS = 10_000;
const COMMAND_LIMIT_MS = 30_000;
/** A television that is still there answers sooner. */
const SEARCH_LIMIT_MS = 200;

const channel = new BroadcastChannel(TELEVISION_CHANNEL);
const send = (message: ToTelevision) => channel.postMessage(message);

const state = createObservable<CastState | undefined>(CastState.NO_DEVICES_AVAILABLE);
const devices = createObservable<readonly CastDevice[]>([]);
const session = createObservable<CastSession | undefined>(undefined);
const mediaStatus = createObservable<MediaStatus | undefined>(undefined);
const streamPosition = createObservable<number | undefined>(undefined);
const listeners = new Set<(event: SessionEvent) => void>();

/** The device that was asked for a session. */
let wanted: { deviceId: string; limit: number } | undefined;
let commandCount = 0;
/**
 * By command id; called without a text it resolves the command's promise, with one it rejects.
 */
const unanswered = new Map<number, (error?: string) => void>();

const tabItems = findItems('sessionStorage');

/** Belongs to this tab and outlives a reload: the session goes on, and no other tab takes part in it. */
function phoneId(): string {
  tabItems[PHONE_ID_KEY] ??= uuid();
  return tabItems[PHONE_ID_KEY];
}

function tell(event: SessionEvent): void {
  // A copy, so a listener that unsubscribes or adds another meanwhile doesn't change who hears
  // this event.
  for (const listener of [...listeners]) listener(event);
}

function updateState(): void {
  // A request comes before a held session: while the viewer switches televisions the state is
  // CONNECTING, though `session` still holds the old one.
  if (wanted) state.set(CastState.CONNECTING);
  else if (session.current()) state.set(CastState.CONNECTED);
  else state.set(devices.current().length > 0 ? CastState.NOT_CONNECTED : CastState.NO_DEVICES_AVAILABLE);
}

function stopWanting(): void {
  clearTimeout(wanted?.limit);
  wanted = undefined;
}

function failToStart(): void {
  stopWanting();
  updateState();
  tell({ type: 'startFailed' });
}

function begin({ id }: TelevisionSession, device: CastDevice): void {
  // Read before `stopWanting` clears it. After a reload nothing is wanted, so a session that is
  // found again counts as "resumed".
  const type = wanted?.deviceId === device.deviceId ? 'started' : 'resumed';
  const begun = { id, device };
  const before = session.current();
  if (before) {
    send({ type: 'end', sessionId: before.id });
    // Told before the new session is set, so listeners hear "ended" for the old one first.
    end(before.id);
  }
  stopWanting();
  session.set(begun);
  updateState();
  tell({ type, session: begun });
}

function end(sessionId: string): void {
  // Several paths can end the same session, such as a report and the timer of `endCurrentSession`;
  // the later one stops here, and "ended" is told once.
  if (session.current()?.id !== sessionId) return;
  // Each answer deletes its own entry, which a Map allows during the loop.
  for (const answer of unanswered.values()) answer('CANCELED');
  session.set(undefined);
  mediaStatus.set(undefined);
  streamPosition.set(undefined);
  updateState();
  tell({ type: 'ended', sessionId });
}

function meet(device: CastDevice, theirs?: TelevisionSession): void {
  const known = devices.current();
  if (!known.some(({ deviceId }) => deviceId === device.deviceId)) {
    devices.set([...known, device]);
    // Granted once the television's page lets go of the lock, even if it closed without a word.
    // The television must hold it before it reports itself, or it would be lost at once.
    navigator.locks?.request(televisionLock(device.deviceId), () => lose(device.deviceId));
  }
  updateState();
  const held = session.current();
  // This call also stores an id when the first television is seen, which `isReady` looks for after
  // a reload.
  const isMine = theirs?.phoneId === phoneId();
  // The television has moved on. If "s1" is held and it reports "s2", "s1" ends here; "s2" begins
  // below only if this tab asked for it.
  if (held?.device.deviceId === device.deviceId && held.id !== theirs?.id) end(held.id);
  if (isMine && session.current()?.id !== theirs.id) begin(theirs, device);
}

function lose(deviceId: string): void {
  devices.set(devices.current().filter((device) => device.deviceId !== deviceId));
  const held = session.current();
  // The device is already off the list, so the state set from here on counts only those that
  // remain.
  if (wanted?.deviceId === deviceId) failToStart();
  if (held?.device.deviceId === deviceId) end(held.id);
  updateState();
}

channel.onmessage = ({ data }: MessageEvent<FromTelevision | ToTelevision>) => {
  if (data.type === 'here') meet(data.device, data.session);
  else if (data.type === 'gone') lose(data.deviceId);
  else if ('sessionId' in data && data.sessionId === session.current()?.id) {
    if (data.type === 'status') mediaStatus.set(data.status);
    else if (data.type === 'position') streamPosition.set(data.seconds);
    else if (data.type === 'answer') unanswered.get(data.commandId)?.(data.error);
  }
};
send({ type: 'find' });

const isReady = new Promise<void>((resolve) => {
  // Without one no television was ever seen from this tab.
  if (!tabItems[PHONE_ID_KEY]) return resolve();
  session.subscribe(resolve);
  setTimeout(resolve, SEARCH_LIMIT_MS);
});

function command<Name extends keyof TelevisionCommands>(
  name: Name,
  value: TelevisionCommands[Name],
): Promise<void> {
  return new Promise((resolve, reject) => {
    const sessionId = session.current()?.id;
    // Thrown inside the promise's executor, so the caller gets a rejection.
    if (!sessionId) throw new Error('No session');
    commandCount += 1;
    const commandId = commandCount;
    const answer = (error?: string) => {
      clearTimeout(limit);
      unanswered.delete(commandId);
      if (error === undefined) resolve();
      else reject(new Error(error));
    };
    // The last argument reaches `answer` as its error. An answer that comes later finds no entry
    // and is dropped.
    const limit = setTimeout(answer, COMMAND_LIMIT_MS, 'Media control channel status code 2102');
    unanswered.set(commandId, answer);
    send({ type: 'command', sessionId, commandId, name, value } as ToTelevision);
  });
}

export const cast: Cast = {
  state,
  devices,
  session,
  mediaStatus,
  streamPosition,
  televisionUrl: buildSettings.TELEVISION_URL || undefined,
  isReady,

  async startSession(deviceId) {
    if (!devices.current().some((device) => device.deviceId === deviceId)) return false;
    // A newer request replaces the one before, whose timer must not report a failure any more.
    stopWanting();
    wanted = { deviceId, limit: window.setTimeout(failToStart, SESSION_LIMIT_MS) };
    updateState();
    send({ type: 'start', deviceId, phoneId: phoneId() });
    return true;
  },
  async endCurrentSession() {
    const sessionId = session.current()?.id;
    if (!sessionId) return;
    send({ type: 'end', sessionId });
    // In case the television never confirms. If another session has begun by then, the id no
    // longer matches and nothing happens.
    setTimeout(end, SESSION_LIMIT_MS, sessionId);
  },
  subscribeToSessions(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },

  loadMedia: (request) => command('loadMedia', request),
  insertQueueItem: (request) => command('insertQueueItem', request),
  seek: (seconds) => command('seek', seconds),
  play: () => command('play', undefined),
  pause: () => command('pause', undefined),
  setVolume: (volume) => command('setVolume', volume),
  setActiveTracks: (ids) => command('setActiveTracks', ids),
};

/** Televisions announce themselves. */
export const DeviceSearch = (_: DeviceSearchProps) => null;
