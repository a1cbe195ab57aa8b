/*
 * Mounts the overlay provider against a simulated backend and a fake secret storage, and checks
 * what a member gets to see while signing in. Time is faked, so pauses between attempts pass only
 * when a test calls `pass`. A test sets up failures or stored secrets first, then mounts, lets
 * seconds go by and looks for one of the two texts of `Screens`. Backend and storage are shared by
 * the whole file and emptied before each test, but not between two mounts within one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { setAppOnline } from '@/core/settings/actions';
import { secureStorage } from '@/platform/storage';
import { fakeStorage } from '@/platform/storage/fake';
import { renderUi } from '@/ui/renderUi';
import { createTokens, expireTokens } from '../../../../dev-server/community/tokens';
import { connectBackend } from '../../../../dev-server/testAdapter';
import { CXOverlayProvider } from '../host/CXOverlayProvider';
import { useCXFeed } from './CXFeedContext';
import type { CXFeedProviderProps } from './CXFeedProvider';

const backend = connectBackend();
const INITIATE = 'POST /community/sdk/initiate';

/**
 * Drawn only once the provider lets its children through. If neither text is found, the member is
 * still held at the loader, the retry message or the offline page.
 */
const Screens = () => <Text>{useCXFeed().isInitiated ? 'The feed' : 'The name form'}</Text>;

/**
 * Because onboarding is required, the provider signs in with an empty name and "Anna" is not used,
 * so the backend's answer decides between form and feed.
 */
const feedOf = (userUniqueId: string, isInFront = true) => (
  <CXOverlayProvider
    apiKey="development"
    userName="Anna"
    userUniqueId={userUniqueId}
    isUserOnboardingRequired
    isInFront={isInFront}
  >
    <Screens />
  </CXOverlayProvider>
);
const open = (userUniqueId: string) => renderUi(feedOf(userUniqueId));

/**
 * Goes one second at a time, each in its own `act`, so that effects and state updates settle and
 * can set the next timer before the clock moves on.
 */
async function pass(seconds: number) {
  for (let second = 0; second < seconds; second++) await act(() => jest.advanceTimersByTimeAsync(1000));
}

beforeEach(() => {
  jest.useFakeTimers();
  backend.reset();
  fakeStorage.secrets.clear();
  jest.spyOn(console, 'warn').mockImplementation();
});
// Restoring the mocks also undoes the rejecting `getItem` of one test below, which would otherwise
// break the storage for the tests after it.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a new member is asked for a name, a known one never', async () => {
  const { unmount } = open('profile-tessa');
  await pass(1);
  expect(screen.getByText('The name form')).toBeTruthy();
  unmount();

  open('profile-anna');
  await pass(1);
  expect(screen.getByText('The feed')).toBeTruthy();
});

test.each([
  ['the service is down', () => backend.fail(INITIATE, { status: 503, times: 8 })],
  [
    'the member’s record is missing',
    () => backend.fail('GET /community/community/member/state', { status: 500, times: 5 }),
  ],
  [
    'a network’s own page answers',
    () => backend.fail(INITIATE, { status: 200, body: '<!doctype html>', times: 2 }),
  ],
  ['too many ask at once', () => backend.fail(INITIATE, { status: 429, times: 5 })],
  ['no answer comes', () => backend.fail(INITIATE, { noAnswer: true, times: 5 })],
])('when %s the feed opens by itself once the trouble is over', async (_, break_) => {
  // The failure has to be in place before mounting, as the start runs in the first effect. Each
  // row fails a limited number of times, so the backend recovers without help from the test.
  break_();
  open('profile-anna');
  await pass(5);
  // The pattern matches both "The feed" and "The name form": trouble with the service must not be
  // taken for a member without a name.
  expect(screen.queryByText(/The/)).toBeNull();
  await pass(60);
  expect(screen.getByText('The feed')).toBeTruthy();
});

test.each([
  ['"Try again" is pressed', () => fireEvent.press(screen.getByText('Try again'))],
  [
    'the viewer leaves and comes back',
    (change: (feed: ReactElement) => void) => {
      // Leaving makes the start unwanted, which clears a waiting timer; coming back makes it
      // wanted again.
      change(feedOf('profile-anna', false));
      change(feedOf('profile-anna'));
    },
  ],
])('when %s during a start that fails, the next one follows all the same', async (_, interfere) => {
  // A start with the same tokens that is still under way is joined, not repeated. Interfering
  // cleans up the effect that was listening to it, so the new effect must listen to the same
  // outcome and set the timer for the next attempt; otherwise the feed would stay shut.
  backend.fail(INITIATE, { status: 503, times: 8 });
  const { change } = open('profile-anna');
  await pass(10);
  interfere(change);
  await pass(7);
  expect(screen.getByText('Try again')).toBeTruthy();
  await pass(5);
  expect(screen.getByText('The feed')).toBeTruthy();
});

test('nobody waits long for the community’s own words', async () => {
  // The provider gives the configuration 1500 ms. With an answer after 60 s the feed opens without
  // it, and the check at 2 s lies just past that limit.
  backend.fail('GET /community/community/configurations', { delay: 60_000 });
  open('profile-anna');
  await pass(2);
  expect(screen.getByText('The feed')).toBeTruthy();
});

describe('another host', () => {
  // One whole stay: mount, reach the feed, unmount. Onboarding is not asked for here, and what a
  // visit leaves in storage is there for the next one in the same test.
  async function visit(props: Partial<CXFeedProviderProps>) {
    const { unmount } = renderUi(
      <CXOverlayProvider apiKey="development" {...props}>
        <Screens />
      </CXOverlayProvider>,
    );
    await pass(2);
    expect(screen.getByText('The feed')).toBeTruthy();
    unmount();
  }

  test('that names its members itself leaves them their pictures', async () => {
    // A copy, since comparing the backend's own object with itself would prove nothing if it were
    // changed in place.
    const before = { ...backend.state.community.members['profile-anna'] };
    for (let visits = 0; visits < 2; visits++)
      await visit({ userUniqueId: 'profile-anna', userName: 'Anna' });
    expect(backend.state.community.members['profile-anna']).toEqual(before);
  });

  function createPair() {
    const { community } = backend.state;
    const pair = createTokens(community, community.members['profile-anna']!, Date.now());
    return { accessToken: pair.access_token, refreshToken: pair.refresh_token };
  }

  test('that brings another pair of tokens has the member signed in with it, once', async () => {
    // No `userUniqueId` is given, so the API key alone does not count and the provider signs in
    // with the tokens.
    const host = (pair: Partial<CXFeedProviderProps>) => (
      <CXOverlayProvider apiKey="development" {...pair}>
        <Screens />
      </CXOverlayProvider>
    );
    // The authorization header of each initiate request, in order, which shows how often and with
    // which token the member was signed in.
    const asked = () =>
      backend.received.requests.flatMap(({ path, headers }) =>
        path.endsWith('/sdk/initiate') ? headers.authorization : [],
      );
    const pairs = [createPair(), createPair()];
    const { change } = renderUi(host(pairs[0]!));
    await pass(2);
    change(host(pairs[1]!));
    await pass(2);
    // A new object holding the same two strings. The start is tied to the text of the tokens, so
    // this must cause no third request.
    change(host({ ...pairs[1] }));
    await pass(2);
    expect(asked()).toEqual(pairs.map(({ accessToken }) => `Bearer ${accessToken}`));
    expect(screen.getByText('The feed')).toBeTruthy();
  });

  test('that signs its members in itself keeps their sessions', async () => {
    const { community } = backend.state;
    const { accessToken, refreshToken } = createPair();
    expireTokens(community, 'access');
    await visit({ accessToken, refreshToken });
    await visit({ accessToken, refreshToken });
    // Another member, this time without tokens or a name. Signing in after the earlier visits must
    // not end the session the host started itself.
    await visit({ userUniqueId: 'profile-marek' });
    expect(community.endedSessions).toEqual([]);
  });
});

test('a secret that can’t be read any more keeps nobody out', async () => {
  jest.spyOn(secureStorage, 'getItem').mockRejectedValue(new Error('Could not decrypt the value'));
  open('profile-anna');
  await pass(1);
  expect(screen.getByText('The feed')).toBeTruthy();
});

test('without a connection it waits, and refused tokens are replaced', async () => {
  fakeStorage.secrets.set('LOCAL_ACCESS_TOKEN', 'old');
  fakeStorage.secrets.set('LOCAL_REFRESH_TOKEN', 'old');
  fakeStorage.secrets.set('LOCAL_API_KEY', 'development');
  fakeStorage.secrets.set('LOCAL_USER', JSON.stringify({ userUniqueId: 'profile-anna' }));
  // Mounted behind another tab, so that no start can slip through before the connection is taken
  // away.
  const { store, change } = renderUi(feedOf('profile-anna', false));
  act(() => void store.dispatch(setAppOnline(false)));
  change(feedOf('profile-anna'));
  await pass(5);
  expect(screen.queryByText('The feed')).toBeNull();

  act(() => void store.dispatch(setAppOnline(true)));
  await pass(5);
  expect(screen.getByText('The feed')).toBeTruthy();
  // The backend never issued the stored token "old", so reaching the feed has to leave a different
  // one in storage.
  expect(fakeStorage.secrets.get('LOCAL_ACCESS_TOKEN')).not.toBe('old');
});
