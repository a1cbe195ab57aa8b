import type {
  CXMember,
  ServedActivity,
  ServedAttachment,
  ServedComment,
  ServedLike,
  ServedPost,
  ServedUser,
  ServedWidget,
} from './served';

/** One record of each kind, for tests. */

export const anna: ServedUser = {
  id: 1,
  uuid: 'profile-anna',
  userUniqueId: 'profile-anna',
  name: 'Anna',
  imageUrl: '',
  customTitle: 'Community Manager',
  sdkClientInfo: { uuid: 'profile-anna' },
};

export const member: CXMember = {
  state: 1,
  uuid: anna.uuid,
  userUniqueId: anna.userUniqueId,
  name: anna.name,
  imageUrl: '',
};

export const image: ServedAttachment = {
  attachmentType: 1,
  attachmentMeta: {
    name: 'harbour.png',
    url: 'http://localhost/harbour.png',
    format: 'image/png',
    size: 9000,
  },
};

export const comment: ServedComment = {
  id: 'comment1',
  postId: 'post1',
  uuid: anna.uuid,
  level: 0,
  text: 'Who else saw the <<Anna|route://user_profile/profile-anna>> cut?',
  commentsCount: 0,
  likesCount: 0,
  isLiked: false,
  isEdited: false,
  menuItems: [{ id: 6, title: 'Delete' }],
  createdAt: 1_700_000_000_000,
};

export const post: ServedPost = {
  id: 'post1',
  uuid: anna.uuid,
  text: 'Which ending did you like best?',
  heading: '',
  attachments: [image],
  topics: ['topic1'],
  menuItems: [
    { id: 2, title: 'Pin this Post' },
    { id: 12, title: 'Hide This Post' },
  ],
  commentIds: [comment.id],
  commentsCount: 1,
  likesCount: 2,
  isLiked: false,
  isSaved: false,
  isPinned: false,
  isHidden: false,
  isAnonymous: false,
  isEdited: false,
  createdAt: 1_700_000_000_000,
  updatedAt: 1_700_000_000_000,
};

export const poll: ServedWidget = {
  id: 'poll1',
  createdAt: 1_700_000_000_000,
  metadata: {
    title: 'The best season?',
    expiryTime: 4_000_000_000_000,
    allowAddOption: true,
    isAnonymous: false,
    pollType: 'instant',
    multipleSelectState: 'exactly',
    multipleSelectNumber: 1,
  },
  cxMeta: {
    options: [
      { id: 'first', text: 'The first', uuid: anna.uuid, isSelected: false, percentage: 100, voteCount: 1 },
      { id: 'second', text: 'The second', uuid: anna.uuid, isSelected: false, percentage: 0, voteCount: 0 },
    ],
    toShowResults: true,
    pollAnswerText: '1 vote',
  },
};

export const like: ServedLike = {
  id: 'like1',
  uuid: anna.uuid,
  createdAt: 1_700_000_000_000,
  updatedAt: 1_700_000_000_000,
};

export const activity: ServedActivity = {
  id: 'activity1',
  isRead: false,
  actionBy: [anna.uuid],
  cta: 'route://post_detail?post_id=post1',
  activityText: '<<Anna|route://user_profile/profile-anna>> liked your post',
  activityEntityData: { id: 'post1' },
  updatedAt: 1_700_000_000_000,
};
