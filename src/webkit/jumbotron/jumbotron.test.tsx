/*
 * Checks when the title area shows its picture, its trailer, its logo or its name. One set of
 * props lets the trailer play, and a table takes away one condition at a time to see the picture
 * stay. Fake timers drive the fade between the two. The heading is tested on both sides of the
 * width and of the length at which names are cut.
 */
import { act } from 'react';
import { type Asset, type AssetContent, AssetType, ContentType, ImageType } from '@/common/asset';
import { findByTestId, pass, render, setWidth } from '../testing/render';
import { AssetTitleLogo } from './AssetTitleLogo';
import { JumbotronBackground } from './JumbotronBackground';
import { VideoContainer } from './VideoContainer';

/**
 * An empty object is enough for the video, as the components only test that it is there before
 * they mount the player.
 */
const trailer: AssetContent = { type: ContentType.TRAILER, slug: 'trailer', sourceUuid: '', video: {} };
/**
 * Puts the id on a real element, so that the test can compare it with the one reported to the
 * parent.
 */
const Player = ({ playerId }: { playerId?: string }) => <video id={playerId} />;
/**
 * Leaving out the logo gives no images at all, while an empty string gives a logo image without an
 * address. Both must end in the name.
 */
const film = (name: string, logo?: string): Asset => ({
  id: 'film',
  type: AssetType.MOVIE,
  name,
  images: logo === undefined ? [] : [{ type: ImageType.logo, url: logo }],
});

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const playable = {
  image: 'picture.jpg',
  video: trailer,
  VideoPlayerComponent: Player,
  canPlayTrailer: true,
  assetId: 'film',
};

test('the picture gives way to the trailer', () => {
  const onPlayerId = jest.fn();
  render(<JumbotronBackground {...playable} onPlayerId={onPlayerId} />);
  expect(findByTestId('VideoContainer__image')).not.toBeNull();
  // Lets the fade run to its end; until then the picture is still in the page.
  pass(1000);
  expect(findByTestId('VideoContainer__image')).toBeNull();
  expect(findByTestId('VideoContainer__videoContainer')?.className).toBe('video videoJumbotron');
  expect(onPlayerId.mock.calls).toEqual([[document.querySelector('video')?.id]]);
});

// Each row removes one condition from props that would play. The player's id must not be reported
// either.
test.each([
  { video: undefined },
  { video: { ...trailer, video: undefined } },
  { VideoPlayerComponent: undefined },
  { canPlayTrailer: undefined },
  { canPlayTrailer: false },
  { assetId: undefined },
])('the picture stays when nothing can play: %j', (missing) => {
  const onPlayerId = jest.fn();
  render(<JumbotronBackground {...playable} {...missing} onPlayerId={onPlayerId} />);
  pass(1000);
  expect(findByTestId('VideoContainer__image')).not.toBeNull();
  expect(findByTestId('VideoContainer__videoContainer')).toBeNull();
  expect(onPlayerId).not.toHaveBeenCalled();
});

// No callback is given here, so the flag stays true and the trailer's layer keeps its hidden
// class.
test('the trailer is hidden while the picture shows, and has its logo over it', () => {
  render(
    <VideoContainer
      {...playable}
      videoFile={trailer}
      showImage
      logo={{ url: 'logo.png' }}
      imageUrl="picture.jpg"
    />,
  );
  const layer = findByTestId('VideoContainer__videoContainer');
  expect(layer?.className).toBe('video hidden');
  expect(layer?.querySelector('img')?.getAttribute('src')).toBe('logo.png');
});

/**
 * The emoji at the end is made of several code points but counts as one sign: 49 signs before it
 * make 50. Its plain string length would be 56.
 */
const fifty = 'A title of fifty signs, to the letter, or nearly 👩🏽‍🚀';

// A window of 960 pixels cuts names and one of 961 does not. With the exclamation mark the title
// has 51 signs, so 47 remain, up to "nearl", and three dots make it 50.
test.each([
  ['a logo', 1200, film('Film', 'logo'), 'logo_392x166'],
  ['a logo without an address', 1200, film('Film', ''), 'Film'],
  ['a long name', 961, film(`${fifty}!`), `${fifty}!`],
  [
    'a long name in a small window',
    960,
    film(`${fifty}!`),
    'A title of fifty signs, to the letter, or nearl...',
  ],
  ['one that just fits', 960, film(fifty), fifty],
])('the heading of %s at %d pixels', (_, width, asset, shown) => {
  setWidth(width);
  const { container } = render(<AssetTitleLogo asset={asset} isInDetails />);
  const heading = container.querySelector('h1');
  expect(heading?.querySelector('img')?.getAttribute('src') ?? heading?.textContent).toBe(shown);
});

test('pictures that can not be loaded leave their place to the name, or to nothing', () => {
  const { container } = render(
    <>
      <AssetTitleLogo asset={film('Film', 'logo')} />
      <VideoContainer showImage imageUrl="picture.jpg" />
    </>,
  );
  // The images come in document order, the logo first.
  const [logo, picture] = Array.from(container.querySelectorAll('img'));
  act(() => {
    for (const image of [logo, picture]) image!.dispatchEvent(new Event('error'));
  });
  // The heading swaps its image for the name, while the other picture stays in the page and is
  // made invisible.
  expect(container.querySelector('h1')?.textContent).toBe('Film');
  expect(picture?.style.visibility).toBe('hidden');
});
