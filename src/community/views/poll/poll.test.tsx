/*
 * Tests polls on two levels: tables for the pure functions of `pollRules`, then rendered polls
 * that are pressed like a member would. `show` renders a single poll built by `postOf`, while
 * `renderCommunity` is used where the backend's own posts are needed. Time moves only through
 * `pass`, on fake timers, and the results are read from the screen and from the requests the
 * backend has recorded. Failures are set after `beforeEach` has reset the backend and before the
 * press that meets them.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { renderUi } from '@/ui/renderUi';
import { PollMultiSelectState, PollType } from '../../client/served';
import { backend, renderCommunity } from '../../renderCommunity';
import { CXOverlayProvider } from '../../screens/host/CXOverlayProvider';
import type { CXAttachmentMetaViewData, CXPollOption, CXPostViewData } from '../../store/records';
import { PollCustomisableMethodsContextProvider } from '../hostContexts';
import { CXPostPollView } from './CXPostPollView';
import { canSubmit, describeExcess, describeRule, getTimeLeftInPoll, refusePick } from './pollRules';

const { EXACTLY, AT_MAX, AT_LEAST } = PollMultiSelectState;
const VOTE = 'PUT /community/poll/:id/vote';
const MINUTE = 60_000;

// Each row has the rule, its number, whether 1, 2 and 3 picks may be sent, and what is told at
// three picks. For AT_MAX with 2, the counts 1 and 2 pass and 3 does not, hence true, true, false.
test.each([
  [EXACTLY, 3, [false, false, true], 'Select exactly 3 options'],
  [AT_MAX, 2, [true, true, false], 'Select at most 2 options'],
  [AT_LEAST, 2, [false, true, true], ''],
  [undefined, undefined, [true, true, true], ''],
  [undefined, 2, [true, true, true], /^You can select max 2 options/],
  [EXACTLY, undefined, [true, true, true], ''],
])('the rule %s with %s', (multipleSelectState, multipleSelectNumber, withPicks, told) => {
  const poll = { multipleSelectState, multipleSelectNumber };
  expect([1, 2, 3].map((picked) => canSubmit(poll, picked))).toEqual(withPicks);
  expect(canSubmit(poll, 0)).toBe(false);
  // `refusePick` speaks only where a rule exists, and `describeExcess` only where none does, so at
  // most one of them gives a text.
  expect([refusePick(poll, 3) || describeExcess(poll, 3)]).toEqual([
    told instanceof RegExp ? expect.stringMatching(told) : told,
  ]);
  // Guards the rows that lack a number, which would otherwise read "Select exactly undefined
  // options".
  expect(describeRule(poll)).not.toContain('undefined');
});

// Each unit is rounded down: half a minute is 0 minutes and so "Just Now", 23.5 hours give 23h,
// and 49 hours give 2d.
test.each([
  [-1, 'Poll Ended'],
  [MINUTE / 2, 'Just Now'],
  [59 * MINUTE, '59m left'],
  [23.5 * 60 * MINUTE, '23h left'],
  [49 * 60 * MINUTE, '2d left'],
])('%s ms before its end a poll says %s', (left, text) => {
  // With the clock held at 0, the time left and the expiry time are the same number.
  jest.spyOn(Date, 'now').mockReturnValue(0);
  expect(getTimeLeftInPoll(left || null)).toBe(text);
  jest.restoreAllMocks();
});

/**
 * The id equals the text, so the bodies of the votes can be compared with the words on the screen.
 * The uuid matches the user in `postOf`, which is where "Added by Anna" gets its name.
 */
const option = (text: string, more: Partial<CXPollOption> = {}): CXPollOption => ({
  id: text,
  text,
  uuid: 'profile-anna',
  isSelected: false,
  percentage: 0,
  voteCount: 0,
  ...more,
});

type Poll = Partial<CXAttachmentMetaViewData> & { disabled?: boolean };

/**
 * By default a running poll with one choice that ends in ten minutes, which is why `pass(600)` in
 * the tests below takes it past its end. The given fields are spread last and replace the
 * defaults.
 */
function postOf(poll: Poll): CXPostViewData {
  const attachmentMeta = {
    id: 'poll',
    title: 'Tonight?',
    options: [option('Ship'), option('Train'), option('City')],
    expiryTime: Date.now() + 10 * MINUTE,
    multipleSelectNumber: 1,
    multipleSelectState: EXACTLY,
    pollType: PollType.INSTANT,
    toShowResults: false,
    ...poll,
  };
  return {
    id: 'post',
    attachments: [{ attachmentType: 6, attachmentMeta }],
    users: { 'profile-anna': { name: 'Anna' } },
  } as unknown as CXPostViewData;
}

function Shown({ post }: { post: CXPostViewData }) {
  const [poll] = post.attachments;
  if (!poll) return null;
  return (
    <PollCustomisableMethodsContextProvider>
      <CXPostPollView item={poll.attachmentMeta} post={post} />
    </PollCustomisableMethodsContextProvider>
  );
}

async function show(poll: Poll) {
  renderUi(
    <CXOverlayProvider apiKey="development" userName="Anna" userUniqueId="profile-anna">
      <Shown post={postOf(poll)} />
    </CXOverlayProvider>,
  );
  // Two steps, so that effects and timers started by what the first one renders can run in the
  // second.
  await pass(1);
  await pass(1);
}
/**
 * The async form lets promises settle between timers, and `act` applies the state changes they
 * cause.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const press = (name: string) => fireEvent.press(screen.getByText(name));
/**
 * The bodies in the order they were sent. The filter looks at the path and not at the method, so a
 * request for a list of voters would be counted too.
 */
const votes = () =>
  backend.received.requests.filter(({ path }) => path.endsWith('/vote')).map(({ body }) => body);

// The fake timers also replace `Date`, so expiry times and `pass` share one clock.
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  backend.reset();
});
afterEach(() => jest.useRealTimers());

test('with one choice a press is the vote, once', async () => {
  backend.fail(VOTE, { status: 200, body: { data: {} } });
  // The reload takes 500 ms. After 0.2 s the vote has been answered but the post still lacks it,
  // and the press on "City" falls into that gap.
  backend.fail('GET /community/feed/post/*', { delay: 500 });
  await show({});
  press('Train');
  press('Train');
  press('Ship');
  await pass(0.2);
  // The vote is in, but not yet in the post.
  press('City');
  await pass(1);
  // Of four presses only the first may be sent: two came while the vote was under way, one while
  // the post was being reloaded.
  expect(votes()).toEqual([{ poll_id: 'poll', votes: ['Train'] }]);
});

test('a vote counts when only its answer is lost', async () => {
  await renderCommunity();
  backend.fail(VOTE, { lostAnswer: true });
  press('Deep Field');
  await pass(1);
  // Exactly one request: the lost answer must not lead to a second vote.
  expect(votes()).toHaveLength(1);
  expect(screen.getByText(/^Your vote is submitted/)).toBeTruthy();
  expect(screen.getByRole('radio', { name: 'Deep Field', checked: true })).toBeTruthy();
});

test('with several choices the rule is told until it is met; a refused vote stays open', async () => {
  backend.fail(VOTE, { status: 403 });
  await show({ multipleSelectNumber: 2 });
  // The default rule EXACTLY stays, now with 2, so one pick is too few and the submit press sends
  // nothing.
  press('Ship');
  press('Submit Vote');
  expect(votes()).toEqual([]);
  press('City');
  // A third pick is refused, since 2 picks already reach the number; the vote below therefore has
  // only "Ship" and "City".
  press('Train');
  press('Submit Vote');
  await pass(1);
  expect(votes()).toEqual([{ poll_id: 'poll', votes: ['Ship', 'City'] }]);
  expect(screen.getByText('Something Went Wrong')).toBeTruthy();
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(2);
});

test('a vote can be changed until the poll ends, which shows it again', async () => {
  const options = [option('Ship', { isSelected: true, voteCount: 4, percentage: 40 }), option('Train')];
  await show({ options, pollType: PollType.DEFERRED, toShowResults: true });
  expect(screen.getByText('4 votes')).toBeTruthy();
  press('• Edit Vote');
  expect(screen.queryByText('4 votes')).toBeNull();
  // The end overrides the editing that was begun, so the served votes come back without anything
  // being sent.
  await pass(600);
  expect(screen.getByText('4 votes')).toBeTruthy();
  expect(screen.queryByText('• Edit Vote')).toBeNull();
});

test('while its post is edited, a poll shows no votes', async () => {
  const options = [option('Ship', { isSelected: true, voteCount: 4, percentage: 100 }), option('Train')];
  await show({ options, toShowResults: true, disabled: true });
  expect(screen.getByRole('radio', { name: 'Ship' })).not.toBeChecked();
  expect(screen.queryByText('4 votes')).toBeNull();
});

// The options all have the same author, so the name appears three times or not at all. The end of
// the poll removes the add button but not the names, because `showsAuthors` ignores it while
// `canAddOption` does not.
test.each([
  ['until the viewer has voted', false, 3],
  ['no more after the vote', true, 0],
])('who added an option is told %s, whether the poll goes on or not', async (_, isSelected, times) => {
  const options = [option('Ship', { isSelected }), option('Train'), option('City')];
  await show({ options, allowAddOption: true });
  expect(screen.queryAllByText('Added by Anna')).toHaveLength(times);
  await pass(600);
  expect(screen.queryAllByText('Added by Anna')).toHaveLength(times);
  expect(screen.queryByText('+ Add an option')).toBeNull();
});

test('a poll that ends while it is held has its results then; each list of voters comes once', async () => {
  const { community } = backend.state;
  const poll = Object.values(community.polls).find(({ title }) => title === 'Best score of the year?');
  // Only the post with this poll stays, so the texts below can match no other.
  community.posts = community.posts.filter(({ attachments }) =>
    attachments.some(({ attachment_meta }) => attachment_meta.entity_id === poll?.id),
  );
  Object.assign(poll ?? {}, { expiresAt: Date.now() + MINUTE });
  await renderCommunity();
  // One second past the end. The poll was loaded while it ran, so its results must come from the
  // reload that `usePoll` makes at that moment.
  await pass(61);
  press('17 members voted • Poll Ended');
  await pass(1);
  const tabs = screen.getAllByRole('tab');
  expect(tabs.map((tab) => within(tab).getByText(/^\d+$/).props.children)).toEqual(['8', '5', '4']);
  // The counts 8, 5 and 4 add up to the 17 voters. Going back and forth between two tabs makes
  // four presses but only two requests in all, as a list that was loaded is kept.
  for (const index of [1, 0, 1, 0]) {
    fireEvent.press(tabs[index] as never);
    await pass(1);
  }
  const asked = backend.received.requests.filter(({ path }) => path.endsWith('/vote'));
  expect(asked).toHaveLength(2);
});

test('an option that is refused is told on its own card, where the text stays', async () => {
  backend.fail('PUT /community/poll/:id', { status: 403 });
  await show({ allowAddOption: true });
  press('+ Add an option');
  fireEvent.changeText(screen.getByTestId('Poll__OptionInput'), 'Plane');
  press('SUBMIT');
  await pass(1);
  // The search is limited to the card, so the same message shown elsewhere would not pass.
  const card = within(screen.getByLabelText('Add new poll option'));
  expect(card.getByText('Something Went Wrong')).toBeTruthy();
  expect(card.getByDisplayValue('Plane')).toBeTruthy();
});
