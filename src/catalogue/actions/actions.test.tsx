/*
 * Tests the title actions against the development server's data and a real store, while build
 * settings, sharing and dialogs are faked. The tests render through `renderForViewer`, press
 * buttons by their accessible names and wait with `settle` until the requests are over. Then they
 * look at the screen, the navigation state or the backend's own records.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { editAssetThumbRating, ThumbRatingStatus } from '@/catalogue/ratings/actions';
import { fetchWatchlist } from '@/catalogue/watchlist/actions';
import type { Asset } from '@/common/asset';
import { navigationRef } from '@/core/navigation/navigationRef';
import { dataAged } from '@/core/user/actions';
import { fakeBuildSettings } from '@/platform/buildSettings/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeShare } from '@/platform/share/fake';
import { ActionButtons } from './ActionButtons';
import { backend, renderForViewer } from './renderForViewer';
import { ShareButton } from './ShareButton';
import { useButtonToDisplay } from './useButtonToDisplay';
import { WatchButton } from './WatchButton';

beforeEach(() => {
  // The backend and the fakes are shared by all tests here, so a changed subscription or an
  // emptied address must not reach the next one.
  backend.reset();
  fakeBuildSettings.set();
  fakeShare.shared = [];
});

const FILM = 'the-last-ferry-north';
const PREMIUM_FILM = 'meridian-nine';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

function CallToAction({
  asset,
  ...state
}: {
  asset: Asset;
  isFinished?: boolean;
  continueWatching?: boolean;
}) {
  // The real hook chooses the button from asset and viewer, so the choice and the drawing are
  // tested together.
  const buttonToDisplay = useButtonToDisplay(asset);
  return (
    <WatchButton
      {...state}
      asset={asset}
      buttonToDisplay={buttonToDisplay}
      onPress={() => {}}
      prefixtestID="Movie__WatchButton"
    />
  );
}

// The finished film gets both flags and the channel gets `continueWatching`, which checks the
// precedence of the labels too.
test.each([
  ['a film', FILM, {}, 'Watch'],
  ['a film that was begun', FILM, { continueWatching: true }, 'Resume'],
  ['a finished film', FILM, { continueWatching: true, isFinished: true }, 'Watch Again'],
  ['a channel', 'orbit-news', { continueWatching: true }, 'Watch live'],
])('%s can be watched', async (_, assetId, state, label) => {
  await renderForViewer((asset) => <CallToAction asset={asset} {...state} />, { login: 'family', assetId });
  expect(screen.getByTestId('Movie__WatchButton__Watch')).toHaveTextContent(label);
});

test('who isn’t signed in comes to the sign-in, which learns where from', async () => {
  const { setRedirectStateHandler } = await renderForViewer((asset) => <CallToAction asset={asset} />, {
    assetId: PREMIUM_FILM,
  });
  // Read before the press, as the root state afterwards includes the sign-in.
  const state = navigationRef.getRootState();
  press('Sign in');
  expect(setRedirectStateHandler).toHaveBeenCalledWith({ state });
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'AUTH', params: { screen: 'LOGIN' } });
});

test.each([
  ['another plan for a subscription of ours', 'PAYU', false, undefined],
  ['a first plan', undefined, false, undefined],
  ['the way to who bills the subscription', 'AMAZON', false, 'Go to Amazon to manage your subscription.'],
  ['a plan after leaving a shop', 'AMAZON', true, undefined],
] as const)('a viewer whose plan is too small is offered %s', async (_, gateway, hasLeft, message) => {
  const account = backend.state.accounts['viewer-solo'];
  // Set before rendering, so that the client loads it; an undefined gateway leaves the account
  // without a subscription.
  if (account) account.subscription = gateway && { ...account.subscription, gateway };
  const { settle } = await renderForViewer((asset) => <CallToAction asset={asset} />, {
    login: 'solo',
    assetId: PREMIUM_FILM,
    routes: ['REGISTER'],
  });
  // Changed after the client has loaded the full subscription, so the outcome rests on the handler
  // asking again at the press.
  if (account && hasLeft) account.subscription = { gateway };
  press('Upgrade to watch');
  await settle();
  expect(fakeDialog.current()?.message).toBe(message);
  const opened = { screen: 'HOME_TAB', params: { screen: 'UPGRADE' } };
  // With a message the viewer stays put and `MAIN` has no params. The array of one also proves
  // that no second root screen was opened.
  expect(navigationRef.getRootState()?.routes).toMatchObject([
    { name: 'MAIN', params: message ? undefined : opened },
  ]);
  // `beforeEach` doesn't close dialogs, and the next row expects none.
  if (message) act(() => fakeDialog.press('OK'));
});

test('the watchlist and the thumbs follow what the backend has confirmed', async () => {
  const { store, settle } = await renderForViewer(
    (asset) => <ActionButtons asset={asset} prefixTestID="Movie__ActionButton" />,
    { login: 'solo', assetId: FILM },
  );
  // Looked up at each call, so that every check sees the backend's present state.
  const library = () => backend.state.libraries['profile-tessa'];

  press('Add to watchlist');
  // Until the backend answers, the button keeps its old name and can't be pressed.
  expect(screen.getByRole('button', { name: 'Add to watchlist' })).toBeDisabled();
  await settle();
  expect(library()?.watchlist).toEqual([FILM]);
  press('Remove from watchlist');
  await settle();
  expect(library()?.watchlist).toEqual([]);

  // A list from before the press doesn't undo it.
  backend.fail('GET /favorites/watchlist', { status: 200, body: {}, delay: 30, times: 1 });
  // Asked for before the press and answered later with an empty body. The press on "Remove from
  // watchlist" finds its button only if that late answer didn't undo the addition.
  act(() => void store.dispatch(fetchWatchlist.request()));
  press('Add to watchlist');
  await settle();
  press('Remove from watchlist');
  await settle();

  const thumbs = [
    ['I like it', 'LIKE'],
    ["It's not for me", 'DISLIKE'],
    ["It's not for me", undefined],
  ] as const;
  // Pressing the chosen thumb again takes the rating back, so the third step expects `undefined`
  // and no selected button.
  for (const [name, rating] of thumbs) {
    press(name);
    await settle();
    expect(library()?.ratings[FILM]).toBe(rating);
    expect(screen.queryAllByRole('button', { selected: true })).toHaveLength(rating ? 1 : 0);
  }

  backend.fail('PUT /favorites/watchlist', { status: 500 });
  press('Add to watchlist');
  await settle();
  // After the refusal the name is still "Add to watchlist", and the viewer can try again.
  expect(screen.getByRole('button', { name: 'Add to watchlist' })).toBeEnabled();
});

test('two titles are rated at once, and a rating from another device shows once this one has grown old', async () => {
  const { store, settle } = await renderForViewer(
    (asset) => <ActionButtons asset={asset} prefixTestID="Movie__ActionButton" />,
    { login: 'solo', assetId: FILM },
  );
  const library = () => backend.state.libraries['profile-tessa'];
  const { LIKE, DISLIKE } = ThumbRatingStatus;
  press('I like it');
  act(() => {
    // Sent while the first rating is under way: both must arrive, so neither request may cancel
    // the other.
    store.dispatch(editAssetThumbRating.request({ assetUuid: PREMIUM_FILM, actionType: LIKE }));
  });
  await settle();
  expect(library()?.ratings).toEqual({ [FILM]: LIKE, [PREMIUM_FILM]: LIKE });

  // Written straight into the backend, as if from elsewhere. The client shows its own rating even
  // after `dataAged`, until the new answer is in.
  Object.assign(library()?.ratings ?? {}, { [FILM]: DISLIKE });
  act(() => void store.dispatch(dataAged()));
  expect(screen.getByRole('button', { name: 'I like it' })).toBeSelected();
  await settle();
  expect(screen.getByRole('button', { name: "It's not for me" })).toBeSelected();
});

test('a shared link leads to the details', async () => {
  const { settle, asset } = await renderForViewer((shown) => <ShareButton testID="share" asset={shown} />, {
    assetId: FILM,
  });
  press('Share');
  await settle();
  const title = 'Watch The Last Ferry North !';
  const url = 'http://localhost:8080/movie/the-last-ferry-north/the-last-ferry-north';
  expect(fakeShare.shared).toEqual([{ title, message: `${title} ${asset.description}`, url }]);

  // Without a share sheet the button tells that the link was copied.
  fakeShare.result = 'copied';
  press('Share');
  await settle();
  // Without an address the press ends before `share`, so the count stays at two.
  fakeBuildSettings.set({ WEB_CLIENT_URL: '' });
  press('Link copied');
  await settle();
  expect(fakeShare.shared).toHaveLength(2);
});
