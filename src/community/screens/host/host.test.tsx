/*
 * Checks how the community fits into the app, with fakes in place of the platform's dialog, video
 * and product events and a pretend backend. The cases cover where a message leads, what works
 * without a connection, which events the app hears of, and how a film gives way to the player. The
 * fakes and the backend live in modules and outlast a test, so a case clears what it relies on
 * before it starts.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { PlayerPresenceContext } from '@/core/presence/playerPresence';
import { setAppOnline } from '@/core/settings/actions';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeProductEvents } from '@/platform/productEvents/fake';
import { fakeVideo } from '@/platform/video/fake';
import { renderUi } from '@/ui/renderUi';
import { CXFeedAnalytics } from '../../client/analytics';
import { NO_CONNECTION } from '../../client/constants';
import { backend, pass, renderCommunity } from '../../renderCommunity';
import { CXOverlayProvider } from './CXOverlayProvider';
import { type FeedTarget, SocialFeed } from './SocialFeed';
import { useProductEvents } from './useProductEvents';
import { videoRenderers } from './videoRenderers';

// Fake timers come before anything is rendered, so that `pass` can move the time on and no test
// has to wait for real.
beforeEach(() => {
  jest.useFakeTimers();
  backend.reset();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['its post', () => backend.state.community.posts[0]?.id, 'Write a comment'],
  ['the feed where it names no post', () => undefined, 'Search'],
])('a message leads to %s', async (_, findId, label) => {
  // The id is looked up here, inside the test, because the table is built before beforeEach has
  // reset the backend. In the second case it is undefined, and the target falls back to the feed,
  // known by its 'Search' button.
  const target: FeedTarget = { screen: 'PostDetail', params: [findId(), 'FROM_NOTIFICATION'] };
  await renderCommunity('profile-anna', (props) => <SocialFeed {...props} target={target} />);
  await pass(500);
  expect(screen.getByLabelText(label)).toBeTruthy();
});

test('the name form sends the name alone, and says at once when there is no connection', async () => {
  const { store } = renderUi(
    <CXOverlayProvider apiKey="development" userUniqueId="profile-tessa" isUserOnboardingRequired>
      <SocialFeed isTabFocused />
    </CXOverlayProvider>,
  );
  await pass(100);
  fireEvent.changeText(screen.getByTestId('Onboarding__NameInput'), ' Tessa ');
  // The connection goes after the form is filled in, so the first press meets the check and
  // nothing else. The text is expected at once, without time passing.
  act(() => void store.dispatch(setAppOnline(false)));
  fireEvent.press(screen.getByTestId('Onboarding__ContinueButton'));
  expect(screen.getByText(NO_CONNECTION)).toBeTruthy();
  act(() => void store.dispatch(setAppOnline(true)));
  // The same press succeeds once the app is online again, and the blanks around ' Tessa ' don't
  // reach the backend.
  fireEvent.press(screen.getByTestId('Onboarding__ContinueButton'));
  await pass(500);
  expect(backend.state.community.members['profile-tessa']?.name).toBe('Tessa');
});

test('a new post can be begun without a connection', async () => {
  const { connect } = await renderCommunity();
  await connect(false);
  fireEvent.press(screen.getByRole('button', { name: 'NEW POST' }));
  await pass(500);
  expect(screen.getByTestId('CreatePost__TextInput')).toBeTruthy();
  // No dialog either: being offline must not stop somebody from starting to write.
  expect(fakeDialog.current()).toBeUndefined();
});

test('the app’s product events tell of the community too', () => {
  // Emptied in place, since the fake writes to this very array; events of earlier tests would
  // break the comparison below.
  fakeProductEvents.length = 0;
  renderHook(useProductEvents);
  const topics = [
    { id: '1', name: 'Series' },
    { id: '2', name: 'Films' },
  ];
  CXFeedAnalytics.track('Post creation completed', { user_tagged: 'no', topics });
  // The name is in lower case with underscores, and the topics are joined by their names, without
  // their ids.
  expect(fakeProductEvents).toEqual([
    { name: 'post_creation_completed', params: { user_tagged: 'no', topics: 'Series, Films' } },
  ]);
});

const sound = { muted: false, paused: false };
const { videoCallback, videoCarouselCallback } = videoRenderers;

test.each([
  ['a post', videoCallback({ ...sound, source: 'a.mp4', repeat: true, resizeMode: 'contain' })],
  ['the carousel', videoCarouselCallback({ ...sound, source: 'a.mp4', setProgress() {} })],
])('the film of %s obeys the silent switch, leaves the player alone and goes on after it', (_, film) => {
  // The same film element is used for each render, so only the player's presence changes between
  // them.
  const show = (isActive: boolean) => (
    <PlayerPresenceContext value={{ isActive, setActive() {} }}>{film}</PlayerPresenceContext>
  );
  const { rerender } = render(show(false));
  expect(fakeVideo.props().obeysSilentSwitch).toBe(true);
  fakeVideo.load();
  fakeVideo.progress(42);
  // The open player unmounts the film, which has reached 42 by then; the next render must start a
  // new one from there.
  rerender(show(true));
  expect(fakeVideo.isMounted()).toBe(false);
  rerender(show(false));
  expect(fakeVideo.props().startAt).toBe(42);
});
