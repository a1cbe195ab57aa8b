/*
 * Tests which button, trailer and fading follow from an asset's fields, and which asset
 * useAssetWithContent picks to play. The fixtures are plain assets named after their id; fields
 * given to the helper replace its defaults, such as the type MOVIE. Where toBe compares assets,
 * the very same object has to come back, not an equal one.
 */
import { renderHook } from '@testing-library/react-native';
import { type Asset, type AssetContent, AssetType, ContentType, Watchable } from './asset';
import { useAssetWithContent } from './useAssetWithContent';
import {
  checkShouldFadeOutEpisode,
  displayWatchButton,
  getAssetTrailer,
  isLiveActive,
  shouldDisplayTrailerButtonOnJumbotron,
} from './watchButton';

const asset = (id: string, fields: Partial<Asset> = {}): Asset => ({
  id,
  type: AssetType.MOVIE,
  name: id,
  ...fields,
});
const trailer = (slug: string): AssetContent => ({ type: ContentType.TRAILER, slug, sourceUuid: slug });

// After the status come the button for a signed-in and for an anonymous viewer, then whether the
// episode is faded for each of them. An undefined status fades it for the anonymous one only.
test.each([
  [Watchable.YES, 'WATCH', 'WATCH', false, true],
  [Watchable.YES_ANONYMOUS_ACCESS, 'WATCH', 'WATCH', false, false],
  [Watchable.PLAN_UPGRADE_REQUIRED, 'UPGRADE_TO_WATCH', 'SIGN_IN_TO_WATCH', false, true],
  [Watchable.NOT_AVAILABLE, undefined, undefined, true, true],
  [Watchable.NO_CONTENT, undefined, undefined, true, true],
  [undefined, undefined, undefined, false, true],
])(
  '%s: button %s, anonymous %s; faded %s, anonymous %s',
  (watchable, button, anonymousButton, faded, anonymousFaded) => {
    const episode = asset('episode', { watchable });
    expect(displayWatchButton(episode, false)).toBe(button);
    expect(displayWatchButton(episode, true)).toBe(anonymousButton);
    expect(checkShouldFadeOutEpisode(episode, false)).toBe(faded);
    expect(checkShouldFadeOutEpisode(episode, true)).toBe(anonymousFaded);
  },
);

test("a season's trailer comes before the show's, for shows only", () => {
  const withTrailer = asset('s1', { type: AssetType.SEASON, contents: [trailer('season')] });
  const show = asset('show', {
    type: AssetType.SHOW,
    contents: [trailer('show'), trailer('second')],
    children: [withTrailer, asset('s2', { type: AssetType.SEASON })],
  });

  expect(getAssetTrailer(show, 's1')).toEqual({ asset: withTrailer, content: trailer('season') });
  // Season s2 has no trailer, so the show's comes instead, and of its two the first.
  expect(getAssetTrailer(show, 's2')).toEqual({ asset: show, content: trailer('show') });
  expect(getAssetTrailer(show)?.asset).toBe(show);
  // The season id has no effect here, since a movie isn't searched for seasons.
  expect(getAssetTrailer({ ...show, type: AssetType.MOVIE }, 's1')?.content.slug).toBe('show');
  // The season has no children, so this asks with no asset at all.
  expect(getAssetTrailer(withTrailer.children?.[0])).toBeUndefined();
});

test('the jumbotron offers a trailer only in place of missing content', () => {
  const announced = asset('film', { watchable: Watchable.NO_CONTENT });
  expect(shouldDisplayTrailerButtonOnJumbotron(announced, trailer('film'))).toBe(true);
  expect(shouldDisplayTrailerButtonOnJumbotron(announced)).toBe(false);
  expect(
    shouldDisplayTrailerButtonOnJumbotron(asset('film', { watchable: Watchable.YES }), trailer('film')),
  ).toBe(false);
});

test('only live assets are on air', () => {
  expect(isLiveActive(asset('event', { type: AssetType.LIVE_EVENT, live: true }))).toBe(true);
  expect(isLiveActive(asset('event', { type: AssetType.LIVE_EVENT }))).toBe(false);
  // The live flag alone isn't enough; the type has to be a live one as well.
  expect(isLiveActive(asset('film', { live: true }))).toBe(false);
});

test('a show goes on where the viewer stopped, or begins with its first episode', () => {
  const first = asset('first', { type: AssetType.EPISODE });
  const last = asset('last', { type: AssetType.EPISODE });
  const season = (order: number, children: Asset[] = []) =>
    asset(`season ${order}`, { type: AssetType.SEASON, order, children });
  // Neither the position nor the lowest order decides: season 0 has an episode, yet the start has
  // to come from season 1.
  const show = asset('show', {
    type: AssetType.SHOW,
    children: [season(2), season(0, [last]), season(1, [first, last])],
  });
  const play = (input: Parameters<typeof useAssetWithContent>[0]) =>
    renderHook(() => useAssetWithContent(input)).result.current.assetWithContent;

  expect(play({ asset: show, lastWatchedEpisodeDetails: last })).toBe(last);
  expect(play({ asset: show, lastWatchedEpisodeDetails: last, isFinished: true })).toBe(first);
  expect(play({ asset: show })).toBe(first);
  // Season 1 is empty here, so the start comes from season 2, although season 3 stands before it.
  const lateStart = { ...show, children: [season(3, [last]), season(2, [first]), season(1)] };
  expect(play({ asset: lateStart })).toBe(first);
  // With no episode anywhere, the show itself comes back.
  const withoutEpisodes = { ...show, children: [season(1)] };
  expect(play({ asset: withoutEpisodes })).toBe(withoutEpisodes);
  const film = asset('film');
  expect(play({ asset: film, lastWatchedEpisodeDetails: last })).toBe(film);
});
