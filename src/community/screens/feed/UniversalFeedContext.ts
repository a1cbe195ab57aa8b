/*
 * Declares what a feed's screen shares with the components below it, and creates the context and
 * hook for it. The state comes with a setter for each field, and the rest is data from the store,
 * the upload of a new post and the actions of the screen.
 */
import type { RefObject } from 'react';
import type { FlatList } from 'react-native';
import type { CXFeedPostAttachment } from '../../client/requests';
import type { FeedType } from '../../client/screenNames';
import type { CXMember, MemberRight } from '../../client/served';
import type { CXPostViewData } from '../../store/records';
import { createFeedContext } from '../../views/createFeedContext';
import type { PollHandlers } from '../../views/poll/handlers';
import type { PostUpload } from '../create/useUploadPost';
import type { FeedNavigation } from '../routes';
import type { WithSetters } from '../withSetters';

interface UniversalFeedState {
  /** The last page asked for. */
  feedPageNumber: number;
  /**
   * Set back to false by a refresh that succeeds, together with page number 1.
   */
  isPaginationStopped: boolean;
  /** Whether the member may write posts. */
  showCreatePost: boolean;
  isAnyMatchingPost: boolean;
  refreshing: boolean;
  /**
   * The same state as refreshing under a second name: setting either changes both.
   */
  localRefresh: boolean;
}

interface UniversalFeedValues extends WithSetters<UniversalFeedState>, PollHandlers, PostUpload {
  navigation: FeedNavigation;
  feedData: CXPostViewData[];
  feedType?: FeedType;
  predefinedTopics?: string[];
  memberData?: CXMember;
  memberRight: MemberRight[];
  unreadNotificationCount: number;
  listRef: RefObject<FlatList<CXPostViewData> | null>;
  mediaAttachmemnts: CXFeedPostAttachment[];
  linkAttachments: CXFeedPostAttachment[];
  postContent: string;
  uploadingMediaAttachmentType?: number;
  uploadingMediaAttachment?: string;
  /**
   * Resolves after a failure too, once the member has been told, so callers don't learn the
   * outcome from it.
   */
  onRefresh(): Promise<void>;
  onRetryPress(): Promise<unknown>;
  onCancelPress(): Promise<void>;
  keyExtractor(post: CXPostViewData): string;
  newPostButtonClick(hidePoll?: boolean): Promise<void>;
  getNotificationsCount(): Promise<unknown>;
  onTapNotificationBell(): void;
  onSearchIconClick(): void;
  /**
   * Without ids it reports only those that wait on the device.
   */
  postSeen(postIds?: string[]): Promise<void>;
}

export const [UniversalFeedContext, useUniversalFeed] = createFeedContext<UniversalFeedValues>(
  'useUniversalFeedContext must be used within an UniversalFeedContextProvider',
);
