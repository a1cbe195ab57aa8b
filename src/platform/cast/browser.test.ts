/** @jest-environment jsdom */
import { BroadcastChannel } from 'node:worker_threads';
import { type FromTelevision, TELEVISION_CHANNEL, type ToTelevision } from './televisionMessages';
import type { Cast, SessionEvent } from './types';

/** Leaves Node free to end. */
class Channel extends BroadcastChannel {
  constructor(name: string) {
    super(name);
    this.unref();
  }
}
Object.assign(globalThis, { BroadcastChannel: Channel });
const device = { deviceId: 'tv', friendlyName: 'Television', ipAddress: '10.0.0.1' };

/**
 * The television's end. A channel does not hear its own messages, so `received` holds none that
 * the tests posted here.
 */
const channel = new Channel(TELEVISION_CHANNEL);
const received: ToTelevision[] = [];
channel.onmessage = (event) => received.push((event as { data: ToTelevision }).data);

/**
 * Messages between channels arrive in a later turn of the event loop, so awaiting a resolved
 * promise would be too early.
 */
const arrival = () => new Promise((resolve) => setTimeout(resolve, 20));

async function say(message: FromTelevision) {
  channel.postMessage(message);
  await arrival();
}

/** The page is loaded anew; what its tab keeps stays. */
async function openPage() {
  // `isolateModules` hands nothing back, so the fresh instance leaves its callback through this
  // variable.
  let cast: Cast | undefined;
  jest.isolateModules(() => {
    cast = jest.requireActual<{ cast: Cast }>('./index.web').cast;
  });
  if (!cast) throw new Error('The page was not loaded');
  const events: SessionEvent[] = [];
  cast.subscribeToSessions((event) => events.push(event));
  await arrival();
  return { cast, events };
}

/** The television has taken the page's wish for a session. */
async function connect({ cast }: { cast: Cast }) {
  // The page has to know the television first: for an unknown one `startSession` gives false.
  await say({ type: 'here', device });
  await cast.startSession('tv');
  await arrival();
  // `received` is shared by the tests and not emptied between them, so only the newest request is
  // this page's.
  const asked = received.findLast((message) => message.type === 'start');
  // The television repeats the `phoneId` that came with the request. By it the page tells its own
  // session from one of another tab.
  const session = { id: 'session', phoneId: asked?.phoneId ?? '' };
  await say({ type: 'here', device, session });
  return session;
}

it('finds its session again after a reload, and leaves those of other tabs alone', async () => {
  const page = await openPage();
  const session = await connect(page);
  expect(page.events).toMatchObject([{ type: 'started', session: { id: 'session', device } }]);

  const reloaded = await openPage();
  await say({ type: 'here', device, session });
  // This instance has not asked for a session itself, so the same one is told as resumed, not as
  // started.
  expect(reloaded.events).toMatchObject([{ type: 'resumed', session: { id: 'session' } }]);

  // The television now names a session with another `phoneId`, which means that this page's own is
  // over.
  await say({ type: 'here', device, session: { id: 'other', phoneId: 'another tab' } });
  expect(reloaded.events[1]).toEqual({ type: 'ended', sessionId: 'session' });
  expect([reloaded.cast.state.current(), reloaded.cast.session.current()]).toEqual([
    'notConnected',
    undefined,
  ]);
});

it('ends what it waits for when the television has gone', async () => {
  const page = await openPage();
  await connect(page);
  // Not awaited, because no answer will come: it has to be still pending when the television goes.
  const load = page.cast.loadMedia({ mediaInfo: { contentUrl: 'film' } });
  // Posted without `say`, whose wait would let the promise reject before `rejects` is there to
  // handle it.
  channel.postMessage({ type: 'gone', deviceId: 'tv' });
  await expect(load).rejects.toThrow('CANCELED');
  expect(page.events.at(-1)).toEqual({ type: 'ended', sessionId: 'session' });
  expect([page.cast.state.current(), page.cast.devices.current()]).toEqual(['noDevicesAvailable', []]);
  await expect(page.cast.pause()).rejects.toThrow('No session');
});

it('gives up a television that never answers', async () => {
  const { cast, events } = await openPage();
  await say({ type: 'here', device });
  // Only after the television has been heard, since `arrival` waits for a timer itself and would
  // hang with fake ones.
  jest.useFakeTimers();
  await cast.startSession('tv');
  expect(cast.state.current()).toBe('connecting');
  // After these ten seconds the page must have given up by itself, as no message has come since
  // the request.
  jest.advanceTimersByTime(10_000);
  jest.useRealTimers();
  expect([events, cast.state.current()]).toEqual([[{ type: 'startFailed' }], 'notConnected']);
  expect(await cast.startSession('unknown')).toBe(false);
});
