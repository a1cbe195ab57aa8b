/*
 * Tests the toast, the two pages for failed settings and for being offline, and the error
 * boundary. Each test draws one of them with renderUi, and where there is a state to set up it
 * dispatches the app's own actions to the store that comes with it. The results are read from the
 * screen, from the store or from the fakes that stand in for the platform.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { fetchAppSettings, setAppOnline } from '@/core/settings/actions';
import { requestAction, setAppToast } from '@/core/store/appActions';
import { RequestStatuses } from '@/core/store/asyncAction';
import { setFirebaseUser } from '@/core/user/actions';
import { fakeBuildSettings } from '@/platform/buildSettings/fake';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { fakeRestart } from '@/platform/restart/fake';
import { renderUi } from '@/ui/renderUi';
import { ErrorBoundary } from './ErrorBoundary';
import { OfflinePage } from './OfflinePage';
import { SettingsError } from './SettingsError';
import { Toast } from './Toast';

describe('the toast', () => {
  // The slide and the timer of the toast run on these, so the seconds below pass at once.
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());
  // Time moves inside act, so that the updates set off by a timer are drawn before the next check.
  const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

  test('stays four seconds after the newest text', async () => {
    const { store } = renderUi(<Toast />);
    const show = (text: string) => act(() => void store.dispatch(setAppToast(text)));
    show('First');
    await pass(3000);
    show('Second');
    // This is 6900 ms after the first text, whose own 4000 ms are long over, but only 3900 ms
    // after the second. The next 500 ms reach 4400, past the 4000 ms of showing and the 250 ms of
    // sliding out.
    await pass(3900);
    expect(screen.getByText('Second')).toBeTruthy();
    await pass(500);
    expect(screen.queryByText('Second')).toBeNull();
    expect(store.getState().app.toast).toBe('');
  });

  test('goes at a tap', async () => {
    const { store } = renderUi(<Toast />);
    act(() => void store.dispatch(setAppToast('Welcome')));
    // The slide in takes 250 ms, so the tap comes while the banner is still moving. The 300 ms
    // after it cover the slide out but stay far from the 4000 ms of the timer, so only the tap can
    // have emptied the text.
    await pass(100);
    fireEvent.press(screen.getByText('Welcome'));
    await pass(300);
    expect(store.getState().app.toast).toBe('');
  });
});

test('a failure of the settings is shown with its code and without markup', () => {
  const { store } = renderUi(<SettingsError />);
  const request = (status: RequestStatuses, error?: unknown) =>
    requestAction({ action: fetchAppSettings.request.type, id: 'fetchAppSettings', status, error });
  // An answer of the server has a status and a body: the status becomes the code and the body
  // loses its tags.
  act(
    () =>
      void store.dispatch(
        request(RequestStatuses.REJECTED, { status: 503, data: '<h1>Back <b>soon</b></h1>' }),
      ),
  );
  expect(screen.getByText('Error code: 503')).toBeTruthy();
  expect(screen.getByText('Back soon')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Reload settings' })).toBeTruthy();

  // A plain Error has no status, so its message stands without a code. Going offline then takes
  // the reload button away.
  act(() => void store.dispatch(request(RequestStatuses.REJECTED, new Error('Network Error'))));
  act(() => void store.dispatch(setAppOnline(false)));
  expect(screen.queryByText(/Error code/)).toBeNull();
  expect(screen.getByText('Network Error')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});

// The columns are the build setting, whether the user is anonymous, and whether the button is
// expected. An anonymous user doesn't get it even where the setting is 'true'.
test.each([
  ['true', false, true],
  ['', false, true],
  ['false', false, false],
  ['true', true, false],
])(
  'offline viewing "%s", anonymous %s: the way to the downloads shows: %s',
  (OFFLINE_ENABLED, isAnonymous, isShown) => {
    fakeBuildSettings.set({ OFFLINE_ENABLED });
    const { store } = renderUi(<OfflinePage />);
    act(() => void store.dispatch(setFirebaseUser({ uid: 'u1', isAnonymous, providerData: [] })));
    // queryAllByRole gives an empty list where getByRole would throw, so one check serves both
    // outcomes.
    expect(screen.queryAllByRole('button', { name: 'Go to downloads' })).toHaveLength(isShown ? 1 : 0);
  },
);

/**
 * Throws while it renders, which an error boundary catches; it would not catch an error thrown in
 * an event handler.
 */
function Broken(): never {
  throw new RangeError('no');
}

test('what fails to draw is reported, spares the rest of the screen and offers a new start', () => {
  // React logs an error that a boundary has caught. The log is silenced for this render only and
  // restored before the checks.
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  renderUi(
    <>
      <Text>Tabs</Text>
      <ErrorBoundary>
        <Broken />
      </ErrorBoundary>
    </>,
  );
  log.mockRestore();
  expect(screen.getByText('Tabs')).toBeTruthy();
  expect(fakeCrashReports.reports.at(-1)).toMatchObject({ level: 'fatal', message: 'no' });
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(fakeRestart.count).toBe(1);
});
