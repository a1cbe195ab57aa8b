/*
 * Checks what a website is asked to do when the like and watchlist buttons are pressed, and what
 * the action buttons and the progress bar show. `pressOn` renders buttons inside a clickable tile
 * and returns the names of the callbacks that ran, in order. A result without "tile" therefore
 * also proves that the button kept its click to itself.
 */
import { AssetType } from '@/common/asset';
import { find, findAll, findByTestId, press, render, setWidth } from '../testing/render';
import { ActionButtons } from './ActionButtons';
import { AssetProgressBar } from './AssetProgressBar';
import { LikeButtons } from './LikeButtons';
import { WatchlistButton } from './WatchlistButton';

const film = { id: 'film', type: AssetType.MOVIE, name: 'Film' };
const [like, dislike] = ['I like it', "It's not for me"];

/** What the website hears of a press, its own click on the tile around the buttons included. */
function pressOn(name: string, buttons: (call: (name: string) => () => void) => React.ReactNode) {
  // Filled by the handlers during the press, so the list is complete when it is returned.
  const calls: string[] = [];
  const call = (name: string) => () => {
    calls.push(name);
  };
  render(<div onClick={call('tile')}>{buttons(call)}</div>);
  press(name);
  return calls;
}

// Pressing the rating already given takes it back, and pressing the other one replaces it. Only
// the exact "LIKE" and "DISLIKE" count: with "like" in small letters a press on like asks for
// `like`, not `removeLike`.
test.each([
  ['LIKE', like, ['removeLike']],
  ['LIKE', dislike, ['dislike']],
  ['DISLIKE', like, ['like']],
  ['DISLIKE', dislike, ['removeLike']],
  ['like', like, ['like']],
  [undefined, dislike, ['dislike']],
])('rated %s, "%s" asks for %s', (likeStatus, name, calls) => {
  const likeActions = (call: (name: string) => () => void) => () => ({
    likeStatus,
    like: call('like'),
    dislike: call('dislike'),
    removeLike: call('removeLike'),
  });
  expect(pressOn(name, (call) => <LikeButtons asset={film} likeActions={likeActions(call)} />)).toEqual(
    calls,
  );
  // The attribute is text, and an unpressed button must say "false": a missing attribute would
  // give null and fail here.
  expect([like, dislike].map((text) => find(text).getAttribute('aria-pressed'))).toEqual([
    String(likeStatus === 'LIKE'),
    String(likeStatus === 'DISLIKE'),
  ]);
});

test('without a rating to change, a like is left to the tile and a dislike to nobody', () => {
  expect(pressOn(like, () => <LikeButtons asset={film} />)).toEqual(['tile']);
  // Removes the first rendering, whose buttons have the same names as those rendered next.
  document.body.replaceChildren();
  expect(pressOn(dislike, () => <LikeButtons asset={film} />)).toEqual([]);
});

test.each([
  [true, 'Remove from watchlist', 'WatchlistButton__Remove', ['remove']],
  [false, 'Add to watchlist', 'WatchlistButton__Add', ['add']],
])('on the watchlist %s: "%s"', (isListed, name, testId, calls) => {
  const heard = pressOn(name, (call) => (
    <WatchlistButton
      asset={film}
      watchlistActions={{
        // Compares the id too, so the button must ask about its own asset to count as listed.
        isOnWatchlist: (id) => isListed && id === film.id,
        addToWatchlist: call('add'),
        removeFromWatchlist: call('remove'),
      }}
    />
  ));
  expect(heard).toEqual(calls);
  expect(findByTestId(testId)).not.toBeNull();
});

// Without `removeFromWatchlist` the button does nothing itself, even for an asset that could be
// added, and the tile gets the click.
test('a watchlist that can only grow is left alone', () => {
  const heard = pressOn('Add to watchlist', (call) => (
    <WatchlistButton asset={film} watchlistActions={{ addToWatchlist: call('add') }} />
  ));
  expect(heard).toEqual(['tile']);
});

// The two widths lie on either side of the limit: 960 still counts as a tablet window, 961 no
// longer does. Captions take the place of tooltips there.
test.each([
  [961, ['Add to watchlist', like, dislike], []],
  [960, [], ['Watchlist', like, dislike]],
])('at %d pixels the buttons have the tooltips %j and the captions %j', (width, tooltips, captions) => {
  // Comes before rendering because `useWindowSize` reads the width in the first render.
  setWidth(width);
  const { container } = render(<ActionButtons asset={film} user={{}} />);
  const texts = (selector: string) =>
    Array.from(container.querySelectorAll(selector), ({ textContent }) => textContent);
  expect(texts('.tooltip')).toEqual(tooltips);
  expect(texts('p')).toEqual(captions);
  expect(findAll(like)).toHaveLength(1);
});

test.each([undefined, { isAnonymous: true }])('nobody signed in (%j) has such buttons', (user) => {
  expect(render(<ActionButtons asset={film} user={user} />).container.textContent).toBe('');
});

// 5400 seconds are 1h 30m, and 40 percent of them are the 36m given as text.
test('the progress shows once it is known, and stays while it is loaded again', () => {
  const bar = (duration?: number, progress?: { watchingPercent: number; watchingProgress?: string }) => (
    <AssetProgressBar asset={{ duration }} progress={progress} />
  );
  const { container, rerender } = render(bar(5400));
  const shown = () => [
    container.textContent,
    container.querySelector('[role=progressbar]')?.getAttribute('aria-valuenow'),
  ];
  expect(shown()).toEqual(['', undefined]);
  rerender(bar(5400, { watchingPercent: 40, watchingProgress: '36m' }));
  expect(shown()).toEqual(['36m  of 1h 30m', '40']);
  // The duration is missing now, yet the 1h 30m known before must remain.
  rerender(bar(undefined, { watchingPercent: 50, watchingProgress: '45m' }));
  expect(shown()).toEqual(['45m  of 1h 30m', '50']);
  // Without progress the bar falls back to 0 but doesn't disappear, unlike before the first
  // progress came.
  rerender(bar(5400));
  expect(shown()).toEqual(['0s  of 1h 30m', '0']);
});
