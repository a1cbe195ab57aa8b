import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { requestAction } from '@/core/store/appActions';
import { setFirebaseUser } from '@/core/user/actions';
import { fakeDevice } from '@/platform/device/fake';
import { fakeOrientation } from '@/platform/orientation/fake';
import { splash } from '@/platform/splash/fake';
import { fakeVideo } from '@/platform/video/fake';
import { createStore } from '../store';
import { SplashScreen } from './SplashScreen';

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

async function open() {
  const store = createStore();
  render(
    <Provider store={store}>
      <SplashScreen />
    </Provider>,
  );
  await pass(0);
  return store;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  fakeDevice.set();
  splash.playsToEnd = true;
});

test.each([
  { isTablet: false, held: 'landscape', film: 'portrait.mp4' },
  { isTablet: true, held: 'landscape', film: 'landscape.mp4' },
  { isTablet: true, held: 'portrait', film: 'portrait.mp4' },
] as const)('a device (tablet: $isTablet) held in $held shows $film', async ({ isTablet, held, film }) => {
  fakeDevice.set({ isTablet });
  fakeOrientation.current = held;
  await open();
  expect(fakeVideo.props().source.uri).toBe(film);
});

test.each([
  { why: 'ends', happen: () => fakeVideo.end(), after: 0 },
  { why: 'fails', happen: () => fakeVideo.error(), after: 0 },
  { why: 'is too long', happen: () => fakeVideo.load(), after: 7 },
])('the film fades when it $why', async ({ happen, after }) => {
  await open();
  happen();
  if (after) await pass(after - 0.1);
  expect(fakeVideo.isMounted()).toBe(true);
  await pass(0.7);
  expect(fakeVideo.isMounted()).toBe(false);
});

describe('in a browser', () => {
  beforeEach(() => {
    splash.playsToEnd = false;
  });

  test('the film gives way to the first page', async () => {
    const { dispatch } = await open();
    fakeVideo.load();
    const load = (status: 'pending' | 'resolved') =>
      act(() => void dispatch(requestAction({ action: 'PAGE', status })));
    load('pending');
    act(() => void dispatch(setFirebaseUser({ uid: 'a', isAnonymous: true, providerData: [] })));
    await pass(1.2);
    expect(fakeVideo.isMounted()).toBe(true);
    load('resolved');
    await pass(0.8);
    expect(fakeVideo.isMounted()).toBe(false);
  });

  test('a film that is late is left out', async () => {
    await open();
    await pass(0.9);
    expect(fakeVideo.isMounted()).toBe(true);
    await pass(0.7);
    expect(fakeVideo.isMounted()).toBe(false);
  });
});
