/*
 * Acts as a television held in memory. Calls on `cast` are recorded and may be refused; otherwise
 * they change the queue and the observables that the app reads, and session events go to the
 * listeners. `fakeCast` changes the same state from the television's side, inside `act`, so that
 * React has rendered the result when the test goes on. Media commands need a session, so a test
 * finds devices and connects before it loads anything. The state belongs to the module and lasts
 * from test to test until `reset`.
 */
import { act } from 'react';
import { createObservable } from '@/common/observed';
import {
  type Cast,
  type CastDevice,
  type CastError,
  type CastQueueItem,
  type CastSession,
  CastState,
  type CastTrack,
  IdleReason,
  type MediaLoadRequest,
  MediaPlayerState,
  type MediaStatus,
  type QueueInsertRequest,
  type SessionEvent,
} from './types';

export * from './types';

const LIVING_ROOM: CastDevice = { deviceId: 'tv-1', friendlyName: 'Living room', ipAddress: '192.168.0.10' };

const TRACKS: CastTrack[] = [
  { id: 1, type: 'audio', name: 'English', language: 'en' },
  { id: 2, type: 'audio', name: 'Polski', language: 'pl' },
  { id: 5, type: 'text', name: 'English', language: 'en' },
  { id: 6, type: 'text', name: 'Polski', language: 'pl' },
];

/**
 * What is left of `Cast` without its observed values and `isReady`, so a command added there can
 * be refused and looked up here by name.
 */
type Command = Exclude<
  keyof Cast,
  'isReady' | 'state' | 'devices' | 'session' | 'mediaStatus' | 'streamPosition'
>;

const state = createObservable<CastState | undefined>(CastState.NO_DEVICES_AVAILABLE);
const devices = createObservable<readonly CastDevice[]>([]);
const session = createObservable<CastSession | undefined>(undefined);
const mediaStatus = createObservable<MediaStatus | undefined>(undefined);
const streamPosition = createObservable<number | undefined>(undefined);
const listeners = new Set<(event: SessionEvent) => void>();
/**
 * A refusal stops a command before it has any effect; a lost answer, below, fails it afterwards.
 */
const refusals = new Map<Command, CastError>();
const unanswered = new Set<Command>();

/**
 * The device of a session that was asked for but has not begun. While it is undefined, the inner
 * `connect` does nothing.
 */
let connecting: CastDevice | undefined;
/**
 * `reset` leaves both counts alone, so ids are not used twice, and a later test cannot rely on
 * "session-1".
 */
let sessionCount = 0;
let itemCount = 0;
/**
 * In order of play. Titles that are over stay in it until the last one ends, a new one is loaded
 * or the session ends.
 */
let queue: (CastQueueItem & { startTime?: number })[] = [];

function tell(event: SessionEvent): void {
  // Goes through a copy, so that a listener added during the round does not hear of this event.
  for (const listener of [...listeners]) listener(event);
}

function report(changes: Partial<MediaStatus>): void {
  const before = mediaStatus.current() ?? { volume: 1, queueItems: [] };
  const queueItems = queue.map(({ itemId, customData }) => ({ itemId, customData }));
  // The old `idleReason` is dropped unless the changes name one, or a playing title would keep the
  // reason of the last stop. The changes come last and win over everything.
  mediaStatus.set({ ...before, idleReason: undefined, queueItems, ...changes });
}

function enqueue({ customData, startTime }: MediaLoadRequest) {
  itemCount += 1;
  const item = { itemId: itemCount, customData, startTime };
  queue.push(item);
  return item;
}

function play({ itemId, startTime }: (typeof queue)[number]): void {
  // Set before the report, so that whoever reads the position on hearing of the new title finds
  // its start, not the place where the last one stopped.
  streamPosition.set(startTime ?? 0);
  report({
    currentItemId: itemId,
    playerState: MediaPlayerState.PLAYING,
    mediaInfo: { streamDuration: 600, mediaTracks: TRACKS },
    activeTrackIds: [1],
  });
}

function stopPlaying(idleReason: IdleReason): void {
  streamPosition.set(undefined);
  report({ playerState: MediaPlayerState.IDLE, idleReason });
}

function connect(): void {
  // The call may come late: `failToConnect` or `reset` can have withdrawn the request in the
  // meantime.
  if (!connecting) return;
  sessionCount += 1;
  const started = { id: `session-${sessionCount}`, device: connecting };
  connecting = undefined;
  session.set(started);
  state.set(CastState.CONNECTED);
  // Told last, so that listeners already find the new session and state in the observables.
  tell({ type: 'started', session: started });
}

function endSession(): void {
  // Kept for the event, which needs the id after the session has been cleared. Without a session
  // nothing happens, so `reset` can call this in any state.
  const ended = session.current();
  if (!ended) return;
  queue = [];
  session.set(undefined);
  mediaStatus.set(undefined);
  streamPosition.set(undefined);
  state.set(CastState.NOT_CONNECTED);
  tell({ type: 'ended', sessionId: ended.id });
}

/** A television for tests. It does what it is told, and the rest when a test says so. */
export const fakeCast = {
  /** What was asked of it, in order. */
  commands: [] as { name: Command; value?: unknown }[],
  /** False: a session that was asked for waits for `connect` or `failToConnect`. */
  connectsAtOnce: true,

  reset() {
    act(() => {
      endSession();
      devices.set([]);
      // Has to follow `endSession`, which would otherwise leave the state at not connected.
      state.set(CastState.NO_DEVICES_AVAILABLE);
    });
    connecting = undefined;
    refusals.clear();
    unanswered.clear();
    this.commands = [];
    this.connectsAtOnce = true;
  },
  /** The values of all calls of one command. */
  sent: (name: Command) => fakeCast.commands.filter((each) => each.name === name).map(({ value }) => value),

  findDevices(found: CastDevice[] = [LIVING_ROOM]) {
    act(() => {
      devices.set(found);
      state.set(found.length > 0 ? CastState.NOT_CONNECTED : CastState.NO_DEVICES_AVAILABLE);
    });
  },
  /** The session that was asked for starts; without one, a session that somebody else began. */
  connect(device = LIVING_ROOM) {
    connecting ??= device;
    act(connect);
  },
  failToConnect() {
    connecting = undefined;
    act(() => {
      state.set(CastState.NOT_CONNECTED);
      tell({ type: 'startFailed' });
    });
  },
  /** The phone has lost the television, which plays on. */
  loseConnection() {
    // The session and its media status stay, because `findConnection` needs them to resume.
    act(() => state.set(CastState.CONNECTING));
  },
  findConnection() {
    const resumed = session.current();
    if (!resumed) throw new Error('There is no session to resume');
    act(() => {
      // As on phones, where it is another object for the same session.
      session.set({ ...resumed });
      state.set(CastState.CONNECTED);
      tell({ type: 'resumed', session: resumed });
    });
  },
  /** Somebody turns the television off. */
  disconnect() {
    act(endSession);
  },

  /** Until it is allowed again, by leaving out the message. */
  refuse(name: Command, message?: string, code?: string) {
    if (message === undefined) refusals.delete(name);
    else refusals.set(name, Object.assign(new Error(message), { code }));
  },

  /** It does what it is told, but the answer never arrives. */
  loseAnswers(name: 'loadMedia' | 'insertQueueItem') {
    unanswered.add(name);
  },

  /** Plays on to this second. */
  progress(seconds: number) {
    act(() => streamPosition.set(seconds));
  },
  report(changes: Partial<MediaStatus>) {
    act(() => report(changes));
  },
  /** The title is over, and the next in the queue follows. It reports the end of each. */
  finish() {
    const index = queue.findIndex(({ itemId }) => itemId === mediaStatus.current()?.currentItemId);
    // If items 7 and 8 are queued and 7 plays, the index is 0 and 8 follows. If the current item
    // is not in the queue, the index is -1 and the first item is played.
    const next = queue[index + 1];
    if (!next) queue = [];
    // The end and the next start each have their own `act`, so that React renders the idle state
    // in between.
    act(() => stopPlaying(IdleReason.FINISHED));
    if (next) act(() => play(next));
  },
  /** The film breaks off, or somebody stops it there. */
  breakOff(reason: IdleReason = IdleReason.ERROR) {
    // Emptied before the report, which lists the queue, so that nothing seems to follow.
    queue = [];
    act(() => stopPlaying(reason));
  },
};

async function take(name: Command, value?: unknown): Promise<void> {
  // Recorded before the refusal is looked up, so `sent` shows refused commands too.
  fakeCast.commands.push({ name, value });
  const refusal = refusals.get(name);
  if (refusal) throw refusal;
}

/**
 * To be called last in a command: by then the television has done its part, and only the caller
 * sees a failure.
 */
function answer(name: Command): void {
  if (unanswered.has(name)) throw new Error('Media control channel status code 2102');
}

/**
 * For commands that need a session. A refusal set by the test comes before the error about the
 * missing session.
 */
async function command(name: Command, value?: unknown): Promise<void> {
  await take(name, value);
  if (!session.current()) throw new Error('No session');
}

export const cast: Cast = {
  state,
  devices,
  session,
  mediaStatus,
  streamPosition,
  isReady: Promise.resolve(),

  async startSession(deviceId) {
    await take('startSession', deviceId);
    const device = devices.current().find((each) => each.deviceId === deviceId);
    if (!device) return false;
    connecting = device;
    state.set(CastState.CONNECTING);
    // Deferred by a microtask, so that `startSession` has returned, with the state at connecting,
    // before the session begins.
    if (fakeCast.connectsAtOnce) void Promise.resolve().then(connect);
    return true;
  },
  async endCurrentSession() {
    await take('endCurrentSession');
    // Later, as a television does.
    void Promise.resolve().then(endSession);
  },
  subscribeToSessions(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },

  async loadMedia(request) {
    await command('loadMedia', request);
    // As televisions report the end of a title that gives way, this comes before the new one
    // plays. After `finish` or `breakOff` with nothing left, the queue is empty and no second end
    // is reported.
    if (queue.length > 0) stopPlaying(IdleReason.INTERRUPTED);
    queue = [];
    play(enqueue(request));
    answer('loadMedia');
  },
  async insertQueueItem(request: QueueInsertRequest) {
    await command('insertQueueItem', request);
    enqueue(request);
    // Changes nothing about what plays, but is needed to make the longer queue known.
    report({});
    answer('insertQueueItem');
  },
  async seek(seconds) {
    await command('seek', seconds);
    streamPosition.set(seconds);
  },
  async play() {
    await command('play');
    report({ playerState: MediaPlayerState.PLAYING });
  },
  async pause() {
    await command('pause');
    report({ playerState: MediaPlayerState.PAUSED });
  },
  async setVolume(volume) {
    await command('setVolume', volume);
    report({ volume });
  },
  async setActiveTracks(ids) {
    await command('setActiveTracks', ids);
    report({ activeTrackIds: [...ids] });
  },
};

/**
 * Shows nothing, since in tests devices appear through `findDevices`.
 */
export const DeviceSearch = () => null;
