/*
 * Renders the jumbotron for a family member or an anonymous viewer against a test backend, presses
 * its buttons by their labels and looks at the route that opens. The cases cover resuming, playing
 * at once, titles that can't be watched and viewers without a login.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { backend, renderForViewer } from '@/catalogue/actions/renderForViewer';
import { navigationRef } from '@/core/navigation/navigationRef';
import { Jumbotron } from './Jumbotron';

// The first test writes into the backend's state, which would otherwise reach the tests after it.
beforeEach(() => backend.reset());

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Labels in the order of the tree, so comparing the whole list also proves that no further button
 * is there. The tablet's press area has the role of a link and wouldn't count.
 */
const names = () => screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);
const opened = () => navigationRef.getCurrentRoute();
const show = (login: 'family' | undefined, assetId: string) =>
  renderForViewer((asset) => <Jumbotron asset={asset} />, { login, assetId });

test('a show goes on with the episode watched last, once that is known', async () => {
  const episode = { assetUuid: 'tidewrack-s2e3', rootId: 'tidewrack', parentId: 'tidewrack-s2' };
  const progress = {
    ...episode,
    currentSecond: 600,
    finished: false,
    event: 'CLOSED',
    createdAt: '2027-01-01',
  };
  // The progress belongs to an episode of the second season, so resuming must skip the first
  // episode, which a new show would start with.
  const library = { watchlist: [], ratings: {}, watching: { [episode.assetUuid]: progress } };
  backend.state.libraries['profile-anna'] = library;
  const { settle } = await show('family', 'tidewrack');
  // The lookup fails unless a button has this very label, so the press also checks that the
  // progress has reached the jumbotron.
  press('Resume');
  await settle();
  // The episode is what plays, while the show that the jumbotron presents is passed as the parent.
  expect(opened()).toMatchObject({
    name: 'PLAYER',
    params: {
      asset: { id: episode.assetUuid },
      content: { type: 'MAIN' },
      parent: { id: 'tidewrack' },
      shouldReturnToRootPage: true,
    },
  });
});

test.each([
  [
    'a film',
    'the-last-ferry-north',
    'Watch',
    { asset: { id: 'the-last-ferry-north' }, content: { type: 'MAIN' } },
  ],
  ['a new show', 'tidewrack', 'Watch', { asset: { id: 'tidewrack-s1e1' }, content: { type: 'MAIN' } }],
  ['a channel', 'orbit-news', 'Watch live', { content: { type: 'LIVE' } }],
  ['a film that is to come', 'the-second-moon', 'Watch Trailer', { content: { type: 'TRAILER' } }],
])('%s is played at once', async (_, assetId, label, params) => {
  const { settle } = await show('family', assetId);
  expect(names()).toEqual(['Details', label, 'Add to watchlist']);
  press(label);
  await settle();
  // The parent is the title on the jumbotron even where something else plays: for the new show the
  // asset is tidewrack-s1e1 and the parent tidewrack.
  expect(opened()).toMatchObject({ name: 'PLAYER', params: { ...params, parent: { id: assetId } } });
});

test('what can’t be watched leads to its details', async () => {
  await show('family', 'everything-we-buried');
  // One button for the details takes the place of the usual pair, so there is nothing to play by
  // mistake.
  expect(names()).toEqual(['More details', 'Add to watchlist']);
  press('More details');
  expect(opened()).toMatchObject({ name: 'ASSET', params: { assetId: 'everything-we-buried' } });
});

test('an anonymous viewer has no watchlist', async () => {
  await show(undefined, 'meridian-nine');
  expect(names()).toEqual(['Details', 'Sign in']);
});
