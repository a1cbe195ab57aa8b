import { type ReactNode, useEffect, useImperativeHandle, useRef, useSyncExternalStore } from 'react';
import type { TextInput } from 'react-native';
import { createObservable } from '@/common/observed';
import { keyboard } from '@/platform/keyboard';
import { hasFailed, isGone } from '../../client/CXFeedResponse';
import { mentionToRouteConverter, routeToMentionConverter } from '../../client/mentions';
import { useFeedStore } from '../../store/ContextProvider';
import { findComment } from '../../store/comments';
import { createStoreHook } from '../../store/createStoreHook';
import type { CXCommentViewData } from '../../store/records';
import { useUserTagging } from '../../views/tagging/useUserTagging';
import { CommentInputContext } from './CommentInputContext';
import { usePostDetail } from './PostDetailContext';
import { useCommentActions } from './useCommentActions';

interface Draft {
  text: string;
  editedCommentId: string;
  replyOnComment?: CXCommentViewData;
}

const noDraft: Draft = { text: '', editedCommentId: '' };
/** The menu takes the focus back to its button as it closes. */
const MENU_CLOSES_MS = 100;

const createDraft = () => createObservable(noDraft);
/** By post: the service can refuse a text after its screen has been left. */
const useDrafts = createStoreHook(() => new Map<string, ReturnType<typeof createDraft>>());

/** What was only begun goes with its screen. */
function useHeldDraft(postId: string) {
  const drafts = useDrafts();
  const held = drafts.get(postId) ?? createDraft();
  drafts.set(postId, held);
  useEffect(() => () => held.set(noDraft), [held]);
  return held;
}

/** The comment, reply or edit that the viewer is writing. */
export function CommentInputContextProvider({ children }: { children: ReactNode }) {
  const { getState } = useFeedStore();
  const { route, commentInput, showReplies, onRefresh } = usePostDetail();
  const actions = useCommentActions();
  const held = useHeldDraft(route.params[0]);
  const draft = useSyncExternalStore(held.subscribe, held.current);
  const { text: commentToAdd, editedCommentId, replyOnComment } = draft;
  const myRef = useRef<TextInput>(null);
  const focus = () => myRef.current?.focus();

  // Without a text there is nothing left of an edit.
  const setCommentToAdd = (text: string) =>
    held.set({ ...held.current(), text, editedCommentId: text && held.current().editedCommentId });
  const cancelReply = () => held.set({ ...held.current(), replyOnComment: undefined });
  const tagging = useUserTagging(commentToAdd, setCommentToAdd);

  /** Empties the field at once. What isn't taken comes back, unless something new has been typed. */
  async function send(take: (text: string) => Promise<unknown>) {
    held.set(noDraft);
    keyboard.dismiss();
    const outcome = await take(mentionToRouteConverter(commentToAdd).trim());
    if (!hasFailed(outcome)) return;
    // What it was written to was deleted meanwhile: it would be refused for ever, but its text stays.
    const rest = isGone(outcome) ? { ...noDraft, text: commentToAdd } : draft;
    if (!held.current().text) held.set(rest);
    if (isGone(outcome)) onRefresh();
  }

  useImperativeHandle(commentInput, () => ({
    writeComment() {
      if (editedCommentId) held.set(noDraft);
      focus();
    },
    writeReply(comment) {
      held.set({ ...(editedCommentId ? noDraft : draft), replyOnComment: comment });
      focus();
    },
    cancelReply,
    handleEditComment(commentId) {
      const { replies = [] } = getState().postDetail.postDetail ?? {};
      const { text = '' } = findComment(replies, { id: commentId })?.comment ?? {};
      held.set({ text: routeToMentionConverter(text), editedCommentId: commentId });
      setTimeout(focus, MENU_CLOSES_MS);
    },
  }));

  const value = {
    commentToAdd,
    setCommentToAdd,
    editedCommentId,
    replyOnComment,
    cancelReply,
    tagging,
    myRef,
    addNewComment: (postId: string) => send((text) => actions.addNewComment(postId, text)),
    async addNewReply(postId: string, commentId: string) {
      showReplies(commentId, true);
      await send((text) => actions.addNewReply(postId, commentId, text));
    },
    commentEdit: () => send((text) => actions.commentEdit(route.params[0], editedCommentId, text)),
  };
  return <CommentInputContext value={value}>{children}</CommentInputContext>;
}
