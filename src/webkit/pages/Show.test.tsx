/*
 * Checks the show page through what a viewer sees and presses. `open` draws it in a small window
 * and hands back the recorded calls with helpers to redraw it, choose a season and read the open
 * one; the last test draws a wide window by itself. The made-up shows come unsorted and frozen, so
 * a page that relied on the given order, or sorted the lists in place, would fail.
 */
import { type Asset, AssetType, ContentType, Watchable } from '@/common/asset';
import { findAll, findByTestId, listen, press, render, setWidth } from '../testing/render';
import type { DetailsPageConfig } from './DetailsPageConfig';
import { Show } from './Show';

const { YES, YES_ANONYMOUS_ACCESS, PLAN_UPGRADE_REQUIRED, NOT_AVAILABLE } = Watchable;

/**
 * The slug carries the id of its owner, so a test can tell whose trailer was played.
 */
const trailer = (id: string) => [{ type: ContentType.TRAILER, slug: `${id}-trailer`, sourceUuid: '' }];

/**
 * Episodes come in the order 2, 1, so `children![0]` of season 2 is `s2e2` and not the first
 * episode. `fields` go last and may replace the children.
 */
function season(order: number, fields: Partial<Asset> = {}): Asset {
  const id = `s${order}`;
  const children = [2, 1].map((number) => ({
    id: `${id}e${number}`,
    type: AssetType.EPISODE,
    name: `Episode ${order}.${number}`,
    order: number,
    watchable: YES,
  }));
  return { id, type: AssetType.SEASON, name: `Season ${order}`, order, children, ...fields };
}

/**
 * Freezes from the inside out, at every depth. `Object.values` needs an object, so null and
 * undefined are swapped for an empty one. Writing to a frozen object throws in a module, which
 * turns a hidden change into a failing test.
 */
function freeze<Value>(value: Value): Value {
  for (const part of Object.values(value ?? {})) if (typeof part === 'object') freeze(part);
  return Object.freeze(value);
}

/** As a store would give it: new each time, and not to be changed. */
const makeShow = (fields: Partial<Asset> = {}) =>
  freeze<Asset>({
    id: 'show',
    type: AssetType.SHOW,
    name: 'Show',
    administrativeName: 'show-name',
    contents: trailer('show'),
    children: [season(2, { contents: trailer('s2') }), season(1), season(3)],
    ...fields,
  });

/** In a small window, where the seasons are chosen from a list of the kit's own. */
function open(config: DetailsPageConfig = {}, inputs: Partial<Parameters<typeof Show>[0]> = {}) {
  // The widest window that still counts as small: at 961 the last test gets the wide layout.
  setWidth(960);
  const { calls, hear } = listen();
  const page = (changed: DetailsPageConfig = {}, asset = makeShow()) => (
    <Show
      asset={asset}
      user={{}}
      onPlanUpgradeRequired={hear('upgrade')}
      config={{
        moveToAssetPlayer: hear('play'),
        onSignInToWatchClick: hear('signIn'),
        refreshEpisodesProgresses: hear('refresh'),
        ...config,
        ...changed,
      }}
      {...inputs}
    />
  );
  const { container, rerender } = render(page());
  return {
    calls,
    // Changes do not add up: each redraw starts again from the `config` given to `open`, so a
    // setting of the redraw before is gone. The show is a new object every time, unless `inputs`
    // holds an asset, which wins over both.
    redraw: (changed?: DetailsPageConfig, asset?: Asset) => rerender(page(changed, asset)),
    choose(name: string) {
      press(findByTestId('MobileSelect__button')!);
      // The button above the list may have the same name.
      press(findAll(name).at(-1)!);
    },
    /** The open season and its episodes. */
    read: () => [
      findByTestId('MobileSelect__button')?.textContent,
      ...Array.from(container.querySelectorAll('.title'), ({ textContent }) => textContent).slice(-2),
    ],
  };
}

/**
 * What `read` gives for each season: the name on the button, then its episodes in sorted order.
 */
const first = ['Season 1', '1. Episode 1.1', '2. Episode 1.2'];
const second = ['Season 2', '1. Episode 2.1', '2. Episode 2.2'];
const third = ['Season 3', '1. Episode 3.1', '2. Episode 3.2'];
const going = (selectedSeasonId: string) => ({ location: { state: { selectedSeasonId } } });

test('opens the first season, and asks for the progress of another one once it is chosen', () => {
  // This `selectedSeasonId` lies beside `location`, not in its state, so it does not open season
  // 3.
  const { read, choose, calls } = open({ selectedSeasonId: 's3' });
  expect(read()).toEqual(first);
  press(findByTestId('MobileSelect__button')!);
  expect(document.querySelector('[role=listbox]')?.textContent).toBe('Season 1Season 2Season 3');
  press('Close');
  // Opening and closing the list chooses nothing, so the website hears nothing.
  expect(calls).toEqual([]);

  choose('Season 2');
  // The second choice names the season already open and must not ask for its progress again.
  choose('Season 2');
  expect(read()).toEqual(second);
  expect(calls).toEqual([['refresh', 's2']]);
});

test('keeps the chosen season when the show is loaded again, until another one is asked for', () => {
  // A choice is kept under the show's id and the requested season, here `show` and `s3`. The
  // redraw with `s3` gives the same pair, so season 2 stays; asking for `s1` makes a new pair and
  // drops it.
  const { read, choose, redraw } = open(going('s3'));
  expect(read()).toEqual(third);
  choose('Season 2');
  redraw(going('s3'));
  expect(read()).toEqual(second);
  redraw(going('s1'));
  expect(read()).toEqual(first);
  // No season has this id, so the page falls back to the first one.
  redraw(going('gone'));
  expect(read()).toEqual(first);
  choose('Season 2');
  // The request is the same as before, but the id of the show is not, and that alone ends the
  // choice of season 2.
  redraw(going('gone'), makeShow({ id: 'other' }));
  expect(read()).toEqual(first);
});

test('plays the episode watched last, or the first one', () => {
  const { calls, redraw } = open({ lastWatchedEpisodeDetails: season(2).children![0] });
  press('Continue watching');
  // A finished show starts over at `s1e1`, although the episode watched last is still given.
  redraw({ isFinished: true });
  press('Watch from beginning');
  // The key is there with the value undefined, so the spread does overwrite the episode given to
  // `open`.
  redraw({ lastWatchedEpisodeDetails: undefined });
  press('Watch');
  // The id is that of an episode, yet the type and the name are those of the show, which is also
  // named in `state`.
  const play = (id: string) => ['play', id, 'SHOW', 'show-name', { state: { showId: 'show' } }];
  expect(calls).toEqual([play('s2e2'), play('s1e1'), play('s1e1')]);
});

test('ratings and the watchlist are about the episode watched last', () => {
  const ids: string[] = [];
  open({
    lastWatchedEpisodeDetails: season(2).children![0],
    watchlistActions: { addToWatchlist: (id) => ids.push(id), removeFromWatchlist: () => {} },
    // The id comes when the actions are asked for, not with `like`, so it is noted only once the
    // button is pressed.
    likeActions: (id) => ({ like: () => ids.push(id), dislike: () => {}, removeLike: () => {} }),
  });
  press('Add to watchlist');
  press('I like it');
  expect(ids).toEqual(['s2e2', 's2e2']);
});

test('the trailer is that of the season, if it has one', () => {
  // Season 1 has no trailer and falls back to the show's; season 2 has its own, and then the id
  // played is that of the season.
  const { calls, choose } = open();
  press('Watch Trailer');
  choose('Season 2');
  press('Watch Trailer');
  // Choosing a season also records a `refresh`, which is left out here.
  expect(calls.filter(([name]) => name === 'play')).toEqual([
    ['play', 'show', 'SHOW', 'show-name', { contentId: 'show-trailer' }],
    ['play', 's2', 'SHOW', 'show-name', { contentId: 's2-trailer' }],
  ]);
});

// Each row has the episode's state, whether the viewer is anonymous, and the first call expected.
// Undefined means that the press does nothing at all.
test.each([
  [YES, true, 'play'],
  [YES_ANONYMOUS_ACCESS, true, 'play'],
  [PLAN_UPGRADE_REQUIRED, true, 'signIn'],
  [PLAN_UPGRADE_REQUIRED, false, 'upgrade'],
  [NOT_AVAILABLE, false, undefined],
])('a press on an episode that is %s, for an anonymous viewer: %s', (watchable, isUserAnonymous, call) => {
  const episode = { id: 'e', type: AssetType.EPISODE, name: 'Pilot', watchable };
  const asset = makeShow({ children: [season(1, { children: [episode] })] });
  const { calls } = open({ isUserAnonymous }, { asset });
  press('Pilot');
  expect(calls[0]?.[0]).toBe(call);
});

test('a wide window has the seasons and the episode watched last beside the title', () => {
  setWidth(961);
  // The season number comes from `lastWatchedSeason` and the episode number from the episode: 2
  // and 12 become S02 and E12. The duration of 60 seconds reads as 1m.
  const config = {
    lastWatchedSeason: { order: 2 },
    lastWatchedEpisodeDetails: { ...season(2).children![0]!, order: 12, duration: 60 },
    progress: { watchingPercent: 50, watchingProgress: '30s' },
  };
  const { container, rerender } = render(<Show asset={makeShow()} user={{}} config={config} />);
  expect(container.querySelector('.seasonSelector')?.textContent).toContain('Season 1');
  // `textContent` joins the parts without a gap, so the name "Episode 2.2" runs into the progress
  // "30s".
  expect(container.querySelector('.lastWatchedContainer')?.textContent).toBe(
    'S02 E12: Episode 2.230s  of 1m',
  );
  // One row for each of the two episodes of season 1, which is open although season 2 was watched
  // last.
  expect(container.querySelectorAll('table tr')).toHaveLength(2);

  // Without seasons there is nothing to select. The user is gone as well, which is enough to hide
  // the episode watched last.
  rerender(<Show asset={makeShow({ children: [] })} config={config} />);
  expect(container.querySelector('.seasonSelector')).toBeNull();
  expect(container.querySelector('.lastWatchedContainer')).toBeNull();
  expect(container.textContent).toContain('No episodes released for this show yet');
});
