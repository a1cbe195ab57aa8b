/*
 * Checks which locks the phone is asked for when it refuses every one. On iOS the refused lock is
 * asked for again within two seconds, but just the one wanted last; Android gets no second
 * request.
 */
import { fakeOs } from '@/platform/os/fake';
import { orientation } from './index';

/**
 * Jest lifts the mock above the imports, and lets it use outer names only when they begin with
 * "mock".
 */
const mockAsked: string[] = [];

jest.mock('expo-screen-orientation', () => ({
  OrientationLock: { LANDSCAPE: 'landscape', PORTRAIT_UP: 'portrait' },
  lockAsync: async (lock: string) => {
    mockAsked.push(lock);
    throw new Error('Not now');
  },
  unlockAsync: async () => void mockAsked.push('any'),
}));

beforeEach(() => {
  jest.useFakeTimers();
  mockAsked.length = 0;
});
afterEach(() => {
  fakeOs.set('android');
  jest.useRealTimers();
});

test.each([
  { system: 'android', asked: ['landscape', 'portrait'] },
  { system: 'ios', asked: ['landscape', 'portrait', 'portrait'] },
] as const)('$system is asked $asked', async ({ system, asked }) => {
  fakeOs.set(system);
  await orientation.lock('landscape');
  await orientation.lock('portrait');
  await jest.advanceTimersByTimeAsync(2000);
  expect(mockAsked).toEqual(asked);
});
