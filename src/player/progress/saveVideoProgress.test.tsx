/*
 * Plays episodes in a whole player screen with a fake backend, clock, video and app state, then
 * checks which positions were posted and which analytics events were sent. open() mounts the
 * screen, fakeVideo and pass() move the film and the clock, leave() and changeTo() end the player,
 * and saves() reads the posts back as short strings. Two module variables are shared: playlist
 * must be set before open(), as Player reads it while rendering, and player holds the context of
 * the Film rendered last. Requests go out asynchronously, so the helpers settle before anything is
 * read.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { type Asset, ContentType, Watchable } from '@/common/asset';
import { type PlaylistItem, PlaylistItemType } from '@/common/playlist';
import { navigationRef } from '@/core/navigation/navigationRef';
import type { PlayerRouteParams } from '@/core/navigation/playerRoute';
import { setAppOnline } from '@/core/settings/actions';
import { setFirebaseUser, viewerChanged } from '@/core/user/actions';
import { fakeAppState } from '@/platform/appState/fake';
import { fakeTracker } from '@/platform/tracker/fake';
import { fakeVideo } from '@/platform/video/fake';
import { backend, renderPlayerScreen, sentEvents, settle } from '@/player/renderInPlayer';
import { VideoElement } from '@/player/screen/VideoElement';
import { useVideoPlayerContext, type VideoPlayerContextValue } from '@/player/state/VideoPlayerContext';
import { VideoPlayerProvider } from '@/player/state/VideoPlayerProvider';

const MINUTE = 60_000;

/**
 * The order makes the ids: episode(1) is 'tidewrack-s1e1' with the content 'tidewrack-s1e1-main'.
 * The given fields are spread last and win over the defaults. The duration of 599.6 is there to be
 * rounded in the analytics.
 */
function episode(order: number, fields: Partial<Asset> = {}): Asset {
  const id = `tidewrack-s1e${order}`;
  return {
    id,
    type: 'EPISODE',
    name: id,
    administrativeName: `Episode ${order}`,
    duration: 599.6,
    rootId: 'tidewrack',
    parentId: 'tidewrack-s1',
    watchable: Watchable.YES,
    contents: [{ type: ContentType.MAIN, slug: `${id}-main`, sourceUuid: `source-${order}` }],
    ...fields,
  };
}
const show: Asset = { id: 'tidewrack', type: 'SHOW', name: 'Tidewrack' };

let playlist: PlaylistItem[];
/**
 * Assigned again at each render of Film, so after a change of episode it belongs to the new
 * player.
 */
let player: VideoPlayerContextValue;

function Film() {
  player = useVideoPlayerContext();
  return <VideoElement />;
}

/**
 * One function for all renders, so the provider's handlers don't change from one render to the
 * next.
 */
const nothing = () => undefined;

/**
 * Takes its title from the route, so replacing the route mounts a player for the other episode.
 * Only the first episode has a next one.
 */
function Player() {
  const { params } = useRoute<RouteProp<{ PLAYER: PlayerRouteParams }, 'PLAYER'>>();
  return (
    <VideoPlayerProvider
      asset={params.asset}
      content={params.content}
      parent={params.parent}
      playbackId="playback-1"
      nextEpisode={params.asset.id === episode(1).id ? episode(2) : undefined}
      assetPlayback={{ source: { uri: `https://streams.test/${params.asset.id}` }, playlist }}
      onVideoError={nothing}
      handleRefreshSource={nothing}
    >
      <Film />
    </VideoPlayerProvider>
  );
}

async function open(asset = episode(1), content = asset.contents?.[0]) {
  const { store } = await renderPlayerScreen(Player, { asset, content, parent: show });
  const go = async (isOnline: boolean) => {
    act(() => void store.dispatch(setAppOnline(isOnline)));
    await settle();
  };
  return { store, go };
}

/**
 * Gives one string for each POST since the last reset, in the order received, such as 'e1 585
 * FINISHED finished'. The last word stands only where the finished flag is set.
 */
const saves = () => {
  const posts = backend.received.requests.filter(({ method }) => method === 'POST');
  return posts.map(({ body }) => {
    const { assetUuid, currentSecond, event, finished } = body as Record<string, unknown>;
    return `${assetUuid} ${currentSecond} ${event}${finished ? ' finished' : ''}`.replace('tidewrack-s1', '');
  });
};
/**
 * Advancing the fake timers moves Date.now() along with them, and useEachMinute needs both: its
 * interval looks each second, and the clock tells it whether a minute is over.
 */
const pass = async (milliseconds: number) => {
  act(() => jest.advanceTimersByTime(milliseconds));
  await settle();
};
/**
 * Going back removes the route, and the beforeRemove listener of useSaveVideoProgress makes the
 * CLOSED save.
 */
const leave = async () => {
  act(() => navigationRef.goBack());
  await settle();
};
const changeTo = async (next: Asset) => {
  act(() => player.changeEpisode(next));
  await settle();
};

beforeEach(() => {
  // Must come before a player is mounted, or its interval would run on real time.
  jest.useFakeTimers();
  backend.reset();
  // At load the film stands at 120, a little before this item's start. getPlace counts those
  // seconds as seen again and gives 125, hence the 'e1 125 STARTED' in many tests.
  playlist = [{ type: PlaylistItemType.PLAY_CONTENT, start: 125, end: 600 }];
});
afterEach(() => jest.useRealTimers());

it('saves where the film resumes, once a minute from the opening on, and at the end', async () => {
  await open();
  // A minute passes without a save because hasProgress wants videoData, which comes with the load.
  await pass(MINUTE);
  expect(saves()).toEqual([]);
  fakeVideo.load();
  await settle();
  // The fraction doesn't reach the backend: 150.4 is saved as 150.
  fakeVideo.progress(150.4);
  await pass(MINUTE);
  fakeVideo.progress(170);
  await leave();
  expect(saves()).toEqual(['e1 125 STARTED', 'e1 150 PROGRESSED', 'e1 170 CLOSED']);
  expect(sentEvents('video_stop')).toEqual([{ playback_id: 'playback-1', is_next_episode: false }]);
  // The interval has to end with the player; otherwise two more minutes could bring more saves.
  await pass(2 * MINUTE);
  expect(saves()).toHaveLength(3);
});

it('saves a film that rests once: another device may go on with it', async () => {
  await open();
  fakeVideo.load();
  await settle();
  fakeVideo.progress(150);
  await pass(MINUTE);
  // The place is still second 150 of the same episode, so each later minute is skipped, and so is
  // the save on closing.
  await pass(10 * MINUTE);
  await leave();
  expect(saves()).toEqual(['e1 125 STARTED', 'e1 150 PROGRESSED']);
});

it('saves when the app is left, which may be for good', async () => {
  await open();
  fakeVideo.load();
  await settle();
  fakeVideo.progress(150);
  act(() => fakeAppState.set('background'));
  await settle();
  act(() => fakeAppState.set('active'));
  // The first save is the STARTED one of the opening. Coming back to the app adds none.
  expect(saves().slice(1)).toEqual(['e1 150 PROGRESSED']);
});

it('goes on saving in Android’s small window, where no timer runs, and when it is closed', async () => {
  await open();
  fakeVideo.load();
  await settle();
  // Leaving the app asks for a save too, but the place is still the 125 of the opening, so it is
  // skipped.
  act(() => fakeAppState.set('background'));
  fakeVideo.pictureInPicture(true);
  for (const second of [150, 185, 220, 255]) {
    // Moves only the clock and fires no timer, so a save can come only from the store's
    // subscription when progress arrives. At half a minute a step, the second and the fourth step
    // complete a minute: 185 and 255 are saved, 150 and 220 are not.
    jest.setSystemTime(Date.now() + MINUTE / 2);
    fakeVideo.progress(second);
    await settle();
  }
  // No full minute has passed since 255, so 260 is saved by the pause that comes while the app is
  // in the background.
  fakeVideo.progress(260);
  fakeVideo.pictureInPicture(false);
  fakeVideo.pauseElsewhere();
  await settle();
  expect(saves()).toEqual(['e1 125 STARTED', 'e1 185 PROGRESSED', 'e1 255 PROGRESSED', 'e1 260 PROGRESSED']);
  act(() => fakeAppState.set('active'));
});

it.each([
  ['before the film has loaded', []],
  ['during the advertisements before it', [{ type: PlaylistItemType.PLAY_ADS, start: 0, end: 10 }]],
])('keeps the place of a viewer who leaves %s', async (_, opening) => {
  playlist = [...opening, ...playlist];
  await open();
  // The first case stays without videoData. The second one loads, and there it is the
  // advertisement starting at 0 that holds the save back.
  if (opening.length) fakeVideo.load();
  await leave();
  expect(saves()).toEqual([]);
});

it('keeps the place in the show from an episode’s first second on', async () => {
  // The film starts at 0 here, and Math.max(0, FIRST_SECOND) makes the saved second 1.
  playlist = [{ type: PlaylistItemType.PLAY_CONTENT, start: 0, end: 600 }];
  await open();
  fakeVideo.load();
  await settle();
  expect(saves()).toEqual(['e1 1 STARTED']);
});

it('saves the start of the next episode with the end of this one', async () => {
  await open();
  fakeVideo.load();
  await settle();
  // TIME_BREAK_TILL_FINISHED is 15, so 585 is the first second of a film of 600 that counts as
  // finished outside its credits. Finishing turns the minute's PROGRESSED into FINISHED and adds
  // the next episode.
  fakeVideo.progress(585);
  await pass(MINUTE);
  expect(saves().slice(1)).toEqual(['e1 585 FINISHED finished', 'e2 1 NEXT_INITIALIZED']);
});

it('saves nothing in the name of whoever comes after the account', async () => {
  const { store } = await open();
  fakeVideo.load();
  await settle();
  const before = saves().length;
  act(() => void store.dispatch(viewerChanged('account')));
  await leave();
  expect(saves()).toHaveLength(before);
});

it('keeps what is watched offline until the connection is back', async () => {
  const { go } = await open();
  fakeVideo.load();
  await go(false);
  fakeVideo.progress(200);
  await pass(MINUTE);
  fakeVideo.progress(210);
  await leave();
  expect(saves()).toEqual(['e1 125 STARTED']);
  // Only the last place is sent. Second 200, which was also reached offline, is not made up for.
  await go(true);
  expect(saves()).toEqual(['e1 125 STARTED', 'e1 210 CLOSED']);
});

describe('a change of the episode', () => {
  it('saves the old one’s end and the next one’s start, and starts afresh', async () => {
    const { store } = await open();
    fakeVideo.load();
    await settle();
    fakeVideo.progress(590);
    await changeTo(episode(2));
    // The old episode is finished but its event stays CLOSED, since getLastProgressUpdates sets
    // that event whatever the position; only getProgressUpdates turns it into FINISHED.
    expect(saves().slice(1)).toEqual(['e1 590 CLOSED finished', 'e2 1 NEXT_INITIALIZED']);
    const old = backend.received.requests.find(({ path }) => path.endsWith(episode(1).id));
    expect(old?.body).toMatchObject({ rootId: 'tidewrack', parentId: 'tidewrack-s1' });
    // The finished episode has left the list, and its show goes on with the next one.
    expect(Object.keys(store.getState().continueWatching.continueWatchingData ?? {})).toEqual([
      episode(2).id,
    ]);
    expect(sentEvents('video_stop')).toEqual([expect.objectContaining({ is_next_episode: true })]);

    // The new player takes the old one's place in the stack, so going back leads to the title's
    // page and not to the former episode.
    expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(['ASSET', 'PLAYER']);
    // Read through the new player's context. Its video hasn't loaded, so it stands at 0.
    expect(player.store.getState()).toMatchObject({
      asset: { id: episode(2).id },
      currentSecond: 0,
      parent: show,
    });
  });

  // Each case meets another condition of useChangeEpisode: the plan flag, the missing main content
  // and the lock. The third value makes the viewer anonymous, and is false where it is left out.
  it.each<[string, Partial<Asset>, boolean?]>([
    ['that needs another plan', { planUpgradeRequired: true }],
    ['that isn’t there yet', { contents: [] }],
    ['that is locked before a sign-in', { watchable: Watchable.PLAN_UPGRADE_REQUIRED }, true],
  ])('does nothing for one %s', async (_, fields, isAnonymous = false) => {
    const { store } = await open();
    act(() => void store.dispatch(setFirebaseUser({ uid: 'anybody', isAnonymous, providerData: [] })));
    await changeTo(episode(2, fields));
    expect(player.store.getState().asset?.id).toBe(episode(1).id);
  });
});

describe('the analytics', () => {
  // Looks at the newest event only, so whatever is to be checked must be the last thing sent.
  const playbackContext = () =>
    fakeTracker.events.at(-1)?.contexts.find(({ schema }) => schema.includes('/playback_context/'));
  // The name is the administrative one, 'Episode 1', not the asset's name, and the content type is
  // sent in lower case.
  const title = {
    asset_id: 'tidewrack-s1e1',
    asset_name: 'Episode 1',
    content_id: 'tidewrack-s1e1-main',
    content_type: 'main',
    source_id: 'source-1',
  };

  it('learn what is played, and where', async () => {
    await open();
    fakeVideo.load();
    expect(sentEvents('player_ready')).toEqual([{ playback_id: 'playback-1' }]);
    fakeVideo.bandwidth('960');
    // PLAYER_READY carries the title but no description of the playback, so a later event is
    // needed to see one. The bandwidth is set before it so that the track's width is included.
    fakeVideo.buffer(true);
    // The position is the raw 120 and not the 125 that is saved, as the analytics don't go through
    // getPlace. The duration is the asset's 599.6, rounded.
    expect(playbackContext()).toEqual({
      schema: 'iglu:com.vestrel/playback_context/jsonschema/1-0-2',
      data: {
        ...title,
        video_format: 'dash',
        playback_position: 120,
        video_duration: 600,
        video_quality: 960,
      },
    });
  });

  it('learn of a channel without a position, which isn’t saved either', async () => {
    const slug = { slug: 'news', sourceUuid: 'source' };
    const channel: Asset = { id: 'news', type: 'LIVE_CHANNEL', name: 'News' };
    await open(channel, { type: ContentType.LIVE, ...slug });
    // A channel still sends its stop event, but describePlayback leaves position and duration out
    // for live assets, and hasProgress refuses the save.
    fakeVideo.load({ duration: 0 });
    await leave();
    expect(sentEvents('video_stop')).toHaveLength(1);
    expect(playbackContext()?.data).not.toHaveProperty('playback_position');
    expect(saves()).toEqual([]);
  });

  it('hear nothing of a trailer, which isn’t saved either', async () => {
    await open(episode(1), { type: ContentType.TRAILER, slug: 'trailer', sourceUuid: 'source' });
    // The trailer belongs to an ordinary episode, so it is the content type that keeps it from
    // being saved: hasProgress accepts only MAIN.
    fakeVideo.load();
    await leave();
    expect(fakeTracker.events).toEqual([]);
    expect(saves()).toEqual([]);
  });
});
