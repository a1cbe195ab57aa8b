/*
 * Declares what the feed's list shares with the components under it, and creates the context
 * together with the hook that reads it.
 */
import type { NotDone } from '../../client/CXFeedResponse';
import type { PostsPage } from '../../client/served';
import type { CXPostViewData } from '../../store/records';
import { createFeedContext } from '../../views/createFeedContext';
import type { FeedNavigation } from '../routes';
import type { PostsOfList } from './postActions';

export interface PostListContextValues extends PostsOfList {
  navigation: FeedNavigation;
  feedData: CXPostViewData[];
  feedPageNumber: number;
  /**
   * A failure comes as the resolved value, so callers have to ask hasFailed before they read the
   * posts.
   */
  fetchFeed(page: number): Promise<PostsPage | NotDone>;
  /** Tries again, when nothing has come yet. */
  loadFirstPage(): Promise<void>;
  /** Ids of posts seen in the personalised feed. */
  seenPost: Set<string>;
  /**
   * Sends the ids that seenPost holds at the call; the set isn't emptied by it.
   */
  saveSeenPost(): Promise<void>;
}

export const [PostListContext, usePostListContext] = createFeedContext<PostListContextValues>(
  'usePostListContext must be used within an PostListContextProvider',
);
