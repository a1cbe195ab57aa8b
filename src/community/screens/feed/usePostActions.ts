/*
 * Builds the like, save, pin and hide actions of a store, each from a small description of its
 * flag, its request and its change in the store. A press goes through createToggles, which gets
 * the means to read the flag, change it, call the service and look up the truth there. The hook
 * adds delayed forms of like and save for the components.
 */
import debounce from 'lodash-es/debounce';
import { useEffect, useMemo } from 'react';
import { hasFailed } from '../../client/CXFeedResponse';
import { messages } from '../../client/messages';
import { communityWord, WordAction } from '../../client/words';
import * as actions from '../../store/actions';
import type { FeedStore } from '../../store/ContextProvider';
import { createStoreHook } from '../../store/createStoreHook';
import type { CXPostViewData } from '../../store/records';
import { createToggles, type Toggle } from './createToggles';
import { findCopies, findPost } from './findPost';
import type { PostActions } from './postActions';

const PAUSE_MS = 500;

/**
 * What differs between the four actions. Without isShownAtOnce the change shows only after the
 * answer.
 */
interface PostToggle extends Pick<Toggle, 'isShownAtOnce' | 'message'> {
  flag: 'isLiked' | 'isSaved' | 'isPinned' | 'isHidden';
  call(request: { postId: string }): actions.CXCallAction;
  turn(post: CXPostViewData): actions.CXAction;
}

const like: PostToggle = {
  flag: 'isLiked',
  call: actions.likePost,
  turn: ({ id }) => actions.likePostStateHandler(id),
  isShownAtOnce: true,
};
const save: PostToggle = {
  flag: 'isSaved',
  call: actions.savePost,
  turn: ({ id }) => actions.savePostStateHandler(id),
  isShownAtOnce: true,
  message: (isSaved) => (isSaved ? messages.POST_SAVED_SUCCESS : messages.POST_UNSAVED_SUCCESS),
};
const pin: PostToggle = {
  flag: 'isPinned',
  call: actions.pinPost,
  turn: ({ id }) => actions.pinPostStateHandler(id),
  message: (isPinned) => (isPinned ? messages.POST_PIN_SUCCESS : messages.POST_UNPIN_SUCCESS),
};
const hide: PostToggle = {
  flag: 'isHidden',
  call: actions.hidePost,
  // The title names the next choice, so it is taken from the state before the turn: a visible post
  // gets 'Unhide This Post'.
  turn({ id: postId, isHidden }) {
    const word = communityWord('post', WordAction.firstLetterCapitalSingular);
    return actions.hidePostStateHandler({ postId, title: `${isHidden ? 'Hide' : 'Unhide'} This ${word}` });
  },
  message: (isHidden) => (isHidden ? messages.POST_HIDDEN : messages.POST_UNHIDDEN),
};

export function createPostActions(store: FeedStore) {
  const { dispatch, getState } = store;
  const pressToggle = createToggles(store);

  function press({ flag, call, turn, ...toggle }: PostToggle, postId: string) {
    // Flag and post together form the key, so a like and a save of one post are separate toggles.
    return pressToggle(`${flag} ${postId}`, {
      ...toggle,
      // One value for each copy of the post, since the open post, the search and the feed hold
      // their own.
      states: () => findCopies(getState(), postId).map((post) => post[flag]),
      turn(isOn) {
        const post = findPost(getState(), postId);
        // A post that is in none of the lists any more has nothing to change.
        if (post) dispatch({ ...turn(post), isOn });
      },
      call: () => dispatch(call({ postId })),
      // Asks the service for the flag it holds; undefined means that this couldn't be learnt
      // either.
      async lookUp() {
        const answer = await dispatch(actions.getPost({ postId, page: 1, pageSize: 10 }));
        return hasFailed(answer) ? undefined : answer.post[flag];
      },
    });
  }

  // The handlers take just the id. The state before the press comes from the store, not from a
  // second argument.
  return {
    postLikeHandler: (postId: string) => press(like, postId),
    savePostHandler: (postId: string) => press(save, postId),
    async handlePinPost(postId: string) {
      // A hidden post gets a toast and no request.
      if (!findPost(getState(), postId)?.isHidden) return press(pin, postId);
      dispatch(actions.showToastMessage({ isToast: true, message: 'Something went wrong' }));
    },
    handleHidePost: (postId: string) => press(hide, postId),
  };
}

const useActionsOfStore = createStoreHook(createPostActions);

/** Always the same functions, so that a list's rows are drawn once. */
export function usePostActions(): PostActions {
  const postActions = useActionsOfStore();
  const { postLikeHandler, savePostHandler } = postActions;
  // Kept between renders, because a new debounce would know nothing of the running timer. Presses
  // at 0, 200 and 400 ms make one call at about 900 ms.
  const delayed = useMemo(
    () => ({
      debouncedLikeFunction: debounce(postLikeHandler, PAUSE_MS),
      debouncedSaveFunction: debounce(savePostHandler, PAUSE_MS),
    }),
    [postLikeHandler, savePostHandler],
  );
  // A delayed press that is still waiting when the component goes is dropped.
  useEffect(
    () => () => {
      delayed.debouncedLikeFunction.cancel();
      delayed.debouncedSaveFunction.cancel();
    },
    [delayed],
  );
  return { ...postActions, ...delayed };
}
