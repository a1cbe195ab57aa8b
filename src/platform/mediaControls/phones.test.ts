/*
 * Runs the phones' media controls against a mocked `expo-media-control` that writes down the order
 * of its calls. `playTwoFilms` reads that list before and after Android's pause, with fake timers,
 * to show how the controls are taken away and come back on each system.
 */
import { fakeOs } from '@/platform/os/fake';
import { mediaControls } from './index';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer names that begin with
 * `mock`. They are read only when a mocked function is called, after they have been set.
 */
const mockCalls: string[] = [];
const mockCall = async (name: string) => {
  mockCalls.push(name);
};
let mockListener: ((event: { command: string; data?: unknown }) => void) | undefined;

jest.mock('expo-media-control', () => ({
  Command: { PLAY: 'play', PAUSE: 'pause', SKIP_FORWARD: 'forward', SKIP_BACKWARD: 'backward', SEEK: 'seek' },
  PlaybackState: {},
  MediaControl: {
    enableMediaControls: () => mockCall('enable'),
    disableMediaControls: () => mockCall('disable'),
    resetControls: () => mockCall('reset'),
    updateMetadata: () => mockCall('title'),
    addListener: (listener: typeof mockListener) => {
      mockListener = listener;
      return () => {
        mockListener = undefined;
      };
    },
  },
}));

const commands = {
  play: jest.fn(),
  pause: jest.fn(),
  seek: jest.fn(),
  skipForward: jest.fn(),
  skipBackward: jest.fn(),
};
const record = { title: 'Film', album: '', duration: 600 };

async function playTwoFilms() {
  mockCalls.length = 0;
  mediaControls.prepare();
  for (let film = 0; film < 2; film += 1) {
    const stop = mediaControls.start(commands);
    mediaControls.setNowPlaying(record);
    stop();
  }
  // Zero milliseconds let the queued promises settle but don't reach the 500 of Android's pause,
  // so the second film's `enable` is still waiting. The 1000 below go past it.
  await jest.advanceTimersByTimeAsync(0);
  // A copy, because `mockCalls` goes on growing; `all` is the list itself.
  const soon = [...mockCalls];
  await jest.advanceTimersByTimeAsync(1000);
  return { soon, all: mockCalls };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('leaves Android time to take the controls away before they come back', async () => {
  fakeOs.set('android');
  const { soon, all } = await playTwoFilms();
  expect(soon).toEqual(['enable', 'title', 'disable']);
  expect(all).toEqual(['enable', 'title', 'disable', 'enable', 'title', 'disable']);
});

// `isEnabled` in the module outlives a test. Android's run leaves it false, so this one still sees
// its `enable`, which comes from `prepare`; both calls of `start` then find it done.
it('interrupts the sound of an iPhone once', async () => {
  fakeOs.set('ios');
  const { all } = await playTwoFilms();
  expect(all).toEqual(['enable', 'title', 'reset', 'title', 'reset']);
});

it('hands over what is pressed', () => {
  const stop = mediaControls.start(commands);
  mockListener?.({ command: 'seek', data: { position: 12.5 } });
  mockListener?.({ command: 'backward', data: { interval: 10 } });
  expect(commands.seek).toHaveBeenCalledWith(12.5);
  expect(commands.skipBackward).toHaveBeenCalledTimes(1);
  stop();
  expect(mockListener).toBeUndefined();
});
