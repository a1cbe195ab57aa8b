import { hasFailed, mayHaveArrived } from '../../client/CXFeedResponse';
import {
  MOST_POLL_OPTIONS,
  POLL_ENDED_WARNING,
  POLL_SUBMITTED_SUCCESSFULLY,
  POLLS_OPTIONS_LIMIT_WARNING,
  POLLS_OPTIONS_WARNING,
  SOMETHING_WENT_WRONG,
} from '../../client/constants';
import { type PollOption, PollType } from '../../client/served';
import * as actions from '../../store/actions';
import type { FeedStore } from '../../store/ContextProvider';
import { createStoreHook } from '../../store/createStoreHook';
import type { CXPostViewData } from '../../store/records';
import type { PollHandlers } from '../../views/poll/handlers';
import { describeExcess, refusePick } from '../../views/poll/pollRules';

interface Sent {
  pollId: string;
  call: actions.CXCallAction;
  /** Tells it by the poll's options, where the answer is lost. */
  isIn(options: PollOption[]): boolean;
  post: CXPostViewData;
  onTaken?(): void;
  reloadPost(): Promise<void>;
}

const pollOf = ({ attachments: [first] }: CXPostViewData) => first?.attachmentMeta;

function createPollHandlers({ client, dispatch }: FeedStore): PollHandlers {
  const running = new Set<string>();

  /** A poll without a rule has none to tell. */
  function say(message: string) {
    if (message) dispatch(actions.showToastMessage({ isToast: true, message }));
  }

  /** One call for a poll at a time; gives whether the service has taken it. */
  async function send({ pollId, call, isIn, post, onTaken, reloadPost }: Sent) {
    if (running.has(pollId)) return false;
    running.add(pollId);
    const outcome = await dispatch(call);
    // Perhaps only the answer was lost; browsers then send a call again, which is refused.
    const isTaken = !hasFailed(outcome) || (!!outcome && (await lookUp(post.id, pollId, isIn)));
    if (isTaken) onTaken?.();
    // Offline the store has said so.
    else if (outcome) say(SOMETHING_WENT_WRONG);
    // Until the post is there again, the screen knows neither of the vote nor of what made the service refuse it.
    if (isTaken || (outcome && !mayHaveArrived(outcome))) await reloadPost();
    running.delete(pollId);
    return isTaken;
  }

  async function lookUp(postId: string, pollId: string, isIn: Sent['isIn']) {
    const answer = await client.getPost({ postId, page: 1, pageSize: 1 });
    const poll = hasFailed(answer) ? undefined : answer.data.widgets?.[pollId];
    return !!poll && isIn(poll.cxMeta.options);
  }

  async function vote(post: CXPostViewData, picks: number[], reloadPost: () => Promise<void>) {
    const poll = pollOf(post);
    if (!poll) return false;
    const votes = picks.flatMap((index) => poll.options?.[index]?.id ?? []);
    const isTaken = await send({
      pollId: poll.id,
      call: actions.submitPollVote({ pollId: poll.id, votes }),
      isIn: (options) => options.every(({ id, isSelected }) => isSelected === votes.includes(id)),
      post,
      reloadPost,
    });
    if (isTaken) say(POLL_SUBMITTED_SUCCESSFULLY);
    return isTaken;
  }

  return {
    async setSelectedPollOptions({ pollIndex, poll: post, selectedPolls, options, ...view }) {
      const poll = pollOf(post);
      if (!poll) return;
      if (poll.expiryTime && Date.now() > poll.expiryTime) return say(POLL_ENDED_WARNING);
      if (selectedPolls.includes(pollIndex)) {
        return view.setSelectedPolls(selectedPolls.filter((index) => index !== pollIndex));
      }
      const hasVoted = options.some(({ isSelected }) => isSelected);
      if (hasVoted && (poll.pollType === PollType.INSTANT || view.shouldShowVotes)) return;
      if (!view.isMultiChoicePoll(poll.multipleSelectNumber, poll.multipleSelectState)) {
        await vote(post, [pollIndex], view.reloadPost);
        return;
      }
      const refusal = refusePick(poll, selectedPolls.length);
      if (refusal) return say(refusal);
      view.setSelectedPolls([...selectedPolls, pollIndex]);
      say(describeExcess(poll, selectedPolls.length + 1));
    },

    async submitPoll({ shouldShowSubmitPollButton, selectedPolls, poll, ...view }) {
      if (!shouldShowSubmitPollButton) return say(view.stringManipulation(true));
      if (!(await vote(poll, selectedPolls, view.reloadPost))) return;
      view.setShouldShowVotes(true);
      view.setSelectedPolls([]);
    },

    async addPollOption({ addOptionInputField: text, options, poll: post, ...view }) {
      const poll = pollOf(post);
      if (!poll || !text.trim()) return;
      const close = () => {
        view.setIsAddPollOptionModalVisible(false);
        view.setAddOptionInputField('');
      };
      const isTooMany = options.length >= MOST_POLL_OPTIONS;
      if (isTooMany || options.some((option) => option.text === text)) {
        close();
        say(isTooMany ? POLLS_OPTIONS_LIMIT_WARNING : POLLS_OPTIONS_WARNING);
        return;
      }
      // Refused, the text stays for another try.
      await send({
        pollId: poll.id,
        call: actions.addPollOption({ pollId: poll.id, text }),
        isIn: (served) => served.some((option) => option.text === text),
        post,
        onTaken: close,
        reloadPost: view.reloadPost,
      });
    },
  };
}

/** Voting and adding options, the same on every screen. Cards are drawn again for other handlers, so these stay. */
export const usePollHandlers = createStoreHook(createPollHandlers);
