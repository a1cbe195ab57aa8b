import type { ReactElement } from 'react';
import type { GestureResponderEvent } from 'react-native';
import type { CXPostViewData } from '../../store/records';
import type { MenuPosition } from '../../views/menus/props';
import type { WithSetters } from '../withSetters';

/** The same for a post in the feed, among search results and on its own screen. */
export interface PostActions {
  postLikeHandler(postId: string): Promise<unknown>;
  /** Takes the state before the press, as the next one does. */
  savePostHandler(postId: string, isSaved: boolean): Promise<unknown>;
  handlePinPost(postId: string, isPinned: boolean): Promise<unknown>;
  handleHidePost(postId: string): Promise<unknown>;
  debouncedLikeFunction(postId: string): void;
  debouncedSaveFunction(postId: string, isSaved: boolean): void;
}

interface PostMenuState {
  modalPosition: MenuPosition;
  showActionListModal: boolean;
  selectedMenuItemPostId: string;
  showReportModal: boolean;
}

/** A post's menu and the cards that it opens. */
export interface PostMenu extends WithSetters<PostMenuState> {
  /** The record for which the menu was opened, also after a refresh. */
  getPostDetail(): CXPostViewData | undefined;
  showDeleteModal: boolean;
  setDeleteModal(visible: boolean): void;
  onOverlayMenuClick(event: GestureResponderEvent, postId: string): void;
  closePostActionListModal(): void;
  handleReportPost(): void;
  handleDeletePost(visible: boolean): void;
  handleEditPost(postId: string, post: CXPostViewData): void;
}

/** What the feed list and the search results share. */
export interface PostsOfList extends PostActions, PostMenu {
  onTapPost(postId: string): void;
  onTapCommentCount(postId: string): void;
  onTapLikeCount(postId: string): void;
  /** Running calls that show a loader. */
  showLoader: number;
  feedFetching: boolean;
  setFeedFetching(fetching: boolean): void;
  setFeedPageNumber(page: number): void;
  handleLoadMore(): void;
  /** Lets a page that failed be asked for again. */
  onScroll(): void;
  renderLoader(): ReactElement | null;
  /** Takes the first post that is seen well enough: its video may play. */
  setPostInViewport(postId: string): void;
}
