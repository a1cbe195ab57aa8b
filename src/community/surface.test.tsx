/*
 * Tests the package as an outside host would use it: its own screens are put in a small navigator
 * and given the feed's providers, hooks and views. Most tests mount through `renderCommunity`;
 * those that need a client, tokens or callbacks of the host go through `visit`, which mounts
 * `CXOverlayProvider` instead. `read` exposes the value of one hook, so that a test can call its
 * functions and then check either that value or the records in `backend.state`. Timers are fake
 * and the backend is reset before each test, so time moves on through `pass`.
 */
import { BaseNavigationContainer, DarkTheme, NavigationIndependentTree } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType, ReactNode } from 'react';
import { Text } from 'react-native';
import { renderUi } from '@/ui/renderUi';
import { createTokens, expireTokens } from '../../dev-server/community/tokens';
import * as contexts from './contexts';
import { backend, pass, renderCommunity } from './renderCommunity';
import type { CXVideoCallbackProps, FeedRoutes, FeedScreenProps } from './surface';
import * as surface from './surface';
import * as views from './views';

// A host with screens of its own, drawn from the three files alone.

const { UNIVERSAL_FEED, POST_DETAIL, CREATE_POST, NOTIFICATION_FEED, TOPIC_FEED } = surface;
const { UniversalFeedContextProvider, CXOverlayProvider } = surface;

/**
 * Made once for the module, so that the navigator's component type stays the same whenever a host
 * is drawn again; a new type would mount its screens anew.
 */
const Stack = createNativeStackNavigator<FeedRoutes>();

type Name = keyof FeedRoutes;
/**
 * Ties each route name to a component that takes that route's own props. `Object.entries` in
 * `hostOf` loses this tie, hence its casts; the check happens where a test writes the object. The
 * order of the keys matters too, since the stack opens on the first.
 */
type Screens = { [Screen in Name]?: ComponentType<FeedScreenProps<Screen>> };

/** The first of them is shown, with these parameters. */
const hostOf = (screens: Screens, params?: unknown) => () => (
  <NavigationIndependentTree>
    <BaseNavigationContainer theme={DarkTheme}>
      <Stack.Navigator>
        {Object.entries(screens).map(([name, component]) => (
          <Stack.Screen
            key={name}
            name={name as Name}
            component={component as ComponentType}
            initialParams={params as undefined}
          />
        ))}
      </Stack.Navigator>
    </BaseNavigationContainer>
  </NavigationIndependentTree>
);

/**
 * Needs both providers above it: the posts come from the list's context, the upload's progress
 * from the feed's.
 */
function OwnPosts() {
  const { feedData } = surface.usePostListContext();
  const { uploadProgress } = surface.useUniversalFeedContext();
  return (
    <>
      <Text>{`${uploadProgress} %`}</Text>
      {feedData.map((post) => (
        <views.CXPost key={post.id} post={post} />
      ))}
    </>
  );
}
const OwnFeed = ({ navigation }: FeedScreenProps<'UniversalFeed'>) => (
  <UniversalFeedContextProvider navigation={navigation}>
    <surface.PostListContextProvider navigation={navigation}>
      <surface.UniversalFeed>
        <OwnPosts />
      </surface.UniversalFeed>
    </surface.PostListContextProvider>
  </UniversalFeedContextProvider>
);

/**
 * Has no `UniversalFeedContextProvider` around it, unlike the other screens here: the poll form
 * has to work with its own provider alone.
 */
const OwnPoll = ({ navigation }: FeedScreenProps<'CreatePollScreen'>) => (
  <surface.CreatePollContextProvider navigation={navigation}>
    <surface.CXFeedCreatePollScreen />
  </surface.CreatePollContextProvider>
);

const OwnFilm = () => <views.CXVideo videoUrl="a.mp4" />;

/** What the host has been asked for, and not yet given. */
const answers: ((replies?: never[]) => void)[] = [];
/**
 * The host's loader only stores the receiver, so the replies stay pending until a test calls it.
 * `answers` isn't emptied between tests; its indexes 0 and 1 hold because a single test mounts
 * this screen.
 */
const OwnPost = (props: FeedScreenProps<'PostDetail'>) => (
  <UniversalFeedContextProvider navigation={props.navigation}>
    <surface.PostDetailContextProvider {...props}>
      <surface.PostDetail getCommentsRepliesProp={(_, __, receiver) => answers.push(receiver)} />
    </surface.PostDetailContextProvider>
  </UniversalFeedContextProvider>
);

/** A screen that draws nothing: gives what one of the feed's hooks says there, always the newest. */
async function read<Screen extends Name, Value>(
  name: Screen,
  params: FeedRoutes[Screen],
  Provider: ComponentType<FeedScreenProps<Screen> & { children: ReactNode }>,
  useValue: () => Value,
) {
  // Empty until `Own` is first drawn, which the cast hides. Each later render puts a new value in
  // `current`, so tests go through `own.current` every time: a value taken out of it earlier would
  // keep old state and old functions.
  const held = {} as { current: Value };
  function Own() {
    held.current = useValue();
    return null;
  }
  // The spread hands over `route` as well as `navigation`, so a provider that depends on
  // parameters, such as a post's id, finds them as on a real screen.
  const OwnScreen = (props: FeedScreenProps<Screen>) => (
    <UniversalFeedContextProvider navigation={props.navigation}>
      <Provider {...props}>
        <Own />
      </Provider>
    </UniversalFeedContextProvider>
  );
  await renderCommunity('profile-anna', hostOf({ [name]: OwnScreen }, params));
  return held;
}

/**
 * Takes the last match, as several posts can have a button of the same name. `getAllByRole` throws
 * when there is none, so the index always finds one.
 */
const press = async (name: string | RegExp) => {
  fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!);
  await pass(500);
};

/**
 * The given props come after `apiKey`, so a test could replace the key too.
 */
const visit = async (props: Partial<Parameters<typeof CXOverlayProvider>[0]>, Screen: ComponentType) => {
  renderUi(
    <CXOverlayProvider apiKey="development" {...props}>
      <Screen />
    </CXOverlayProvider>,
  );
  await pass(1000);
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  backend.reset();
});
afterEach(() => jest.useRealTimers());

// A re-export can pass the type check and still be undefined when it runs, for instance through an
// import cycle. `toBe` compares identity: a host that changes `STYLES` or `CXFeedTheme` must
// change the same object.
test('each name of the package stands for something, and the theme is one', () => {
  const names = Object.entries({ ...contexts, ...surface, ...views });
  expect(names.filter(([, value]) => value === undefined)).toEqual([]);
  expect(surface.CXFeedTheme).toBe(surface.STYLES);
});

test('a feed of questions', async () => {
  await renderCommunity('profile-anna', hostOf({ [UNIVERSAL_FEED]: surface.CXQnAFeedScreen }));
  expect(screen.getByText('ASK QUESTION')).toBeTruthy();
  expect(screen.getByText(/^Likes .* 27$/)).toBeTruthy();
  expect(screen.getAllByText('Top Comment').length).toBeGreaterThan(0);
});

test('a list of its own: its polls take votes, and it knows how far a new post is', async () => {
  await renderCommunity('profile-anna', hostOf({ [UNIVERSAL_FEED]: OwnFeed }));
  fireEvent.press(screen.getByRole('radio', { name: 'Deep Field' }));
  await pass(500);
  expect(screen.getByText('Your vote is submitted succesfully')).toBeTruthy();
  expect(screen.getByText('0 %')).toBeTruthy();
});

test('a post’s page of its own: comments, replies under the comment they name, members to mention', async () => {
  // With 25 comments the post has more than are loaded at first, so its last one can stand for a
  // comment that the screen doesn't hold.
  const post = backend.state.community.posts.find(({ comments }) => comments.length === 25)!;
  const own = await read(
    POST_DETAIL,
    [post.id],
    surface.PostDetailContextProvider,
    surface.usePostDetailContext,
  );
  await pass(500);
  const [first, second] = post.comments;
  // The text and the sending need an `act` each: `send` looks up `own.current` only when it runs,
  // and so gets the function of the render that already has the new text.
  const write = async (text: string, send: () => Promise<void>) => {
    await act(async () => own.current.setCommentToAdd(text));
    await act(send);
    await pass(500);
  };
  await write('Hello', () => own.current.addNewComment(post.id));
  expect(own.current.postDetail?.replies[0]?.text).toBe('Hello');

  // 'Hello' now has index 0, so the input is aimed at the comment below it, while the call names
  // `second`. The reply must go by the id: `second` gets it, and `first` has none from this
  // member.
  await act(async () => own.current.commentInput.current?.writeReply(own.current.postDetail!.replies[1]!));
  await write('Yes', () => own.current.addNewReply(post.id, second!.id));
  // This one isn't loaded.
  await write('No', () => own.current.addNewReply(post.id, post.comments.at(-1)!.id));
  const isAnswered = (text: string) =>
    post.comments.filter(({ replies }) => replies.some((reply) => reply.text === text));
  expect(isAnswered('Yes')).toEqual([second]);
  expect(isAnswered('No')).toEqual([post.comments.at(-1)]);
  expect(first?.replies.some(({ uuid }) => uuid === 'profile-anna')).toBe(false);

  // Typing 'mar' must offer 'Marek', so the case of letters doesn't count.
  await act(async () => own.current.handleInputChange('Hello @mar'));
  await pass(600);
  expect(own.current.allTags.map(({ name }) => name)).toContain('Marek');
});

test('a form of its own for posts, with a picker of its own; an anonymous question stays so', async () => {
  const { CreatePostContextProvider, useCreatePostContext } = surface;
  const own = await read(CREATE_POST, undefined, CreatePostContextProvider, useCreatePostContext);
  const picture = { attachmentType: 1, attachmentMeta: { url: 'file:///a.jpg' } };
  await act(async () => {
    own.current.setPostContentText('Hello');
    own.current.setAnonymousPost(true);
    own.current.setFormattedMediaAttachments([picture]);
  });
  expect(own.current).toMatchObject({
    postContentText: 'Hello',
    anonymousPost: true,
    allAttachment: [picture],
  });
  // Takes the first form away before another is mounted, so that two forms aren't alive at once.
  screen.unmount();

  const question = backend.state.community.posts.find(({ uuid }) => uuid === 'profile-anna')!;
  // Changed in the backend before the form opens, since the form has to take the flag from the
  // loaded post and not fall back to a named one.
  question.isAnonymous = true;
  const edited = { postId: question.id };
  const editing = await read(CREATE_POST, edited, CreatePostContextProvider, useCreatePostContext);
  await pass(500);
  expect(editing.current).toMatchObject({ postContentText: question.text, anonymousPost: true });
});

test('a list of its own for what has happened', async () => {
  const { NotificationFeedContextProvider, useNotificationFeedContext } = surface;
  const own = await read(
    NOTIFICATION_FEED,
    undefined,
    NotificationFeedContextProvider,
    useNotificationFeedContext,
  );
  const before = own.current.notifications.length;
  await act(async () => void (await own.current.fetchNotificationFeed(2)));
  expect(own.current.notifications.length).toBeGreaterThan(before);
  // Looked for after the second page has come, so that the index fits the longer list. It is used
  // again after the reading, which also requires that marking an item leaves it in its place.
  const unread = own.current.notifications.findIndex(({ isRead }) => !isRead);
  await act(() => own.current.readNotification(own.current.notifications[unread]!.id));
  expect(own.current.notifications[unread]?.isRead).toBe(true);
});

test('polls and topics find their way alone', async () => {
  await renderCommunity(
    'profile-anna',
    hostOf({ CreatePollScreen: OwnPoll }, { memberData: { name: 'Anna' } }),
  );
  expect(screen.getByText('Anna')).toBeTruthy();
  screen.unmount();
  await renderCommunity('profile-anna', hostOf({ [TOPIC_FEED]: surface.TopicFeed }));
  expect(screen.getByText('Select Topic')).toBeTruthy();
});

test('replies from elsewhere: those that come are shown, and none is an answer too', async () => {
  const post = backend.state.community.posts.find(({ comments }) => comments.length === 25)!;
  await renderCommunity('profile-anna', hostOf({ [POST_DETAIL]: OwnPost }, [post.id]));
  await pass(500);
  const isLoading = () => screen.queryAllByLabelText('Loading').length > 0;
  await press('25 Replies');
  expect(isLoading()).toBe(true);
  // An answer without replies must still end the loading.
  await act(async () => answers[0]?.());
  expect(isLoading()).toBe(false);

  await press('25 Replies');
  await press('25 Replies');
  const reply = { id: 'r1', uuid: 'u1', level: 1, text: 'From elsewhere', user: { name: 'Ewa', uuid: 'u1' } };
  // By now the host must have been asked a second time, which gives index 1. Had it not been, the
  // optional call would do nothing and `getByText` below would throw.
  await act(async () => answers[1]?.([reply] as never[]));
  expect([screen.getByText('From elsewhere'), screen.getByText('Ewa')]).toBeTruthy();
});

test('a player of its own is told when to be silent and when to stop; the viewer starts and stops it', async () => {
  const videoCallback = jest.fn((_: CXVideoCallbackProps) => <Text>The film</Text>);
  await visit({ userUniqueId: 'profile-anna', videoCallback }, hostOf({ [UNIVERSAL_FEED]: OwnFilm }));
  await press('Play');
  // The player is a function called on each render, so only the last call tells its present state:
  // `paused` is false after Play and true after Pause.
  expect(videoCallback.mock.lastCall?.[0]).toMatchObject({
    paused: false,
    ignoreSilentSwitch: 'obey',
    playInBackground: false,
    playWhenInactive: false,
  });
  await press('Pause');
  expect(videoCallback.mock.lastCall?.[0].paused).toBe(true);
});

describe('members', () => {
  const Feed = hostOf({ [UNIVERSAL_FEED]: surface.CXSocialFeedScreen });

  // Both visits open the same stack, whose first screen is the form. Anna must reach the feed
  // without a press, Tessa only after giving a name and continuing.
  test('one who is known passes the form; a new one comes to the feed once they have a name', async () => {
    const Onboarding = hostOf({
      UserOnboardingScreen: surface.CXUserOnboardingScreen,
      [UNIVERSAL_FEED]: surface.CXSocialFeedScreen,
    });
    await visit({ userUniqueId: 'profile-anna', isUserOnboardingRequired: true }, Onboarding);
    expect(screen.getByText('NEW POST')).toBeTruthy();
    screen.unmount();

    await visit({ userUniqueId: 'profile-tessa', isUserOnboardingRequired: true }, Onboarding);
    fireEvent.changeText(screen.getByTestId('Onboarding__NameInput'), 'Tessa');
    await press('CONTINUE');
    expect(screen.getByText('NEW POST')).toBeTruthy();
  });

  // The feed must use the very client it was given, not a copy, and must not end its session when
  // it unmounts: the last request is made with nothing on screen.
  test('the host’s client outlives the feed', async () => {
    const myClient = surface.initMyClient();
    await visit({ myClient, userUniqueId: 'profile-anna' }, Feed);
    expect(surface.Client.myClient).toBe(myClient);
    screen.unmount();
    expect((await myClient.getMemberState(undefined)).data?.member.name).toBe('Anna');
  });

  // The number is how often the host is asked for new tokens. With a `userUniqueId` the key can
  // sign the member in again, so 0 times; without one only the host can help, so once.
  test.each([
    ['the key', { userUniqueId: 'profile-anna' }, 0],
    ['the host', {}, 1],
  ])(
    'tokens count beside a key without a name; once they have ended, %s gives others',
    async (_, member, times) => {
      const { community } = backend.state;
      // Makes a new pair at each call, so what `onRefreshTokenExpired` returns is still valid
      // after the first pair has been ended.
      const create = () => {
        const pair = createTokens(community, community.members['profile-anna']!, Date.now());
        return { accessToken: pair.access_token, refreshToken: pair.refresh_token };
      };
      const onRefreshTokenExpired = jest.fn(async () => create());
      const pair = create();
      await visit({ ...member, ...pair, callbackClass: { onRefreshTokenExpired } }, Feed);
      // The first request to start a session must already carry the host's token, although a key
      // is given as well.
      const [first] = backend.received.requests.filter(({ path }) => path.endsWith('/sdk/initiate'));
      expect(first?.headers.authorization).toBe(`Bearer ${pair.accessToken}`);
      expireTokens(community, 'all');
      // The caller sees nothing of the renewal: the request made with ended tokens still resolves
      // to Anna's data.
      expect((await surface.Client.myClient?.getMemberState(undefined))?.data?.member.name).toBe('Anna');
      expect(onRefreshTokenExpired).toHaveBeenCalledTimes(times);
    },
  );
});
