/*
 * Runs the media controls against two fakes: fakeMediaControls holds what the system would show
 * and sends its button presses, and fakeVideo reports load, progress and buffering as a real video
 * would. Most tests go through play(), which mounts PlayerMediaControls beside VideoElement in one
 * player, so that an event of the video reaches the controls through the player's state and a
 * press comes back to the video. The last test renders MediaControls alone and feeds it by props,
 * as a remote player would.
 */
import { act, render } from '@testing-library/react-native';
import { type Asset, ContentType } from '@/common/asset';
import { fakeMediaControls } from '@/platform/mediaControls/fake';
import type { VideoLoadData } from '@/platform/video';
import { fakeVideo } from '@/platform/video/fake';
import { renderInPlayer } from '@/player/renderInPlayer';
import { VideoElement } from '@/player/screen/VideoElement';
import { MediaControls } from './MediaControls';
import { PlayerMediaControls } from './PlayerMediaControls';

/**
 * The 610 seconds differ on purpose from the 600 that play() loads: an expected 600 can only come
 * from the loaded video.
 */
const film: Asset = {
  id: 'film',
  type: 'MOVIE',
  name: 'Film',
  duration: 610,
  images: [{ type: 'thumbnail', url: 'https://images.test/film' }],
};

async function play(
  asset = film,
  loaded: Partial<VideoLoadData> = { duration: 600 },
  type: ContentType = ContentType.MAIN,
) {
  const { player, unmount } = await renderInPlayer(
    <>
      <PlayerMediaControls />
      <VideoElement />
    </>,
    {
      asset,
      content: { type, slug: 'film', sourceUuid: 'source' },
      assetPlayback: { source: { uri: 'https://streams.test/film.mpd' } },
    },
  );
  // Checked ahead of the load in each test that uses play(): mounting the player alone must not
  // bring up any controls.
  expect(fakeMediaControls.shown()).toBeUndefined();
  fakeVideo.load(loaded);
  return { player, unmount };
}

const { shown, press, seek } = fakeMediaControls;

it('shows what plays, and where it stands, until the player is closed', async () => {
  const { player, unmount } = await play();
  const nowPlaying = {
    title: 'Film',
    album: '',
    artworkUrl: 'https://images.test/film_350x197',
    duration: 600,
  };
  // State and elapsed time are missing until the first progress event, although the title is
  // already there.
  expect(shown()).toEqual({ nowPlaying });
  fakeVideo.progress(100);
  expect(shown()).toEqual({ nowPlaying, state: 'playing', elapsedSeconds: 100 });
  fakeVideo.buffer(true);
  expect(shown()?.state).toBe('buffering');
  // Buffering is still on at this point, so a pause outranks it.
  act(() => player.setIsPaused(true));
  expect(shown()?.state).toBe('paused');
  act(() => player.setIsPaused(false));
  fakeVideo.buffer(false);
  expect(shown()?.state).toBe('playing');
  // An ended film is shown as paused, though nobody has paused it.
  act(() => player.setIsVideoEnded(true));
  expect(shown()?.state).toBe('paused');
  unmount();
  expect(shown()).toBeUndefined();
});

it.each<[string, Partial<Asset>, object]>([
  ['an episode by its number', { type: 'EPISODE', order: 3 }, { album: 'Episode 3' }],
  ['an episode without a number', { type: 'EPISODE' }, { album: '' }],
  ['a title without a picture', { images: [] }, { artworkUrl: undefined }],
])('names %s', async (_, changes, named) => {
  await play({ ...film, ...changes });
  expect(shown()?.nowPlaying).toMatchObject(named);
});

it('gives a live stream no length, though phones know of some seconds', async () => {
  // The asset is still a film of type MOVIE, so the content type alone has to turn the 42 seconds
  // into 0.
  await play(film, { duration: 42 }, ContentType.LIVE);
  expect(shown()?.nowPlaying?.duration).toBe(0);
});

it('pauses, goes on and seeks', async () => {
  await play();
  // No progress has been reported yet, and a skip then leaves the film at 0 instead of moving it
  // to 10.
  press('skipForward');
  expect(fakeVideo.currentTime()).toBe(0);
  fakeVideo.progress(595);
  press('pause');
  expect(fakeVideo.props().paused).toBe(true);
  press('play');
  expect(fakeVideo.props().paused).toBe(false);

  // 595 + 10 would be 605, which is cut to the loaded 600. The asset's own 610 would have let it
  // through.
  press('skipForward');
  expect(fakeVideo.currentTime()).toBe(600);
  press('skipBackward');
  expect(fakeVideo.currentTime()).toBe(590);
  // The fraction is dropped, and the controls show the new second without a progress event sent
  // from here.
  seek(42.4);
  expect([fakeVideo.currentTime(), shown()?.elapsedSeconds]).toEqual([42, 42]);
});

it('seeks nowhere during an advertisement', async () => {
  const { player } = await play();
  fakeVideo.progress(100);
  act(() => player.setIsPlayingAds(true));
  press('skipForward');
  seek(300);
  expect(fakeVideo.currentTime()).toBe(100);
  // Only seeking is blocked in an advertisement; pausing still works.
  press('pause');
  expect(fakeVideo.props().paused).toBe(true);
  act(() => player.setIsPlayingAds(false));
  // 100 + 10 = 110: the skip and the seek made during the advertisement were dropped, not kept for
  // later.
  press('skipForward');
  expect(fakeVideo.currentTime()).toBe(110);
});

it('follows a television that goes on with another title, and learns its duration later', () => {
  const commands = { setIsPaused: jest.fn(), setIsPlaying: jest.fn(), setVideoTime: jest.fn() };
  const show = (asset: Asset, duration: number) => (
    <MediaControls
      {...commands}
      playbackInfo={{ asset, duration, currentSecond: 0, isBuffering: true, isPaused: false }}
    />
  );
  const { rerender } = render(show(film, 600));
  // The id stays 'film', so the change has to be noticed by something other than the id.
  const next = { ...film, name: 'Next' };
  // A length of 0 must replace the old 600, or the new title would be shown with the length of the
  // one before.
  rerender(show(next, 0));
  expect(shown()?.nowPlaying).toMatchObject({ title: 'Next', duration: 0 });
  // The asset is the same object as before, so a new duration alone must be enough for an update.
  rerender(show(next, 300));
  expect(shown()?.nowPlaying).toMatchObject({ title: 'Next', duration: 300 });
});
