/*
 * Checks when the splash gives way to the screen below, with fake timers in place of real waiting.
 * The store runs as in the app, while the fake splash only notes what it has been told.
 */
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { fetchPage } from '@/catalogue/pages/actions';
import { requestAction } from '@/core/store/appActions';
import { setFirebaseUser } from '@/core/user/actions';
import { fakeSplash, keepLogo } from '@/platform/splash/fake';
import { ErrorPage } from '@/ui/shell/ErrorPage';
import { createStore } from '../store';
import { SplashScreen } from './SplashScreen';

/**
 * The async variant also lets promises settle between timers, and act applies the renders that
 * follow.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

function open() {
  const store = createStore();
  render(
    <Provider store={store}>
      <SplashScreen />
    </Provider>,
  );
  // Marks a request as running or done in the store, without sending one.
  const load = (status: 'pending' | 'resolved') =>
    act(() => void store.dispatch(requestAction({ action: 'MENU', status })));
  return { ...store, load };
}

beforeEach(() => jest.useFakeTimers());

test('the first page is there as soon as it is held, another screen once nothing loads any more', async () => {
  const home = open();
  home.load('pending');
  await pass(1000);
  expect(fakeSplash.isPageThere).toBe(false);
  const page = { uuid: 'home', title: '', settings: {}, components: { data: [], count: 0 } };
  act(() => void home.dispatch(fetchPage.success({ data: page })));
  expect(fakeSplash.isPageThere).toBe(true);

  const other = open();
  // Online and without a user the store never counts as quiet, so the short wait needs somebody
  // signed in.
  act(() => void other.dispatch(setFirebaseUser({ uid: 'a', isAnonymous: true, providerData: [] })));
  // Half of the 100 ms of quiet: the request that begins now cancels that timer and starts the
  // long one.
  await pass(50);
  other.load('pending');
  await pass(1000);
  expect(fakeSplash.isPageThere).toBe(false);
  other.load('resolved');
  await pass(100);
  expect(fakeSplash.isPageThere).toBe(true);
});

test('what hangs hides no screen for long', async () => {
  open().load('pending');
  // Together with the next step this makes the 3000 ms of patience, counted from the first render.
  await pass(2900);
  expect(fakeSplash.isPageThere).toBe(false);
  await pass(100);
  expect(fakeSplash.isPageThere).toBe(true);
});

test("an error page that comes first takes the place of the system's logo", () => {
  keepLogo();
  render(
    <Provider store={createStore()}>
      <ErrorPage />
    </Provider>,
  );
  expect(fakeSplash.hasLogo).toBe(false);
});
