/*
 * Checks documents, link previews, films and pictures by what a viewer can see and by what the
 * fakes for links, web view, video and arrow keys were told. The first tests render a single
 * component with made-up attachments. The later ones cut the backend's posts down before
 * renderCommunity, then drive the feed through buttons and store actions.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Image } from 'react-native';
import { fakeArrowKeys } from '@/platform/arrowKeys/fake';
import { fakeLinks } from '@/platform/links/fake';
import { fakeVideo } from '@/platform/video/fake';
import { fakeWebView } from '@/platform/webView/fake';
import { renderUi } from '@/ui/renderUi';
import { MEDIA_FETCH_ERROR } from '../../client/constants';
import { backend, pass, renderCommunity } from '../../renderCommunity';
import { autoPlayPostVideo } from '../../store/actions';
import { CXDocument } from './CXDocument';
import { CXLinkPreview } from './CXLinkPreview';

/**
 * Compared with attachment_type, the field name in the backend's posts, not with the
 * attachmentType of the view data.
 */
const VIDEO = 2;

// The list of opened links is shared by the tests, so it is emptied in place; otherwise a link
// from one test would count in the next.
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  backend.reset();
  fakeLinks.opened.length = 0;
});
afterEach(() => jest.useRealTimers());

/**
 * The size of 2,000,000 is what the tests read back as "2.0 MB".
 */
const document = (name: string, pageCount = 0) => ({
  attachmentType: 3,
  attachmentMeta: { id: '', name, pageCount, size: 2_000_000, url: `https://files/${name}` },
});

test('a long list of documents begins with two; each opens its own', async () => {
  const onCancel = jest.fn();
  // Given as the cancel button's own onTap, to show that the host's handler runs as well as
  // onCancel.
  const onTap = () => onCancel('host');
  const attachments = [document('programme.pdf', 12), document('menu.pdf', 1), document('map.pdf')];
  render(<CXDocument attachments={attachments} showCancel onCancel={onCancel} cancelButton={{ onTap }} />);
  expect(screen.getByText('12 Pages • 2.0 MB • PDF')).toBeTruthy();
  expect(screen.getByText('1 Page • 2.0 MB • PDF')).toBeTruthy();
  expect(screen.queryByText('map.pdf')).toBeNull();
  // A remove button inside a link would be a control within a control, so each must stand beside
  // it.
  for (const link of screen.getAllByRole('link')) expect(within(link).queryByRole('button')).toBeNull();
  fireEvent.press(screen.getByText('+ 1 More'));
  expect(screen.queryByText('+ 1 More')).toBeNull();
  await act(async () => fireEvent.press(screen.getByText('map.pdf')));
  // The second button belongs to index 1, which is why onCancel is expected to get 1, followed by
  // the host's call.
  fireEvent.press(screen.getAllByRole('button', { name: 'Remove' })[1] as never);
  expect([fakeLinks.opened, onCancel.mock.calls]).toEqual([['https://files/map.pdf'], [[1], ['host']]]);
});

test('a picked document opens before it is posted', () => {
  const picked = document('notes.pdf');
  picked.attachmentMeta.url = 'file:///notes.pdf';
  renderUi(<CXDocument attachments={[picked]} />);
  fireEvent.press(screen.getByText('notes.pdf'));
  // The file URL reaches the web view in the app.
  expect(fakeWebView.current()?.url).toBe('file:///notes.pdf');
});

test.each([
  ['Example.com/Film', ['https://Example.com/Film']],
  ['http://example.com', ['http://example.com']],
  ['javascript:alert(1)//https://', []],
])('the preview of %j opens %j', async (url, opened) => {
  const link = {
    attachmentType: 4,
    attachmentMeta: { id: '', ogTags: { url, title: 'A film', description: '', image: '' } },
  };
  render(<CXLinkPreview attachments={[link]} />);
  // The preview shows the address in small letters, while the opened link keeps its capitals.
  expect(screen.getByText(url.toLowerCase())).toBeTruthy();
  await act(async () => fireEvent.press(screen.getByText('A film')));
  expect(fakeLinks.opened).toEqual(opened);
});

test('a film plays while its post is in view, and nowhere behind something else', async () => {
  const { community } = backend.state;
  // With a single film post, the fake player's props can belong to no other post of the feed.
  community.posts = community.posts
    .filter(({ attachments }) => attachments[0]?.attachment_type === VIDEO)
    .slice(0, 1);
  const { feed, showTab } = await renderCommunity();
  const [post] = feed.getState().feed.feed;
  // Read anew at each call, because the props change with every step below.
  const state = () => [fakeVideo.props().paused, fakeVideo.props().muted];
  // The list loads no film that isn't looked at.
  expect([post?.attachments.length, fakeVideo.isMounted()]).toEqual([1, false]);
  // Marks the post as the one in view, which mounts its player and lets it play.
  act(() => feed.dispatch(autoPlayPostVideo(post?.id ?? '')));
  expect(state()).toEqual([false, false]);

  // Another tab in front pauses the film but doesn't mute it.
  await showTab(false);
  expect(state()).toEqual([true, false]);
  await showTab(true);
  fireEvent.press(screen.getByRole('button', { name: 'Sound off' }));
  expect(state()).toEqual([false, true]);
  fireEvent.press(screen.getByRole('button', { name: 'Sound on' }));

  fireEvent.press(screen.getByRole('button', { name: 'Open film' }));
  await pass(500);
  expect(feed.getState().feed.flowToCarouselScreen).toBe(true);
  // The feed's film is muted while flowToCarouselScreen is set, so sound here means that these
  // props are those of the player on the whole screen.
  expect(state()).toEqual([false, false]);
  fakeVideo.error();
  expect(screen.getByText(MEDIA_FETCH_ERROR)).toBeTruthy();
  fireEvent.press(screen.getAllByRole('button', { name: 'Go back' }).at(-1) as never);
  await pass(500);
  expect(feed.getState().feed.flowToCarouselScreen).toBe(false);
});

test('of the films that a search has found none plays that isn’t in view', async () => {
  const { community } = backend.state;
  const [post] = community.posts.filter(({ attachments }) => attachments[0]?.attachment_type === VIDEO);
  if (!post) throw new Error('No films');
  // Both posts hold the same film and differ in id, so only the id can tell which one is in view.
  community.posts = ['one', 'another'].map((id) => ({ ...post, id, text: 'Aurora' }));
  const { feed } = await renderCommunity();
  fireEvent.press(screen.getByRole('button', { name: 'Search' }));
  await pass(500);
  fireEvent.changeText(screen.getByTestId('Search__Input'), 'aurora');
  await pass(1000);
  // Both posts were found, yet no player is mounted, since neither is in view.
  expect([feed.getState().feed.searchedPosts.length, fakeVideo.isMounted()]).toEqual([2, false]);
  act(() => feed.dispatch(autoPlayPostVideo('another')));
  expect(fakeVideo.props().paused).toBe(false);
});

test('pictures open on the whole screen at the one that was pressed', async () => {
  const { community } = backend.state;
  community.posts = community.posts.filter(({ attachments }) => attachments.length === 4).slice(0, 1);
  await renderCommunity();
  fireEvent.press(screen.getByRole('button', { name: 'Page 3' }));
  fireEvent.press(screen.getByRole('button', { name: 'Open picture 3 of 4' }));
  await pass(500);
  expect(screen.getByText(/^4 photos • /)).toBeTruthy();

  const pictures = () => screen.UNSAFE_getAllByType(Image).map(({ props }) => props.source.uri);
  const last = pictures().at(-1);
  const countLast = () => pictures().filter((uri) => uri === last).length;
  // Page 3 is shown both in the feed and on the whole screen, and each has the fourth picture
  // ready beside it.
  expect(countLast()).toBe(2);
  // Two presses lead from the third picture to the first; one more must not go past it.
  for (const _ of [1, 2, 3]) act(() => fakeArrowKeys.press(-1));
  // Now the first is shown, and only the one beside it is ready.
  expect(countLast()).toBe(1);
  fireEvent(screen.UNSAFE_getAllByType(Image).at(-1) as never, 'error');
  expect(screen.getByText(MEDIA_FETCH_ERROR)).toBeTruthy();
});
