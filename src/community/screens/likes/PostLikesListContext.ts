/*
 * Describes what the likes screen's provider shares with its list, and makes the context with its
 * hook, whose message names the provider that has to stand above.
 */
import type { NotDone } from '../../client/CXFeedResponse';
import type { LikesPage } from '../../client/served';
import type { CXLikeViewData } from '../../store/records';
import { createFeedContext } from '../../views/createFeedContext';
import type { FeedNavigation } from '../routes';

export interface PostLikesListContextValues {
  navigation: FeedNavigation;
  postLike: CXLikeViewData[];
  /**
   * Can be greater than the length of `postLike`, which holds the loaded page: 13 likes with 10
   * rows, say.
   */
  totalLikes: number;
  /** The likes are on their way. */
  isLoading: boolean;
  /** They didn't come. */
  isMissing: boolean;
  loadLikes(): Promise<void>;
  /**
   * A failed request may also answer, with a NotDone.
   */
  postLikesList(postId: string): Promise<LikesPage | NotDone>;
  commentLikesList(commentId: string, postId: string): Promise<LikesPage | NotDone>;
  handleScreenBackPress(): void;
}

export const [PostLikesListContext, usePostLikesListContext] = createFeedContext<PostLikesListContextValues>(
  'usePostLikesListContext must be used within an PostLikesListContextProvider',
);
