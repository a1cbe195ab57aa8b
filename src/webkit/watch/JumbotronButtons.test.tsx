/*
 * Checks which buttons stand in the jumbotron, and in what order, for combinations of access,
 * progress, trailer and player. Each case passes a few props, draws the component and compares the
 * texts of all its buttons, so an unexpected extra button fails as well.
 */
import { type Asset, AssetType, ContentType, Watchable } from '@/common/asset';
import { render } from '../testing/render';
import { JumbotronButtons } from './JumbotronButtons';

const { YES, PLAN_UPGRADE_REQUIRED, NOT_AVAILABLE, YES_ANONYMOUS_ACCESS } = Watchable;
const title = (watchable: Watchable, type: AssetType = AssetType.MOVIE): Asset => ({
  id: 'title',
  type,
  name: 'Title',
  watchable,
});
const trailerContent = { type: ContentType.TRAILER, slug: 'trailer', sourceUuid: '' };
const anonymous = { isAnonymous: true };
const mute = { playerId: 'player1', playerMuteButtonRenderer: () => <button type="button">Mute</button> };
/**
 * Partial, so that a case names only what matters to it.
 */
type Inputs = Partial<Parameters<typeof JumbotronButtons>[0]>;

// Progress changes the text only where watching is allowed: the plan upgrade keeps its own text
// despite `isContinueWatching`. The mute button needs both a trailer and a player id, as the last
// three cases show.
test.each<[Inputs, string[]]>([
  [{ asset: title(YES) }, ['Watch']],
  [{ asset: title(YES), isContinueWatching: true }, ['Continue watching']],
  [{ asset: title(YES), isContinueWatching: true, isFinished: true }, ['Watch from beginning']],
  [{ asset: title(YES, AssetType.LIVE_CHANNEL) }, ['Watch live']],
  [{ asset: title(YES_ANONYMOUS_ACCESS), user: anonymous }, ['Watch']],
  [{ asset: title(PLAN_UPGRADE_REQUIRED), user: anonymous }, ['Sign in to watch']],
  [{ asset: title(PLAN_UPGRADE_REQUIRED), isContinueWatching: true }, ['Upgrade to watch']],
  [{ asset: title(NOT_AVAILABLE), trailerContent }, ['Watch Trailer']],
  [{ trailerContent, ...mute }, ['Watch Trailer', 'Mute']],
  [{ trailerContent, ...mute, playerId: undefined }, ['Watch Trailer']],
  [{ asset: title(NOT_AVAILABLE), ...mute }, []],
])('%j gives the buttons %j', (inputs, buttons) => {
  // The inputs are spread last, over handlers that do nothing.
  const { container } = render(
    <JumbotronButtons onWatchClick={() => {}} onTrailerClick={() => {}} {...inputs} />,
  );
  expect(Array.from(container.querySelectorAll('button'), ({ textContent }) => textContent)).toEqual(buttons);
});
