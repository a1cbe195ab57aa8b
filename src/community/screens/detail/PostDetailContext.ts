import type { ReactElement, RefObject } from 'react';
import type { CXCommentViewData, CXPostViewData } from '../../store/records';
import { createFeedContext } from '../../views/createFeedContext';
import type { PostActions, PostMenu } from '../feed/postActions';
import type { FeedScreenProps } from '../routes';
import type { CommentMenu } from './useCommentMenu';

/** What rows and cards ask of the text field, whose text they don't read. */
export interface CommentInputHandle {
  writeComment(): void;
  writeReply(comment: CXCommentViewData): void;
  cancelReply(): void;
  handleEditComment(commentId: string): void;
}

export interface PostDetailValues extends FeedScreenProps<'PostDetail'>, PostActions, PostMenu, CommentMenu {
  /** Absent until it is loaded. */
  postDetail?: CXPostViewData;
  /** The service says that there is no such post; anything else that went wrong can be tried again. */
  isPostGone: boolean;
  /** The post is on its way for the first time. */
  showLoader: boolean;
  getPostData(): Promise<void>;
  handlePostLoadMore(): void;
  /** Lets a page that failed be asked for again. */
  onScroll(): void;
  renderLoader(): ReactElement | null;
  refreshing: boolean;
  onRefresh(): Promise<void>;
  /** Comments whose replies are open, by their ids. */
  openReplies: readonly string[];
  showReplies(commentId: string, isOpen: boolean): void;
  /** Loads the next ones; the store gathers them. Resolves to whether they have come. */
  getCommentsReplies(postId: string, commentId: string): Promise<boolean>;
  commentLikeHandler(postId: string, commentId: string): Promise<unknown>;
  commentInput: RefObject<CommentInputHandle | null>;
  handleScreenBackPress(): void;
}

export const [PostDetailContext, usePostDetail] = createFeedContext<PostDetailValues>(
  'usePostDetailContext must be used within an PostDetailContextProvider',
);
