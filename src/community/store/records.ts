import type {
  MenuItem,
  PollMultiSelectState,
  PollOption,
  PollType,
  ServedActivity,
  ServedAttachmentMeta,
  ServedClientInfo,
  ServedComment,
  ServedLike,
  ServedPost,
  ServedUser,
  ServedUsers,
} from '../client/served';

export type CXMenuItemViewData = MenuItem;
export type CXPollOption = PollOption;

/** Every field is absent when the service didn't send the user. */
export interface CXUserViewData extends Partial<Omit<ServedUser, 'sdkClientInfo'>> {
  sdkClientInfo: Partial<ServedClientInfo>;
}

export interface CXPollViewData {
  /** Empty where there is no poll; all else is absent then. */
  id: string;
  title?: string;
  options?: CXPollOption[];
  allowAddOption?: boolean;
  expiryTime?: number;
  toShowResults?: boolean;
  createdAt?: number;
  pollAnswerText?: string;
  multipleSelectNumber?: number;
  multipleSelectState?: PollMultiSelectState;
  isAnonymous?: boolean;
  pollType?: PollType;
}

export type CXAttachmentMetaViewData = Omit<ServedAttachmentMeta, 'entityId'> & CXPollViewData;

export interface CXAttachmentViewData {
  attachmentType: number;
  attachmentMeta: CXAttachmentMetaViewData;
}

export interface CXCommentViewData
  extends Omit<ServedComment, 'id' | 'commentsCount' | 'replies' | 'parentComment'> {
  /** Empty until the service has taken the comment, and then equal to no other. */
  id: string;
  repliesCount: number;
  user: CXUserViewData;
  /** The loaded ones. */
  replies: CXCommentViewData[];
  /** Of a reply: the comment that it answers. */
  parentId?: string;
}

export interface CXPostViewData
  extends Omit<ServedPost, 'attachments' | 'replies' | 'commentIds' | 'filteredComments'> {
  attachments: CXAttachmentViewData[];
  user: CXUserViewData;
  users: ServedUsers;
  /** The top comment. */
  filteredComments?: CXCommentViewData;
  /** The loaded comments. */
  replies: CXCommentViewData[];
  /** The action by which the viewer changed it last: answers to older requests don't know of it. */
  changedAt?: number;
}

export interface CXLikeViewData extends ServedLike {
  user: CXUserViewData;
}

export interface CXActivityViewData extends ServedActivity {
  /** The latest actor. */
  activityByUser: CXUserViewData;
}

/** A poll as the create-poll screen hands it on. */
export interface CXComposedPoll {
  title: string;
  options: { text: string }[];
  pollType: PollType;
  multipleSelectState: PollMultiSelectState;
  multipleSelectNumber: number;
  isAnonymous: boolean;
  allowAddOption: boolean;
  expiryTime: number;
  /** Its preview takes no votes. */
  disabled: true;
}
