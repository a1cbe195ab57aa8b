import type { RefObject } from 'react';
import type { TextInput } from 'react-native';
import type { CXCommentViewData } from '../../store/records';
import { createFeedContext } from '../../views/createFeedContext';
import type { UserTagging } from '../../views/tagging/useUserTagging';

/** What is being typed. Rows and cards keep away from it: it changes with each key. */
export interface CommentInputContextValues {
  /** With mentions in their markup. */
  commentToAdd: string;
  setCommentToAdd(text: string): void;
  /** Sending changes this comment. */
  editedCommentId: string;
  /** Sending answers this comment. */
  replyOnComment?: CXCommentViewData;
  cancelReply(): void;
  addNewComment(postId: string): Promise<void>;
  addNewReply(postId: string, commentId: string): Promise<void>;
  commentEdit(): Promise<void>;
  tagging: UserTagging;
  myRef: RefObject<TextInput | null>;
}

export const [CommentInputContext, useCommentInputContext] = createFeedContext<CommentInputContextValues>(
  'useCommentInputContext must be used within an CommentInputContextProvider',
);
