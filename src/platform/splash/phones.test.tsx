/*
 * Renders the phones' Splash with a fake player and fake timers, and checks which film it picks
 * and when that film leaves.
 */
import { act, render } from '@testing-library/react-native';
import { Dimensions, Image } from 'react-native';
import { fakeDevice } from '@/platform/device/fake';
import { fakeVideo } from '@/platform/video/fake';
import { Splash } from './index';

jest.mock('../../../public/splash/portrait.mp4', () => 'portrait');
jest.mock('../../../public/splash/landscape.mp4', () => 'landscape');

/**
 * The async advance also lets promises settle between timers, and act applies the state changes
 * they cause.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

async function open() {
  render(<Splash isPageThere />);
  await pass(0);
}

beforeEach(() => {
  jest.useFakeTimers();
  // The films are mocked as plain names, so the address is the name that a test compares.
  jest.spyOn(Image, 'resolveAssetSource').mockImplementation((film) => ({ uri: String(film) }) as never);
});
afterEach(() => fakeDevice.set());

test.each([
  { isTablet: false, width: 844, film: 'portrait' },
  { isTablet: true, width: 1024, film: 'landscape' },
  { isTablet: true, width: 600, film: 'portrait' },
])(
  'a device (tablet: $isTablet) whose window is $width wide shows $film',
  async ({ isTablet, width, film }) => {
    fakeDevice.set({ isTablet });
    Dimensions.set({ window: { width, height: 768, scale: 1, fontScale: 1 } });
    await open();
    expect(fakeVideo.props().source.uri).toBe(film);
  },
);

test.each([
  { why: 'ends', happen: () => fakeVideo.end(), after: 0 },
  { why: 'fails', happen: () => fakeVideo.error(), after: 0 },
  { why: 'is too long', happen: () => fakeVideo.load(), after: 7 },
])('the film fades when it $why', async ({ happen, after }) => {
  await open();
  happen();
  // The film that is too long is still there after 6.9 s. Another 0.7 s makes 7.6 s, past the
  // limit of 7 s and the fade of 0.5 s.
  if (after) await pass(after - 0.1);
  expect(fakeVideo.isMounted()).toBe(true);
  await pass(0.7);
  expect(fakeVideo.isMounted()).toBe(false);
});
