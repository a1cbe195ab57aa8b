import type { ReactNode, RefObject } from 'react';
import type { GestureResponderEvent, TextInput } from 'react-native';
import type { NotDone } from '../../client/CXFeedResponse';
import type { COMMENT_TYPE, POST_TYPE } from '../../client/constants';
import type { CommentAnswer, CXMember, PostAnswer, ServedUser } from '../../client/served';
import type { CXCommentViewData, CXPostViewData } from '../../store/records';
import { createFeedContext } from '../../views/createFeedContext';
import type { PostActions, PostMenu } from '../feed/postActions';
import type { FeedScreenProps } from '../routes';
import type { WithSetters } from '../withSetters';

interface PostDetailState {
  /** No answer for the post yet. */
  showLoader: boolean;
  commentPageNumber: number;
  isPostLoading: boolean;
  refreshing: boolean;
  localRefresh: boolean;
  /** The input's text, mentions in their markup. */
  commentToAdd: string;
  commentFocus: boolean;
  /** Sending changes this comment: its id, from "Edit" on. */
  editedCommentId: string;
  keyboardFocusOnReply: boolean;
  routeParams: boolean;
  navigatedFromComments: boolean;
  /** While `textInputFocus` holds, the input answers this comment. */
  replyOnComment: { textInputFocus: boolean; commentId: string; userId: string };
  replyToUsername: string;
  /** Whose replies are to open. */
  showRepliesOfCommentId: string;
  keyboardIsVisible: boolean;
  overlayMenuType: typeof POST_TYPE | typeof COMMENT_TYPE | '';
  selectedMenuItemCommentId: string;
  /** For which the menu was opened last. */
  commentOnFocus?: CXCommentViewData;
  taggedUserName: string;
  page: number;
  /** Members offered for a mention. */
  allTags: ServedUser[];
  isUserTagging: boolean;
  userTaggingListHeight: number;
  isLoading: boolean;
}

export interface PostDetailContextValues
  extends WithSetters<PostDetailState>,
    FeedScreenProps<'PostDetail'>,
    PostActions,
    PostMenu {
  /** Absent until it is loaded, and when the service has no such post. */
  postDetail?: CXPostViewData;
  /** The service says that the post is gone; anything else that went wrong can be tried again. */
  isPostGone: boolean;
  loggedInUser?: CXMember;
  myRef: RefObject<TextInput | null>;
  getPostData(page: number): Promise<PostAnswer | NotDone>;
  handlePostLoadMore(): void;
  renderLoader(): ReactNode;
  onRefresh(): Promise<void>;
  /** The store gathers the replies by id; rows read them there. */
  getCommentsReplies(postId: string, commentId: string, page: number): Promise<CommentAnswer | NotDone>;
  addNewComment(postId: string): Promise<unknown>;
  addNewReply(postId: string, commentId: string): Promise<unknown>;
  handleEditComment(commentId: string): void;
  commentEdit(): Promise<unknown>;
  commentLikeHandler(postId: string, commentId: string): Promise<unknown>;
  onCommentOverflowMenuClick(event: GestureResponderEvent, comment: CXCommentViewData): void;
  onMenuItemSelect(postId: string, itemId: number, isPinned?: boolean): void;
  handleReportComment(): void;
  handleDeleteComment(visible: boolean): void;
  handleInputChange(text: string): void;
  loadData(page: number): Promise<void>;
  handleLoadMore(): void;
  handleScreenBackPress(): void;
}

export const [PostDetailContext, usePostDetailContext] = createFeedContext<PostDetailContextValues>(
  'usePostDetailContext must be used within an PostDetailContextProvider',
);
