/*
 * Renders the phones' Video and checks both directions: which props reach the library's player and
 * which reports come back to the app. The tests find the player by its testID, fire layout, load
 * or error events on it in the shape of native ones, and then look at the callbacks or at the
 * player's props.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

/**
 * Asks for the real module, so that a mock set up for the tests in general isn't used here.
 */
const { Video } = jest.requireActual<typeof import('./index')>('./index');

const common = {
  currentTime: 0,
  duration: 57.6,
  naturalSize: { width: 1280, height: 720, orientation: 'landscape' },
  audioTracks: [{ index: 0, title: 'English', language: 'en', selected: true }],
};
const english = { title: 'English', language: 'en' };

// As the library's native halves send them.
test.each([
  {
    system: 'an iPhone',
    report: { ...common, textTracks: [{ index: 0, ...english, selected: false }], target: 12 },
    videoTracks: [],
  },
  {
    system: 'Android',
    report: {
      ...common,
      textTracks: [{ index: 0, ...english, type: 'text/vtt', selected: false }],
      trackId: '480',
      videoTracks: [
        { width: 480, height: 270, bitrate: 69034, codecs: 'avc1.640015', trackId: '480', selected: true },
      ],
    },
    videoTracks: [{ trackId: '480', width: 480, bitrate: 69034 }],
  },
])('on $system a loaded film tells what can be chosen', ({ report, videoTracks }) => {
  const onLoad = jest.fn();
  // A stream's address is known in the first render, so the player can be looked up without
  // waiting.
  render(<Video testID="film" source={{ uri: 'film.mpd' }} onLoad={onLoad} />);
  // This calls the native view's onVideoLoad; the library takes the report out of nativeEvent and
  // hands it to the onLoad given in index.tsx.
  fireEvent(screen.getByTestId('film'), 'videoLoad', { nativeEvent: report });
  expect(onLoad).toHaveBeenCalledWith(
    expect.objectContaining({ duration: 57.6, textTracks: [expect.objectContaining(english)], videoTracks }),
  );
});

// A width of 480 is a height of 270 at 16:9, for which 400000 is expected; 1280 gives 720 and
// 5000000. No width, known tracks or a downloaded film's id each lead to 0, which is no limit.
test.each([
  { width: 480, source: {}, tracks: false, is: 400_000 },
  { width: 1280, source: {}, tracks: false, is: 5_000_000 },
  { width: undefined, source: {}, tracks: false, is: 0 },
  { width: 480, source: {}, tracks: true, is: 0 },
  { width: 480, source: { assetId: 'film' }, tracks: false, is: 0 },
])(
  'without tracks to choose from, $width pixels of $source are $is bit/s',
  async ({ width, source, tracks, is }) => {
    render(<Video testID="film" source={{ uri: 'film.m3u8', ...source }} maxWidth={width} />);
    // Has to wait, because a film with an assetId draws nothing until its address has been looked
    // up.
    const film = await screen.findByTestId('film');
    // Undefined is what an iPhone's report amounts to. With a track in the list the width limit
    // has to fall away.
    const videoTracks = tracks ? [{ width: 480, height: 270, bitrate: 69034, trackId: '480' }] : undefined;
    fireEvent(film, 'videoLoad', { nativeEvent: { ...common, textTracks: [], videoTracks } });
    expect(film).toHaveProp('maxBitRate', is);
  },
);

/**
 * On the phone, cover scales this by 844 / 1280 to a height of 474.75, which reaches 42.375 points
 * beyond each edge of 390: 84.75 pixels, rounded to 85. With 80 points of controls it is 122.375
 * points, so 245 pixels.
 */
const HD = { width: 1280, height: 720 };

// Two pixels are a point here.
test.each([
  { on: 'a phone', view: [844, 390], picture: HD, fit: 'cover', bottom: 0, room: [85, 0] },
  { on: 'a phone with controls', view: [844, 390], picture: HD, fit: 'cover', bottom: 80, room: [245, 0] },
  { on: 'a tablet', view: [1024, 768], picture: HD, fit: 'cover', bottom: 80, room: [160, 341] },
  { on: 'an upright tablet', view: [768, 1024], picture: HD, fit: 'contain', bottom: 80, room: [0, 0] },
  { on: 'a film without a size', view: [844, 390], picture: {}, fit: 'cover', bottom: 80, room: [160, 0] },
] as const)('Android writes subtitles where $on shows them', ({ view, picture, fit, bottom, room }) => {
  // The tablet's cover scale is 768 / 720, so the picture is 1365.33 wide and 170.67 points hang
  // over at each side, 341 pixels. Upright, contain leaves 296 points free below the picture, more
  // than the 80 asked for, so no room is added.
  render(<Video testID="film" source={{ uri: 'film.mpd' }} resizeMode={fit} subtitlesBottom={bottom} />);
  const film = screen.getByTestId('film');
  // Both sizes are needed: while the view's or the film's is unknown the overhang counts as 0, and
  // just the 80 points remain, 160 pixels.
  fireEvent(film, 'layout', { nativeEvent: { layout: { width: view[0], height: view[1] } } });
  fireEvent(film, 'videoLoad', { nativeEvent: { ...common, naturalSize: picture, textTracks: [] } });
  const [paddingBottom, paddingLeft] = room;
  expect(film).toHaveProp('subtitleStyle', expect.objectContaining({ paddingBottom, paddingLeft }));
});

test('a live stream that Android’s player fetches anew is no failure', () => {
  const onError = jest.fn();
  render(<Video testID="film" source={{ uri: 'film.m3u8' }} onError={onError} />);
  for (const code of ['BEHIND_LIVE_WINDOW', 'IO_BAD_HTTP_STATUS']) {
    const error = { errorString: `ExoPlaybackException: ERROR_CODE_${code}`, errorCode: '21002' };
    fireEvent(screen.getByTestId('film'), 'videoError', { nativeEvent: { error } });
  }
  // One call proves both halves: the first error was held back and the second got through.
  expect(onError).toHaveBeenCalledTimes(1);
});

test('a paused film lets Android’s screen sleep, and only the player’s goes to a television', () => {
  const film = (paused: boolean, follow?: () => void) => (
    <Video testID="film" source={{ uri: 'film.mpd' }} paused={paused} onExternalPlaybackChange={follow} />
  );
  const { rerender } = render(film(false));
  // Looks the element up at each call, so that it reads the props of the latest render.
  const traits = () => {
    const { preventsDisplaySleepDuringVideoPlayback, allowsExternalPlayback } =
      screen.getByTestId('film').props;
    return [preventsDisplaySleepDuringVideoPlayback, allowsExternalPlayback];
  };
  // The second value is false because no onExternalPlaybackChange was given; its presence alone
  // switches external playback on.
  expect(traits()).toEqual([true, false]);
  rerender(film(true, jest.fn()));
  // The first value turns false on Android only; on an iPhone it would stay true for a paused
  // film.
  expect(traits()).toEqual([false, true]);
});
