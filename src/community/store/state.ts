import type { UnsentAttachment } from '../client/CXFeedClient';
import type { CXFeedPostAttachment } from '../client/requests';
import type {
  CXMember,
  CXTopic,
  CXTopics,
  MemberRight,
  OgTags,
  ReportTag,
  ServedUsers,
} from '../client/served';
import type {
  CXActivityViewData,
  CXCommentViewData,
  CXComposedPoll,
  CXLikeViewData,
  CXPostViewData,
} from './records';
import type { Taken } from './taken';

export interface FeedSliceState {
  feed: CXPostViewData[];
  feedTaken: Taken;
  users: ServedUsers;
  reportTags: ReportTag[];
  /** Whose video plays by itself; empty for none. */
  autoPlayVideoPostId: string;
  /** Every topic met so far. */
  topics: CXTopics;
  searchedPosts: CXPostViewData[];
  searchTaken: Taken;
  /** With their former places, should the service refuse. */
  deletedPosts: { post: CXPostViewData; feedIndex: number; searchIndex: number }[];
  /** The filter; empty, or "0" first, for all topics. */
  selectedTopicsForUniversalFeedScreen: string[];
  selectedTopicsForCreatePostScreen: string[];
  statusBarStyle: string;
  /** One switch for all videos of the feed. */
  muteStatus: boolean;
  pauseStatus: boolean;
  /** Whose video is in view. */
  currentIdOfVideo: string;
  reportModalOpenedInPostDetail: boolean;
  flowToCreatePostScreen: boolean;
  flowToCarouselScreen: boolean;
  flowToPostDetailScreen: boolean;
  notificationCount: number;
  /** The profile was edited: the feed is to load anew. */
  refreshScreenFromOnboardingScreen: boolean;
}

export interface LoginSliceState {
  member?: CXMember;
  memberRights: MemberRight[];
}

export interface LoaderSliceState {
  /** Running calls that asked for a loader. */
  count: number;
  isToast: boolean;
  message: string;
}

export interface PostDetailSliceState {
  /** Whose answers are taken; absent while no post is open. */
  postId?: string;
  postDetail?: CXPostViewData;
  taken: Taken;
  /** With their former places, should the service refuse. */
  deletedComments: { comment: CXCommentViewData; index: number }[];
}

export interface CreatePostSliceState {
  ogTags?: OgTags;
  /** The post to upload, from here to `tempId`. */
  mediaAttachmemnts: UnsentAttachment[];
  linkAttachments: CXFeedPostAttachment[];
  postContent: string;
  heading: string;
  topics: string[];
  poll?: CXComposedPoll;
  metaData?: Record<string, unknown>;
  isAnonymous: boolean;
  tempId: string;
  selectedTopics: string[];
  /** Chosen topics that the community has switched off since. */
  disbaledTopics: CXTopic[];
  /** Ids; with any, the screen offers no choice of topics. */
  predefinedTopics: string[];
  /** The composed poll, until the post takes it. */
  pollAttachment?: CXComposedPoll;
}

export interface PostLikesSliceState {
  postLike: CXLikeViewData[];
  totalLikes: number;
  taken: Taken;
}

export interface NotificationSliceState {
  activities: CXActivityViewData[];
  /** Unread ones. */
  activitiesCount: number;
  /** When they were counted last, in the numbers of the store's actions. */
  countedAt: number;
  taken: Taken;
}

export interface CXStoreState {
  feed: FeedSliceState;
  login: LoginSliceState;
  loader: LoaderSliceState;
  postDetail: PostDetailSliceState;
  createPost: CreatePostSliceState;
  postLikes: PostLikesSliceState;
  notification: NotificationSliceState;
}
