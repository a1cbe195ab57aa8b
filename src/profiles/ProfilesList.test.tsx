/*
 * These tests open the app on the chooser as the 'family' account and drive it by labels and test
 * IDs, as a viewer would. Outcomes are read from three places: the store says who is watching, the
 * navigation ref says which screen is below the chooser, and the fake backend keeps the requests
 * it received. Back key, dialog and network are fakes that a test triggers directly. Time is faked
 * as well, so after an action a test has to wait with `pass` before it looks at the result.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, openApp, pass } from '@/app/renderApp';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { setUserManagingProfilesVariant } from '@/core/user/actions';
import { UserManagingProfilesVariant } from '@/core/user/records';
import { fakeBackKey } from '@/platform/backKey/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeNetwork } from '@/platform/network/fake';

/**
 * Replaced before each test; the helpers below read it when they are called, so they see the
 * current app.
 */
let store: Awaited<ReturnType<typeof openApp>>;

const watching = () => store.getState().user.currentProfile?.name;
const isChooserOpen = () => screen.queryByText('Who is watching?') !== null;
const route = () => navigationRef.getCurrentRoute()?.name;
/**
 * Matched by the start of the path, so account requests such as `/users/profile` don't count as
 * catalogue calls.
 */
const catalogueCalls = () =>
  backend.received.requests.filter(({ path }) =>
    /^\/(page|asset|collection|menu|favorites|search)/.test(path),
  );

async function press(label: string) {
  fireEvent.press(screen.getByRole('button', { name: label }));
  await pass(1);
}

/** As the avatar in the home page's header does. */
const comeToChange = () =>
  act(() => {
    // With this variant set the chooser opens although a profile is already in use, and it shows
    // the back arrow instead of 'Sign out'.
    store.dispatch(setUserManagingProfilesVariant(UserManagingProfilesVariant.CHANGE_PROFILE));
  });

async function type(testID: string, text: string) {
  fireEvent.changeText(screen.getByTestId(testID), text);
  await pass();
}

beforeEach(async () => {
  // Before the app opens, so that the timers it starts are fake ones too.
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  store = await openApp('family');
});
afterEach(() => jest.useRealTimers());

test('nothing of the catalogue is asked for before the pick, which leaves the viewer where a link led', async () => {
  // The link is followed while the chooser still covers the tabs; its target has to survive the
  // pick.
  act(() => navigate('HOME_TAB', { screen: 'ASSET', params: { assetId: 'tidewrack' } }));
  await pass(1);
  expect(isChooserOpen()).toBe(true);
  expect(catalogueCalls()).toEqual([]);

  await press('Lucy');
  expect(watching()).toBe('Lucy');
  expect(isChooserOpen()).toBe(false);
  expect(route()).toBe('ASSET');
  // The set leaves distinct profile ids, so a single call made for another profile, or for none,
  // would fail this.
  expect(new Set(catalogueCalls().map(({ profileId }) => profileId))).toEqual(new Set(['profile-lucy']));
});

test('a PIN is asked for, and never shown', async () => {
  const enter = (pin: string) =>
    act(() => fireEvent.changeText(screen.getByLabelText('Enter your PIN'), pin));
  await press('Marek, Profile PIN');
  // Three digits are not judged yet. The fourth makes '2581' complete and wrong, and going back to
  // '258' keeps the message until another full PIN is entered.
  enter('258');
  expect(screen.queryByText('Incorrect PIN')).toBeNull();
  enter('2581');
  expect(screen.getByText('Incorrect PIN')).toBeTruthy();
  // One dot for each of the four digits typed. Hidden elements are included, since the query would
  // otherwise skip dots that are kept from screen readers.
  expect(screen.getAllByText('•', { includeHiddenElements: true })).toHaveLength(4);
  expect(screen.queryByText(/^\d$/)).toBeNull();
  enter('258');
  expect(screen.getByText('Incorrect PIN')).toBeTruthy();
  expect(watching()).toBeUndefined();

  enter('2580');
  await pass(1);
  expect(watching()).toBe('Marek');
  expect(isChooserOpen()).toBe(false);
});

test('who must choose can only sign out', async () => {
  // Without a variant the list shows `SignOutButton`; it is `BackButton` that subscribes to the
  // back key, so nothing here takes the press.
  expect(fakeBackKey.press()).toBe(false);
  await press('Sign out');
  // Signing out ends in an anonymous user, not in no user.
  expect(store.getState().user.firebaseUser?.isAnonymous).toBe(true);
  expect(isChooserOpen()).toBe(false);
});

// Both ways run the same `leave` in `BackButton`, so they have to end alike: same profile, home
// page, chooser gone.
test.each([
  { way: 'the arrow', leave: () => press('Go back') },
  { way: 'the back key', leave: async () => act(() => void fakeBackKey.press()) },
])('who came to change the profile can leave by $way', async ({ leave }) => {
  await press('Anna');
  comeToChange();
  expect(isChooserOpen()).toBe(true);
  await leave();
  await pass(1);
  expect(isChooserOpen()).toBe(false);
  expect([watching(), route()]).toEqual(['Anna', 'PAGE']);
});

test('another profile starts on the home page', async () => {
  await press('Anna');
  act(() => navigate('MORE_TAB'));
  await pass();
  // Lucy is picked here from the MORE tab, without the chooser, and the viewer must not stay on
  // that tab.
  await press('Lucy');
  expect([watching(), route()]).toEqual(['Lucy', 'PAGE']);
});

test('a new profile stands at the end, until the plan allows no more', async () => {
  // The tile for a new profile has a test ID of its own, so it isn't among these names.
  const names = () =>
    screen.getAllByTestId('ProfileSelector__ProfileButton').map((tile) => tile.props.accessibilityLabel);
  const created = () =>
    backend.received.requests.filter(({ method }) => method === 'POST').map(({ body }) => body);

  // An empty name is refused in the form itself, before a request is made.
  await press('Add profile');
  await press('Save');
  expect(screen.getByTestId('ProfileCreate__ErrorText')).toBeTruthy();
  expect(created()).toEqual([]);

  await type('ProfileCreate__NameInput', 'Ola');
  await press('Content rating, All maturity ratings');
  fireEvent.press(screen.getByText('Kids friendly'));
  await press('Save');
  expect(screen.queryByTestId('ProfileCreate__NameInput')).toBeNull();
  // The chosen 'Kids friendly' is sent as 7; the language is sent although the test never picks
  // one.
  expect(created()).toEqual([{ name: 'Ola', language: 'en', maturityRating: 7 }]);
  expect(names().at(-1)).toBe('Ola');

  await press('Add profile');
  await type('ProfileCreate__NameInput', 'Jan');
  await press('Save');
  // The two profiles made here bring the list to five, which is this plan's limit, so the tile for
  // adding goes.
  expect(names()).toHaveLength(5);
  expect(screen.queryByLabelText('Add profile')).toBeNull();
});

test('a creation that fails says so, although its form is closed', async () => {
  backend.fail('POST /users/profile', { status: 500, times: 1 });
  await press('Add profile');
  await type('ProfileCreate__NameInput', 'Ola');
  await press('Save');
  expect(fakeDialog.current()?.title).toBe('Something went wrong, please try again later');
  act(() => fakeDialog.press('OK'));
  // The tile of the failed profile must not stay in the list.
  expect(screen.queryByLabelText('Ola')).toBeNull();
});

test('without a connection a tile only says so', async () => {
  await press('Anna');
  comeToChange();
  act(() => fakeNetwork.goOffline());
  await press('Lucy');
  expect(fakeDialog.current()?.title).toBe('Connection error');
  act(() => fakeDialog.press('OK'));
  expect(watching()).toBe('Anna');
});
