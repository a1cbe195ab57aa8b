/*
 * Runs the settings screens inside the whole app, against a fake backend and fake identity,
 * network and link modules. The helpers move through the app as a viewer would, by tab, button and
 * switch, and let fake time pass after each step so that the app can settle. The tests cover the
 * playback switches, the app settings, the change between signed in, signed out and offline, and
 * the list of links.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { backend, openApp, pass, startApp } from '@/app/renderApp';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { fetchAppSettings } from '@/core/settings/actions';
import { selectAppSettings } from '@/core/settings/selectors';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeLinks } from '@/platform/links/fake';
import { fakeNetwork } from '@/platform/network/fake';
import { seededLogins } from '../../dev-server/data/accounts';

const route = () => navigationRef.getCurrentRoute()?.name;

async function press(name: string, role = 'button') {
  fireEvent.press(screen.getByRole(role, { name }));
  await pass(1);
}

/**
 * Navigating from outside a component updates state, so it has to be wrapped in act.
 */
async function openTab(name = 'MORE_TAB') {
  act(() => navigate(name));
  await pass(1);
}

/**
 * The event name 'valueChange' reaches the switch's onValueChange handler, so the new value is
 * passed in and not worked out from the old one.
 */
const toggle = (testID: string, value: boolean) =>
  act(() => fireEvent(screen.getByTestId(testID), 'valueChange', value));
const isOn = (testID: string) => screen.getByTestId(testID).props.value;

beforeEach(() => {
  // The fake clock has to be in place before a test starts the app, or the app's timers would run
  // in real time.
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

test('the playback switches come with a late profile, and send the whole record', async () => {
  backend.reset();
  // The profile is held back for 10,000 ms, so the page opens before there is anything to build
  // switches from.
  backend.fail('GET /users/profile', { delay: 10_000 });
  await startApp('solo');
  await openTab();
  await press('Playback');
  expect(screen.queryByRole('switch')).toBeNull();
  await pass(10);
  const switches = screen.getAllByRole('switch').map(({ props }) => props.accessibilityLabel);
  expect(switches).toEqual([
    'Autoplay next episode',
    'Auto skip credit',
    'Auto skip intro',
    'Auto skip recap',
  ]);

  toggle('ProfilePlayback__skipIntroSwitch', true);
  // Checked before any time passes: the switch moves without waiting for the backend.
  expect(isOn('ProfilePlayback__skipIntroSwitch')).toBe(true);
  await pass(11);
  const update = backend.received.requests.find(({ method }) => method === 'PATCH');
  // playTrailer and mutePreview have no switch among the four above, yet they must be in the body,
  // because the update carries the full record.
  expect(update?.body).toEqual({
    uuid: 'profile-tessa',
    playbackSettings: {
      playTrailer: true,
      mutePreview: true,
      playNextEpisode: true,
      skipCredits: false,
      skipIntro: true,
      skipRecap: false,
    },
  });
});

test('the app settings name the language in use, and the device remembers the data saver', async () => {
  await openApp('family');
  fireEvent.press(screen.getByText('Marek'));
  // This profile asks for its PIN before it is chosen. From then on the buttons are looked up by
  // their Polish names, as the language follows the profile.
  act(() => fireEvent.changeText(screen.getByLabelText('Enter your PIN'), '2580'));
  await pass(1);
  await openTab();
  await press('Ustawienia aplikacji');
  expect(screen.getByText('Polish')).toBeTruthy();
  expect(isOn('ProfileAppSettings__DataSaverSwitch')).toBe(false);
  toggle('ProfileAppSettings__DataSaverSwitch', true);

  // Leaving the tab and coming back lands on its first page, so the settings page is opened anew
  // and has to read the stored value.
  await openTab('HOME_TAB');
  await openTab();
  expect(route()).toBe('PROFILE_DETAILS');
  await press('Ustawienia aplikacji');
  expect(isOn('ProfileAppSettings__DataSaverSwitch')).toBe(true);
});

test('the open tab follows who is signed in, and whether there is a connection', async () => {
  await openApp();
  await openTab();
  expect(screen.getByText('You are not signed in')).toBeTruthy();
  // The async act also waits for the work that follows the sign-in promise.
  await act(async () => fakeIdentity.signIn({ ...seededLogins.solo, claims: { userVerified: true } }));
  await pass(1);
  expect(route()).toBe('PROFILE_DETAILS');
  expect(screen.getByRole('button', { name: 'Tessa' })).toBeTruthy();

  // Going offline takes the page's content away, not just its data: the profile's button must be
  // gone too.
  act(() => fakeNetwork.goOffline());
  expect(screen.getByText(/offline/)).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Tessa' })).toBeNull();
  act(() => fakeNetwork.goOnline());

  await press('Sign out');
  expect(route()).toBe('PAGE');
  await openTab();
  await press('Sign in');
  expect(route()).toBe('LOGIN');
});

test('the service’s links stand in its own order, without those that have no name', async () => {
  const store = await openApp();
  const settings = { ...selectAppSettings(store.getState()) };
  const links = {
    termsAndConditions: 'https://example.com/terms',
    careers: 'https://example.com/jobs',
    helpDesk: '',
  };
  act(() => {
    store.dispatch(fetchAppSettings.success({ ...settings, links }));
  });
  await openTab();
  // Takes the text of each link in screen order, so the comparison checks the order as well as the
  // titles. The careers link is handed in but has no title, and must not show up.
  const shown = screen.getAllByRole('link').map((link) => within(link).getByText(/./).props.children);
  expect(shown).toEqual(['Terms of Use', 'Help']);
  await press('Terms of Use', 'link');
  await press('Help', 'link');
  expect(fakeLinks.opened).toEqual(['https://example.com/terms']);
});
