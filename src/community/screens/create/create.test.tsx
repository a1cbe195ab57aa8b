/*
 * Drives the writing screens through the rendered community, with fakes for the backend, uploads,
 * pickers, dialogs and kept files. Most steps press a button by its label and let fake time pass,
 * then look at the screen, at the requests received or at the backend's posts. The tests share
 * those fakes, so what one of them replaces or leaves stored has to be put back before the next
 * begins. Waiting times are chosen against the delays in the code, above all the pause before
 * links are looked up.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { fakeDialog } from '@/platform/dialog/fake';
import { keptFiles } from '@/platform/keptFiles';
import { fakeKeptFiles } from '@/platform/keptFiles/fake';
import { fakeMediaTools } from '@/platform/mediaTools/fake';
import { fakeOtherPages } from '@/platform/otherPages/fake';
import { fakePickers } from '@/platform/pickers/fake';
import { fakeUploads } from '@/platform/upload/fake';
import { renderUi } from '@/ui/renderUi';
import { CXFeedAnalytics, Events } from '../../client/analytics';
import { Client } from '../../client/holders';
import { initMyClient } from '../../client/initMyClient';
import { backend, pass, renderCommunity } from '../../renderCommunity';
import { convertToTemporaryPost } from '../../store/attachments';
import { CXOverlayProvider } from '../host/CXOverlayProvider';
import type { FeedScreenProps } from '../routes';
import { QnAFeedCreateWrapper } from './QnAFeedCreateWrapper';

const POST = 'POST /community/feed/post';
const picture = (fileName: string, fileSize = 1000) => ({
  uri: `file:///${fileName}`,
  type: 'image/jpeg',
  fileName,
  fileSize,
});
const film = { uri: 'file:///film.mov', type: 'video/quicktime', fileName: 'film.mov', duration: 30 };

/**
 * Bodies of the requests that create a post. An edit goes out as PUT and so drops out here.
 */
const sent = () =>
  backend.received.requests.flatMap(({ method, path, body }) =>
    method === 'POST' && path.endsWith('/feed/post') ? [body as Record<string, never>] : [],
  );
/**
 * Without a post the result is undefined, so a comparison with a list fails as an expectation
 * instead of throwing.
 */
const kindsOf = (post?: { attachments?: { attachment_type: number }[] }) =>
  post?.attachments?.map(({ attachment_type }) => attachment_type);
const newest = () => backend.state.community.posts[0];

/**
 * The role query throws when no button or more than one has the name, so each press also checks
 * that its button is there. The 50 ms are short enough to leave slower work, such as a delayed
 * answer, still under way.
 */
async function press(name: string | RegExp) {
  fireEvent.press(screen.getByRole('button', { name }));
  await pass(50);
}
const create = () => press('CREATE');
/**
 * The 600 ms outlast the 500 ms pause after which the text is searched for links, so their lookup
 * has begun when this returns.
 */
const write = async (text: string) => {
  fireEvent.changeText(screen.getByTestId('CreatePost__TextInput'), text);
  await pass(600);
};
const begin = () => press('NEW POST');

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  backend.reset();
  // The arrays are emptied in place, because the fakes and the helpers above go on using the same
  // ones.
  backend.received.requests.length = 0;
  fakeUploads.begun.length = 0;
});
afterEach(() => jest.useRealTimers());

test('a post goes out once and whole, however often its button is pressed', async () => {
  const { feed } = await renderCommunity();
  const created: unknown[] = [];
  const unsubscribe = CXFeedAnalytics.subscribe((event, properties) => {
    if (event === Events.POST_CREATION_COMPLETED) created.push(properties);
  });
  await begin();
  await write(' The ferry: https://example.com/last-ferry ');
  fakePickers.media = [picture('a.jpg'), film];
  await press('Add Photo');
  const button = screen.getByRole('button', { name: 'CREATE' });
  // All three presses fall into one act, so nothing is rendered between them and a button disabled
  // by the first would still take the others. The guard against a second post must therefore work
  // without a new render.
  await act(async () => {
    for (let presses = 0; presses < 3; presses++) fireEvent.press(button);
  });
  await pass(500);
  unsubscribe();

  expect(created).toMatchObject([{ image_count: '1', video_count: '1', link_attached: 'yes' }]);
  // One body for three presses, and its text has lost the spaces at both ends.
  expect(sent()).toMatchObject([{ text: 'The ferry: https://example.com/last-ferry', is_anonymous: false }]);
  expect(kindsOf(newest())).toEqual([1, 2, 4]);
  // The picked film claims a length of 30, so the 12 shows that the length sent isn't the
  // picker's.
  expect(newest()?.attachments[1]?.attachment_meta).toMatchObject({
    duration: 12,
    thumbnail_url: expect.stringMatching(/^https/),
  });
  expect(screen.getByText('Your post was shared')).toBeTruthy();
  expect(feed.getState().feed.feed[0]?.id).toBe(newest()?.id);
  // Copies kept for a restart are of no more use once the post has arrived.
  expect(fakeKeptFiles.size).toBe(0);
});

test('a post that didn’t arrive waits for its author alone, also over a restart, and comes once', async () => {
  await renderCommunity();
  await begin();
  await write('Hello');
  fakePickers.media = [picture('a.jpg'), picture('b.jpg')];
  await press('Add Photo');
  // Another tab begins meanwhile.
  await initMyClient().enter({ apiKey: 'development', userUniqueId: 'profile-anna' });
  // Put back after the failure, so that the later Retry can upload.
  const { answer } = fakeUploads;
  fakeUploads.answer = () => Promise.reject(new Error('The connection was lost'));
  await create();
  fakeUploads.answer = answer;
  expect(screen.getByText('Upload failed')).toBeTruthy();
  await begin();
  expect(screen.getByText('A post is already uploading!')).toBeTruthy();
  screen.unmount();

  // The same device with another profile: the waiting post must not show up there.
  await renderCommunity('profile-marek');
  expect(screen.queryByText('Upload failed')).toBeNull();
  screen.unmount();

  // Stands for work that another page still has under way. Until it ends, the waiting post isn't
  // offered, or two pages could send it at once.
  let endOfWork = () => {};
  fakeOtherPages.work = new Promise((resolve) => {
    endOfWork = resolve;
  });
  await renderCommunity();
  expect(screen.queryByText('Upload failed')).toBeNull();
  await act(async () => endOfWork());
  // The first Retry uploads both files but gets no answer to its post, so the failure stays on the
  // screen. The second must end with a single "Hello" in the community, not two.
  backend.fail(POST, { lostAnswer: true, times: 1 });
  await press('Retry');
  expect(screen.getByText('Upload failed')).toBeTruthy();
  await press('Retry');
  expect(screen.queryByText('Upload failed')).toBeNull();
  // The addresses of the picked files have died with the page; what has arrived isn't sent again.
  expect(fakeUploads.begun.map(({ uri }) => uri.includes('/kept/'))).toEqual([true, true, true, true]);
  expect(backend.state.community.posts.filter(({ text }) => text === 'Hello')).toHaveLength(1);
  expect(kindsOf(newest())).toEqual([1, 1]);

  // A post that is given up with Cancel no longer blocks the next one: the form opens again.
  backend.fail(POST, { status: 400, times: 1 });
  await begin();
  await write('Unwanted');
  await create();
  await press('Cancel');
  await begin();
  expect(screen.getByText('Create Post')).toBeTruthy();
});

test('a post waits for its author also when its files were still being copied', async () => {
  const { feed } = await renderCommunity();
  await begin();
  await write('Hello');
  fakePickers.media = [picture('a.jpg')];
  await press('Add Photo');
  const { keep } = keptFiles;
  // This copy never finishes, so the post can be there after the restart only if it was stored
  // before its files were copied.
  keptFiles.keep = () => new Promise(() => {});
  await create();
  await pass(500);
  await begin();
  // The form is closed and a new one is refused, although the copying hasn't ended.
  expect([screen.queryByText('Create Post'), feed.getState().loader.message]).toEqual([
    null,
    'A post is already uploading!',
  ]);
  screen.unmount();
  // The replacement sits on the shared object and would hold up each later copy.
  keptFiles.keep = keep;

  await renderCommunity();
  await press('Retry');
  expect([newest()?.text, kindsOf(newest())]).toEqual(['Hello', [1]]);
});

test('a post that a closed page has left behind is offered, until another one has sent it', async () => {
  await renderCommunity();
  // A second client for the same profile plays the other page; both reach the same stored post.
  const other = initMyClient();
  await other.enter({ apiKey: 'development', userUniqueId: 'profile-anna' });
  const post = convertToTemporaryPost([], '', 'Left behind', []);
  await other.saveTemporaryPost(post);
  await begin();
  expect(screen.getByText('Upload failed')).toBeTruthy();

  // Once the other page has removed the post, Retry has nothing to send: the notice goes and no
  // post is created.
  await other.deleteTemporaryPost(post);
  await press('Retry');
  expect(screen.queryByText('Upload failed')).toBeNull();
  expect(newest()?.text).not.toBe('Left behind');

  backend.fail(POST, { status: 400, times: 1 });
  await begin();
  await write('Mine');
  await create();
  // The other page keeps its own post in the same place.
  await other.saveTemporaryPost(post);
  // Retry sends the post that failed on this page, even though the stored one is now the other
  // page's.
  await press('Retry');
  expect(newest()?.text).toBe('Mine');
  // Otherwise the next test would begin with a waiting post.
  await other.deleteTemporaryPost(post);
});

test('without a connection a post stays where it is written', async () => {
  const { connect, feed } = await renderCommunity();
  await begin();
  await write('Hello');
  await act(async () => feed.dispatch({ type: 'ADD_SELECTED_TOPICS', body: { topics: ['1'] } }));
  await connect(false);
  // The hand-over stops before anything is stored or sent, so text and topic are still in the form
  // when the connection returns. The single body in the end shows that the first try sent nothing.
  await create();
  expect(fakeDialog.current()?.message).toBe('Please check your internet connection');
  fakeDialog.press('OK');
  await connect(true);
  await create();
  expect(sent()).toMatchObject([{ text: 'Hello', topic_ids: ['1'] }]);
});

test('a poll goes without the link that would hide it, and with its screen', async () => {
  const { feed } = await renderCommunity();
  // Runs twice: the first poll is dropped by going back, which must also clear it from the store,
  // and the second is published.
  const compose = async () => {
    await begin();
    await write('Which? https://example.com/seats');
    await press('Add Poll');
    fireEvent.changeText(screen.getByTestId('CreatePoll__QuestionInput'), 'Which seat?');
    for (const [index, input] of screen.getAllByTestId('CreatePoll__OptionInput').entries()) {
      fireEvent.changeText(input, `Row ${index}`);
    }
    await press('Poll expires on');
    // The picker is looked up anew at each call, as the first change may have replaced it.
    const choose = () => fireEvent(screen.getByTestId('DateTimePicker'), 'change', new Date(2100, 0));
    choose();
    choose();
    await press('Advanced');
    fireEvent(screen.getByLabelText('Allow voters to add options'), 'valueChange', true);
    await press('DONE');
  };
  await compose();
  expect(screen.getByText('Which seat?')).toBeTruthy();
  expect(screen.getAllByText('Added by Anna')).toHaveLength(2);
  await press('Go back');
  expect(feed.getState().createPost.pollAttachment).toBeUndefined();

  await compose();
  await create();
  // The poll is the sole attachment, although the text names a page that would otherwise get a
  // preview.
  expect(kindsOf(newest())).toEqual([6]);
});

test('an edit sends back all that the post has, and a refused one stays on the screen', async () => {
  const link = { og_tags: { title: 'Seats', description: '', image: '', url: 'https://example.com/seats' } };
  const attachments = [
    { attachment_type: 4, attachment_meta: link },
    { attachment_type: 5, attachment_meta: { meta: { lanterns: 5 } } },
  ];
  const { community } = backend.state;
  // This is the backend's own record, changed in place below, so the later expectations on it see
  // what the edit has stored.
  const post = community.posts.find(({ uuid, isHidden }) => uuid === 'profile-anna' && !isHidden);
  const pinned = community.posts.find(({ isPinned }) => isPinned);
  const text = 'See <<Marek|route://user_profile/profile-marek>>';
  // Nobody knows more of it than its id.
  const topicIds = ['nameless'];
  Object.assign(post ?? {}, { text, attachments, topicIds });
  const { feed } = await renderCommunity();
  // The menus stand in the order of the feed, so a post's index in the store finds its menu. The
  // answer takes 1000 ms and only 500 pass here, so this returns while the form is still loading.
  const edit = async (edited = post) => {
    const index = feed.getState().feed.feed.findIndex(({ id }) => id === edited?.id);
    const menu = screen.getAllByRole('button', { name: /^More options/ })[index];
    if (menu) fireEvent.press(menu, { nativeEvent: { pageX: 300, pageY: 200 } });
    backend.fail('GET /community/feed/post/*', { delay: 1000, times: 1 });
    fireEvent.press(screen.getByRole('menuitem', { name: /Edit/ }));
    await pass(500);
  };
  await edit();
  expect(screen.getByRole('button', { name: 'SAVE' })).toBeDisabled();
  await press('Go back');
  await pass(200);
  await begin();
  await pass(1000);
  // What was late belongs to the other post.
  expect(screen.getByText('Select Topics')).toBeTruthy();
  await press('Go back');
  await pass(500);

  await edit();
  await pass(1000);
  // Applying an unchanged choice must not lose the topic that has an id but no name.
  await press('Change topics');
  await pass(500);
  await press('Apply');
  await pass(500);

  // The form writes a mention in another way than the service stores it; the expected text below
  // has it back in the stored form.
  await write('See @[Marek](user_profile/profile-marek) there');
  backend.fail('PUT /community/feed/post/*', { status: 400, times: 1 });
  await press('SAVE');
  expect(screen.getByText('Something Went Wrong')).toBeTruthy();
  await press('SAVE');
  expect(screen.queryByText('Edit Post')).toBeNull();
  expect(post).toMatchObject({
    text: `${text} there`,
    attachments,
    topicIds,
    isEdited: true,
  });

  // Deleted elsewhere, before and after it has come into the form.
  community.posts = community.posts.filter((other) => other !== post);
  await edit();
  await pass(1000);
  // A post that is gone is named as such, without an offer to try again, which couldn't help.
  expect([screen.queryByText('Deleted post'), screen.queryByText('Try again')]).toEqual([
    expect.anything(),
    null,
  ]);
  await press('Go back');
  await pass(500);
  await edit(pinned);
  await pass(1000);
  community.posts = [];
  await press('SAVE');
  expect(screen.getByText('This post no longer exists')).toBeTruthy();
});

test('a pick is refused as a whole or file by file, and CREATE waits until it has ended', async () => {
  await renderCommunity();
  await begin();
  await write('Hello');
  const { compress } = fakeMediaTools;
  // Fails after 500 ms, while a press lets 50 pass, so CREATE is seen disabled in between.
  fakeMediaTools.compress = (uri) =>
    new Promise((_, reject) => setTimeout(() => reject(new Error(uri)), 500));
  fakePickers.media = [film];
  await press('Add Video');
  expect(screen.getByRole('button', { name: 'CREATE' })).toBeDisabled();
  await pass(500);
  expect(screen.getByText('An error occured while fetching the media')).toBeTruthy();
  fakeMediaTools.compress = compress;

  // Ten files are within the limit of ten, so the pick is accepted and just the large one is
  // refused: nine stay.
  fakePickers.media = [...Array(9).fill(picture('a.jpg')), picture('large.jpg', 200_000_000)];
  await press('Add Photo');
  expect(screen.getByText(/^Max file size allowed: \d+Mb$/)).toBeTruthy();
  // Nine and two make eleven, so this pick is refused whole; the tenth place isn't filled with its
  // first picture.
  fakePickers.media = [picture('b.jpg'), picture('c.jpg')];
  await press('Add More');
  expect(screen.getByText('You can select upto 10 items!')).toBeTruthy();
  await create();
  expect(kindsOf(newest())).toEqual(Array(9).fill(1));
});

test('a link’s preview belongs to the newest text, and closed it stays away', async () => {
  await renderCommunity();
  await begin();
  // The lookup starts at 500 ms and would answer at 800. The text changes at 600, and by 1000 the
  // late answer has come and must have been ignored.
  backend.fail('GET /community/helper/url', { delay: 300, times: 1 });
  await write('https://example.com/last-ferry');
  fireEvent.changeText(screen.getByTestId('CreatePost__TextInput'), 'Never mind');
  await pass(400);
  expect(screen.queryByText(/Vardholm/)).toBeNull();

  await write('https://example.com/last-ferry');
  expect(screen.getByText(/Vardholm/)).toBeTruthy();
  // The first page is already known, so the delay hits the second. Remove is pressed while that
  // lookup is under way, and its answer must not bring the preview back.
  backend.fail('GET /community/helper/url', { delay: 300, times: 1 });
  await write('https://example.com/last-ferry https://example.com/seats');
  await press('Remove');
  await pass(300);
  expect(screen.queryByRole('button', { name: 'Remove' })).toBeNull();
  await write('https://example.com/last-ferry');
  await create();
  expect(kindsOf(newest())).toEqual([]);
});

test('a link that has just left the text isn’t published', async () => {
  await renderCommunity();
  await begin();
  await write('https://example.com/last-ferry https://example.com/seats');
  // CREATE follows without the pause, so both pages found earlier are still held. The one whose
  // address has left the text must be filtered out at once.
  fireEvent.changeText(screen.getByTestId('CreatePost__TextInput'), 'Only https://example.com/seats');
  await create();
  expect(newest()?.attachments).toMatchObject([
    { attachment_meta: { og_tags: { url: expect.stringMatching(/seats$/) } } },
  ]);
});

test('a question needs a heading, and can go without its author’s name', async () => {
  // The screen is rendered without the feed, so nothing takes the post over for upload and it can
  // be read from the client's storage below.
  const navigation = { isFocused: () => true, goBack: jest.fn() };
  renderUi(
    <CXOverlayProvider apiKey="development" userUniqueId="profile-anna">
      <QnAFeedCreateWrapper {...({ navigation, route: {} } as unknown as FeedScreenProps<'CreatePost'>)} />
    </CXOverlayProvider>,
  );
  await pass(100);
  await write('Nobody says it aloud');
  expect(screen.getByRole('button', { name: 'CREATE' })).toBeDisabled();
  fireEvent.changeText(screen.getByTestId('CreatePost__HeadingInput'), 'Is the second season worse?');
  fireEvent.press(screen.getByRole('checkbox'));
  await create();
  const question = { heading: 'Is the second season worse?', isAnonymous: true };
  expect(await Client.myClient?.getTemporaryPost()).toMatchObject(question);
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});
