import { fireEvent, render, screen } from '@testing-library/react-native';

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
  render(<Video testID="film" source={{ uri: 'film.mpd' }} onLoad={onLoad} />);
  fireEvent(screen.getByTestId('film'), 'videoLoad', { nativeEvent: report });
  expect(onLoad).toHaveBeenCalledWith(
    expect.objectContaining({ duration: 57.6, textTracks: [expect.objectContaining(english)], videoTracks }),
  );
});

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
    const film = await screen.findByTestId('film');
    const videoTracks = tracks ? [{ width: 480, height: 270, bitrate: 69034, trackId: '480' }] : undefined;
    fireEvent(film, 'videoLoad', { nativeEvent: { ...common, textTracks: [], videoTracks } });
    expect(film).toHaveProp('maxBitRate', is);
  },
);
