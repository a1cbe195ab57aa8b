import { type ReactNode, useImperativeHandle, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { keyboard } from '@/platform/keyboard';
import { hasFailed, isGone } from '../../client/CXFeedResponse';
import { mentionToRouteConverter, routeToMentionConverter } from '../../client/mentions';
import { useFeedStore } from '../../store/ContextProvider';
import { findComment } from '../../store/comments';
import type { CXCommentViewData } from '../../store/records';
import { useUserTagging } from '../../views/tagging/useUserTagging';
import { CommentInputContext } from './CommentInputContext';
import { usePostDetailContext } from './PostDetailContext';
import { useCommentActions } from './useCommentActions';

interface Draft {
  text: string;
  editedCommentId: string;
  replyOnComment?: CXCommentViewData;
}

const noDraft: Draft = { text: '', editedCommentId: '' };
/** The menu takes the focus back to its button as it closes. */
const MENU_CLOSES_MS = 100;

/** The comment, reply or edit that the viewer is writing. */
export function CommentInputContextProvider({ children }: { children: ReactNode }) {
  const { getState } = useFeedStore();
  const { route, commentInput, showReplies, onRefresh } = usePostDetailContext();
  const actions = useCommentActions();
  const [draft, setDraft] = useState(noDraft);
  const { text: commentToAdd, editedCommentId, replyOnComment } = draft;
  const myRef = useRef<TextInput>(null);
  const focus = () => myRef.current?.focus();

  // Without a text there is nothing left of an edit.
  const setCommentToAdd = (text: string) =>
    setDraft((held) => ({ ...held, text, editedCommentId: text && held.editedCommentId }));
  const cancelReply = () => setDraft((held) => ({ ...held, replyOnComment: undefined }));
  const tagging = useUserTagging(commentToAdd, setCommentToAdd);

  /** Empties the field at once. What isn't taken comes back, unless something new has been typed. */
  async function send(take: (text: string) => Promise<unknown>) {
    setDraft(noDraft);
    keyboard.dismiss();
    const outcome = await take(mentionToRouteConverter(commentToAdd).trim());
    if (!hasFailed(outcome)) return;
    // What it was written to was deleted meanwhile: it would be refused for ever, but its text stays.
    const rest = isGone(outcome) ? { ...noDraft, text: commentToAdd } : draft;
    setDraft((held) => (held.text ? held : rest));
    if (isGone(outcome)) onRefresh();
  }

  useImperativeHandle(commentInput, () => ({
    writeComment() {
      if (editedCommentId) setDraft(noDraft);
      focus();
    },
    writeReply(comment) {
      setDraft({ ...(editedCommentId ? noDraft : draft), replyOnComment: comment });
      focus();
    },
    cancelReply,
    handleEditComment(commentId) {
      const { replies = [] } = getState().postDetail.postDetail ?? {};
      const { text = '' } = findComment(replies, { id: commentId })?.comment ?? {};
      setDraft({ text: routeToMentionConverter(text), editedCommentId: commentId });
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
    async addNewReply(postId: string) {
      if (!replyOnComment) return;
      showReplies(replyOnComment.id, true);
      await send((text) => actions.addNewReply(postId, replyOnComment, text));
    },
    commentEdit: () => send((text) => actions.commentEdit(route.params[0], editedCommentId, text)),
  };
  return <CommentInputContext value={value}>{children}</CommentInputContext>;
}
