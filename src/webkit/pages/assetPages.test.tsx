/*
 * Checks the film, live and catalogue pages by drawing them whole and looking at their text,
 * pictures and recorded calls. Nearly every test starts from the one `film` and changes only the
 * fields it is about, then draws again in the same place to see what appears or goes. The handlers
 * come from `listen`, which records the name and the arguments of each call.
 */
import { type Asset, AssetType, ContentType, ImageType, Watchable } from '@/common/asset';
import { findByTestId, listen, press, render, setWidth } from '../testing/render';
import { AssetDetailsCatalog } from './AssetDetailsCatalog';
import type { DetailsInputs } from './DetailsPage';
import { LiveDetails } from './LiveDetails';
import { Movie } from './Movie';

const { YES, YES_ANONYMOUS_ACCESS, PLAN_UPGRADE_REQUIRED } = Watchable;

/**
 * The duration is in seconds: 5400 reads as "1h 30m" below. Each picture has its own type as its
 * address, so the `src` on the page tells which one was chosen.
 */
const film: Asset = {
  id: 'film',
  type: AssetType.MOVIE,
  name: 'Film',
  administrativeName: 'film-name',
  watchable: YES,
  duration: 5400,
  contents: [{ type: ContentType.TRAILER, slug: 'trailer', sourceUuid: '', video: {} }],
  images: [ImageType.jumbotron, ImageType.square].map((type) => ({ type, url: type })),
};
/**
 * Keeps the id, name and trailer of the film, so that only the type differs in the calls.
 */
const event: Asset = { ...film, type: AssetType.LIVE_EVENT, live: true };

// Each row has the film's state, whether the viewer is anonymous, the text of the button and the
// whole call. The text alone does not give the action away: in the first row "Watch" leads to the
// sign-in. A call with just a name must come without arguments, so the click event may not leak
// into it.
test.each([
  [YES, true, 'Watch', ['onSignInToWatchClick']],
  [YES_ANONYMOUS_ACCESS, true, 'Watch', ['moveToAssetPlayer', 'film', 'MOVIE', 'film-name']],
  [PLAN_UPGRADE_REQUIRED, true, 'Sign in to watch', ['onSignInToWatchClick']],
  [YES, false, 'Watch', ['moveToAssetPlayer', 'film', 'MOVIE', 'film-name']],
  [PLAN_UPGRADE_REQUIRED, false, 'Upgrade to watch', ['onPlanUpgradeRequired']],
])('a film that is %s, for an anonymous viewer: %s', (watchable, isAnonymous, button, call) => {
  const { calls, hear } = listen();
  const page = (onPlanUpgradeRequired?: () => void) => (
    <Movie
      asset={{ ...film, watchable }}
      user={{ isAnonymous }}
      onPlanUpgradeRequired={onPlanUpgradeRequired}
      config={{
        isUserAnonymous: isAnonymous,
        moveToAssetPlayer: hear('moveToAssetPlayer'),
        onSignInToWatchClick: hear('onSignInToWatchClick'),
      }}
    />
  );
  const { rerender } = render(page(hear('onPlanUpgradeRequired')));
  press(button);
  expect(calls).toEqual([call]);

  // The last row goes on: a website that gives no upgrade handler gets the player instead, as the
  // second call.
  if (call[0] !== 'onPlanUpgradeRequired') return;
  rerender(page());
  press(button);
  expect(calls[1]?.[0]).toBe('moveToAssetPlayer');
});

test.each([
  [Movie, film, 'MOVIE'],
  [LiveDetails, event, 'LIVE_EVENT'],
])('the trailer of a page opens with its type', (Page, asset, type) => {
  // One trailer and one name for both pages, so a page that sent a fixed type of the wrong kind
  // would show here.
  const { calls, hear } = listen();
  render(<Page asset={asset} config={{ moveToAssetPlayer: hear('play') }} />);
  press('Watch Trailer');
  expect(calls).toEqual([['play', 'film', type, 'film-name', { contentId: 'trailer' }]]);
});

test('says how far somebody signed in has come, until the end', () => {
  // `config` is taken out of the inputs and merged with the progress, so the later spread cannot
  // replace it. The user can be overwritten, even with undefined.
  const page = ({ config, ...inputs }: Partial<DetailsInputs>) => (
    <Movie
      asset={film}
      user={{}}
      config={{ progress: { watchingPercent: 40, watchingProgress: '36m' }, ...config }}
      {...inputs}
    />
  );
  const { container, rerender } = render(page({}));
  // The text of the first button, which is the one for watching, and the progress bar's duration
  // or null.
  const shown = () => [
    container.querySelector('button')?.textContent,
    findByTestId('AssetProgressBar__Duration'),
  ];
  expect(shown()).toEqual(['Continue watching', expect.anything()]);
  rerender(page({ user: undefined }));
  // The button goes by the progress alone, while the bar also needs a user.
  expect(shown()).toEqual(['Continue watching', null]);
  // The progress of 40 is still there, but a finished film hides the bar and changes the button.
  rerender(page({ config: { isFinished: true } }));
  expect(shown()).toEqual(['Watch from beginning', null]);
  // A progress of 0 is given, yet it counts as not started.
  rerender(page({ config: { progress: { watchingPercent: 0 } } }));
  expect(shown()).toEqual(['Watch', null]);
});

test('what the backend says to be null is simply not there', () => {
  const nothing = { description: null, crew: null, genres: null, images: null, contents: null };
  // The cast is needed because the type of an asset does not allow null in these fields, though a
  // backend may send it.
  const asset = { ...film, ...nothing } as unknown as Asset;
  const { container, rerender } = render(<Movie asset={asset} config={{}} />);
  // Comparing the whole text shows that no empty heading, panel or stray "null" is left: just
  // name, duration and button. The catalogue page below has no button, so its text ends with the
  // duration.
  expect(container.textContent).toBe('Film1h 30mWatch');
  rerender(<AssetDetailsCatalog asset={{ ...asset, inRegion: true }} />);
  expect(container.textContent).toBe('Film1h 30m');
});

test('opens the recommendations, or else the details, or nothing', () => {
  const { container, rerender } = render(<Movie asset={film} config={{}} />);
  const panel = () => container.querySelector('[role=tabpanel]')?.textContent;
  // The film has neither a year nor recommendations, so there is no panel to open.
  expect(panel()).toBeUndefined();
  rerender(<Movie asset={{ ...film, year: 2021 }} config={{}} />);
  expect(panel()).toBe('Year of release2021');
  rerender(<Movie asset={film} config={{}} recommendationComponent="Others" />);
  expect(panel()).toBe('Others');
});

// Three widths around two limits. At 960 the crew has gone from beside the title but the wide
// picture stays; at 500 the square one takes its place.
test.each([
  [961, 'jumbotron_1280x720', 'CastA, B, C, D'],
  [960, 'jumbotron_1280x720', undefined],
  [500, 'square_512x512', undefined],
])('at %d pixels the picture is %s and the crew beside it %s', (width, picture, crew) => {
  setWidth(width);
  // Five actors and a producer, of whom the wide page shows four actors: "E" is cut off and "F" is
  // not listed there.
  const members = [...'ABCDE'].map((name) => ({ type: 'CAST', name }));
  const asset = { ...film, crew: [...members, { type: 'PRODUCER', name: 'F' }] };
  const { container } = render(<Movie asset={asset} config={{}} />);
  expect(findByTestId('VideoContainer__image')?.querySelector('img')?.getAttribute('src')).toBe(picture);
  expect(container.querySelector('.crew')?.textContent).toBe(crew);
});

test('the sound of the trailer can be had where it plays', () => {
  // The player draws nothing and the mute button prints the id it is given, so an `i` on the page
  // means that the button was asked for.
  const config = {
    VideoPlayerComponent: () => null,
    playerMuteButtonRenderer: ({ playerId }: { playerId: string }) => <i>{playerId}</i>,
  };
  const page = (canPlayTrailer?: boolean) => (
    <Movie asset={film} config={config} canPlayTrailer={canPlayTrailer} />
  );
  const { container, rerender } = render(page());
  // A trailer and a player are not enough: the page must also be told that the trailer can play.
  expect(container.querySelector('i')).toBeNull();
  rerender(page(true));
  // Only the form of the id is checked, since its number is not fixed.
  expect(container.querySelector('i')?.textContent).toMatch(/^player\d+$/);
});

test('a page of the catalogue alone says where a title can not be watched', () => {
  const note = 'Sorry, this title is not available in your country';
  const { container, rerender } = render(<AssetDetailsCatalog asset={{ ...film, inRegion: false }} />);
  expect(container.textContent).toContain(note);
  rerender(<AssetDetailsCatalog asset={{ ...film, inRegion: true }} />);
  expect(container.textContent).not.toContain(note);
  // The title is in the region now, and still the catalogue offers nothing to press.
  expect(container.querySelector('button')).toBeNull();
});
