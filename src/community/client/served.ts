/** What the service answers, its keys in camel case. Times are milliseconds since the epoch. */

export interface ServedClientInfo {
  community: number;
  user: number;
  uuid: string;
  userUniqueId: string;
  widgetId: string;
}

export interface ServedUser {
  id: number;
  uuid: string;
  userUniqueId: string;
  name: string;
  imageUrl?: string;
  customTitle?: string;
  organisationName?: string;
  isGuest?: boolean;
  updatedAt?: number;
  sdkClientInfo?: Partial<ServedClientInfo>;
}

/** By uuid. */
export type ServedUsers = Record<string, ServedUser>;

export interface MenuItem {
  id: number;
  title: string;
}

export interface OgTags {
  title: string;
  description: string;
  url: string;
  image: string;
}

export interface ServedAttachmentMeta {
  entityId?: string;
  name?: string;
  url?: string;
  format?: string;
  size?: number;
  duration?: number;
  pageCount?: number;
  thumbnailUrl?: string;
  ogTags?: OgTags;
  /** Of a custom attachment. */
  meta?: Record<string, unknown>;
}

export interface ServedAttachment {
  attachmentType: number;
  attachmentMeta: ServedAttachmentMeta;
}

export interface PollOption {
  id: string;
  text: string;
  /** Who added it. */
  uuid: string;
  isSelected: boolean;
  percentage: number;
  voteCount: number;
}

/** A poll; an attachment names it by `entityId`. */
export interface ServedWidget {
  id: string;
  createdAt: number;
  metadata: {
    title: string;
    expiryTime: number;
    allowAddOption: boolean;
    isAnonymous: boolean;
    pollType: PollType;
    multipleSelectState?: PollMultiSelectState;
    multipleSelectNumber?: number;
  };
  cxMeta: { options: PollOption[]; toShowResults: boolean; pollAnswerText: string };
}

export const PollMultiSelectState = { EXACTLY: 'exactly', AT_MAX: 'at_max', AT_LEAST: 'at_least' } as const;
export type PollMultiSelectState = (typeof PollMultiSelectState)[keyof typeof PollMultiSelectState];

export const PollType = { INSTANT: 'instant', DEFERRED: 'deferred' } as const;
export type PollType = (typeof PollType)[keyof typeof PollType];

export interface ServedComment {
  id: string;
  postId: string;
  uuid: string;
  level: number;
  text: string;
  commentsCount: number;
  likesCount: number;
  isLiked: boolean;
  isEdited: boolean;
  menuItems: MenuItem[];
  /** One page of them, where the call asks for one. */
  replies?: ServedComment[];
  createdAt: number;
  updatedAt?: number;
  tempId?: string;
  parentComment?: { id: string };
}

export interface ServedPost {
  id: string;
  uuid: string;
  text: string;
  heading: string;
  attachments?: ServedAttachment[];
  topics: string[];
  menuItems: MenuItem[];
  commentIds?: string[];
  commentsCount: number;
  likesCount: number;
  isLiked: boolean;
  isSaved: boolean;
  isPinned: boolean;
  isHidden: boolean;
  isAnonymous: boolean;
  isEdited: boolean;
  createdAt: number;
  updatedAt: number;
  communityId?: number;
  tempId?: string;
  /** One page of comments, where the call asks for one. */
  replies?: ServedComment[];
}

export interface CXTopic {
  id: string;
  name: string;
  isEnabled?: boolean;
}

/** By id. */
export type CXTopics = Record<string, CXTopic>;

/** What posts refer to; an absent map counts as an empty one. */
interface References {
  users?: ServedUsers;
  widgets?: Record<string, ServedWidget>;
  filteredComments?: Record<string, ServedComment>;
  topics?: CXTopics;
}

export interface PostsPage extends References {
  posts?: ServedPost[];
}

export interface PostAnswer extends References {
  post: ServedPost;
}

export interface CommentAnswer {
  comment: ServedComment;
  users?: ServedUsers;
}

export interface ServedLike {
  id: string;
  uuid: string;
  createdAt: number;
  updatedAt: number;
}

export interface LikesPage {
  likes?: ServedLike[];
  users?: ServedUsers;
  totalCount: number;
}

export interface ServedActivity {
  id: string;
  isRead: boolean;
  /** Uuids, the latest last. */
  actionBy?: string[];
  /** The route that a press follows. */
  cta?: string;
  activityText: string;
  activityEntityData?: { id: string; postId?: string; attachments?: ServedAttachment[] };
  createdAt?: number;
  updatedAt: number;
}

export interface ActivitiesPage {
  activities?: ServedActivity[];
  users?: ServedUsers;
}

export interface CXMember {
  /** `STATE_ADMIN` or `STATE_MEMBER`. */
  state: number;
  uuid: string;
  /** The `uuid` of this member's posts. */
  userUniqueId: string;
  name: string;
  imageUrl?: string;
}

export interface MemberRight {
  state: number;
  isSelected: boolean;
}

export interface MemberState {
  member: CXMember;
  memberRights?: MemberRight[];
}

export interface SignIn {
  accessToken: string;
  refreshToken: string;
  community?: Record<string, unknown>;
  user?: ServedUser;
}

interface CommunityConfigValues {
  feed_metadata: { post?: string; comment?: string; likeEntityVariable?: { entityName?: string } };
  /** In kB. */
  media_limits: { maxImageSize?: number; maxVideoSize?: number };
}
export type CommunityConfigType = keyof CommunityConfigValues;
export interface CommunityConfig<Type extends CommunityConfigType = CommunityConfigType> {
  type: Type;
  value?: CommunityConfigValues[Type];
}

/** A reason for reporting or deleting. */
export interface ReportTag {
  id: number;
  name: string;
}

export interface PollVotesPage {
  votes: { users: string[] }[];
  users: ServedUsers;
}
