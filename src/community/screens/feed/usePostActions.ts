import debounce from 'lodash-es/debounce';
import { useEffect, useMemo } from 'react';
import { hasFailed, mayHaveArrived, type NotDone } from '../../client/CXFeedResponse';
import { SOMETHING_WENT_WRONG } from '../../client/constants';
import { messages } from '../../client/messages';
import { communityWord, WordAction } from '../../client/words';
import * as actions from '../../store/actions';
import { type FeedStore, useFeedStore } from '../../store/ContextProvider';
import type { CXPostViewData } from '../../store/records';
import { findPost } from './findPost';
import type { PostActions } from './postActions';

const PAUSE_MS = 500;

/** What a press turns on or off. The service only knows "the other way round". */
interface Toggle {
  flag: 'isLiked' | 'isSaved' | 'isPinned' | 'isHidden';
  call(request: { postId: string }): actions.CXCallAction;
  /** The store's side of it. */
  turn(post: CXPostViewData): actions.CXAction;
  /** Shown before the service has answered; a further press then takes it back. */
  isShownAtOnce?: boolean;
  message?(isOn: boolean): string;
}

const like: Toggle = {
  flag: 'isLiked',
  call: actions.likePost,
  turn: ({ id }) => actions.likePostStateHandler(id),
  isShownAtOnce: true,
};
const save: Toggle = {
  flag: 'isSaved',
  call: actions.savePost,
  turn: ({ id }) => actions.savePostStateHandler(id),
  isShownAtOnce: true,
  message: (isSaved) => (isSaved ? messages.POST_SAVED_SUCCESS : messages.POST_UNSAVED_SUCCESS),
};
const pin: Toggle = {
  flag: 'isPinned',
  call: actions.pinPost,
  turn: ({ id }) => actions.pinPostStateHandler(id),
  message: (isPinned) => (isPinned ? messages.POST_PIN_SUCCESS : messages.POST_UNPIN_SUCCESS),
};
const hide: Toggle = {
  flag: 'isHidden',
  call: actions.hidePost,
  turn({ id: postId, isHidden }) {
    const word = communityWord('post', WordAction.firstLetterCapitalSingular);
    return actions.hidePostStateHandler({ postId, title: `${isHidden ? 'Hide' : 'Unhide'} This ${word}` });
  },
  message: (isHidden) => (isHidden ? messages.POST_HIDDEN : messages.POST_UNHIDDEN),
};

interface Run {
  /** What the viewer pressed last. */
  isWanted: boolean;
  outcome: Promise<unknown>;
}

export function createPostActions({ dispatch, getState }: FeedStore) {
  const runs = new Map<string, Run>();
  const say = (message: string) => dispatch(actions.showToastMessage({ isToast: true, message }));

  function show({ flag, turn }: Toggle, postId: string, isOn: boolean) {
    const post = findPost(getState(), postId);
    if (post && post[flag] !== isOn) dispatch(turn(post));
  }

  /** What holds at the service after a call that failed; its answer alone may be lost. */
  async function lookUp({ flag }: Toggle, postId: string, outcome: NotDone) {
    if (!mayHaveArrived(outcome)) return undefined;
    const answer = await dispatch(actions.getPost({ postId, page: 1, pageSize: 10 }));
    return hasFailed(answer) ? undefined : answer.post[flag];
  }

  /** One call at a time, until the service has what the viewer wants. */
  async function settle(toggle: Toggle, postId: string, run: Run) {
    let isOn = !run.isWanted;
    let isDone = true;
    let outcome: unknown;
    while (isDone && isOn !== run.isWanted) {
      const before = isOn;
      outcome = await dispatch(toggle.call({ postId }));
      isOn = hasFailed(outcome) ? ((await lookUp(toggle, postId, outcome)) ?? before) : !before;
      isDone = isOn !== before;
    }
    show(toggle, postId, isOn);
    const message = isDone ? toggle.message?.(isOn) : SOMETHING_WENT_WRONG;
    // Offline the store has said so.
    if (message && outcome) say(message);
    return outcome;
  }

  function press(toggle: Toggle, postId: string) {
    const key = `${toggle.flag} ${postId}`;
    const running = runs.get(key);
    if (running) {
      if (!toggle.isShownAtOnce) return running.outcome;
      running.isWanted = !running.isWanted;
      show(toggle, postId, running.isWanted);
      return running.outcome;
    }
    const post = findPost(getState(), postId);
    if (!post) return Promise.resolve();
    const run: Run = { isWanted: !post[toggle.flag], outcome: Promise.resolve() };
    runs.set(key, run);
    if (toggle.isShownAtOnce) show(toggle, postId, run.isWanted);
    run.outcome = settle(toggle, postId, run).finally(() => runs.delete(key));
    return run.outcome;
  }

  const postLikeHandler = (postId: string) => press(like, postId);
  const savePostHandler = (postId: string) => press(save, postId);
  return {
    postLikeHandler,
    savePostHandler,
    async handlePinPost(postId: string) {
      if (!findPost(getState(), postId)?.isHidden) return press(pin, postId);
      say('Something went wrong');
    },
    handleHidePost: (postId: string) => press(hide, postId),
    debouncedLikeFunction: debounce(postLikeHandler, PAUSE_MS),
    debouncedSaveFunction: debounce(savePostHandler, PAUSE_MS),
  } satisfies PostActions;
}

/** Always the same functions, so that a list's rows are drawn once. */
export function usePostActions(): PostActions {
  const store = useFeedStore();
  const postActions = useMemo(() => createPostActions(store), [store]);
  useEffect(
    () => () => {
      postActions.debouncedLikeFunction.cancel();
      postActions.debouncedSaveFunction.cancel();
    },
    [postActions],
  );
  return postActions;
}
