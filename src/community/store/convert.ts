import type {
  ActivitiesPage,
  LikesPage,
  PostAnswer,
  PostsPage,
  ServedAttachment,
  ServedComment,
  ServedUser,
  ServedUsers,
  ServedWidget,
} from '../client/served';
import type {
  CXActivityViewData,
  CXAttachmentViewData,
  CXCommentViewData,
  CXLikeViewData,
  CXPollViewData,
  CXPostViewData,
  CXUserViewData,
} from './records';

type Widgets = Record<string, ServedWidget>;

export const convertToCXUserViewData = (user?: ServedUser): CXUserViewData => ({
  ...user,
  sdkClientInfo: user?.sdkClientInfo ?? {},
});

function convertToCXPollViewData(id: string, widgets: Widgets): CXPollViewData {
  const widget = widgets[id];
  return { id, ...(widget && { ...widget.metadata, ...widget.cxMeta, createdAt: widget.createdAt }) };
}

const convertToCXAttachmentViewData = (
  { attachmentType, attachmentMeta: { entityId = '', ...meta } = {} }: ServedAttachment,
  widgets: Widgets,
): CXAttachmentViewData => ({
  attachmentType,
  attachmentMeta: { ...meta, ...convertToCXPollViewData(entityId, widgets) },
});

export const convertToCXCommentViewData = (
  { commentsCount, replies = [], menuItems = [], parentComment, ...comment }: ServedComment,
  users: ServedUsers = {},
  parentId = parentComment?.id,
): CXCommentViewData => ({
  ...comment,
  menuItems,
  ...(parentId && { parentId }),
  repliesCount: commentsCount,
  user: convertToCXUserViewData(users[comment.uuid]),
  replies: replies.map((reply) => convertToCXCommentViewData(reply, users, comment.id)),
});

/** What a post may lack. */
const emptyPost = {
  text: '',
  heading: '',
  topics: [],
  menuItems: [],
  commentIds: [],
  attachments: [],
  replies: [],
};

export function convertSingleFeedPost({
  post: served,
  users = {},
  widgets = {},
  filteredComments = {},
}: PostAnswer): CXPostViewData {
  const { commentIds, attachments, replies, ...post } = { ...emptyPost, ...served };
  const [topComment = ''] = commentIds;
  return {
    ...post,
    attachments: attachments.map((attachment) => convertToCXAttachmentViewData(attachment, widgets)),
    replies: replies.map((comment) => convertToCXCommentViewData(comment, users)),
    user: convertToCXUserViewData(users[post.uuid]),
    users,
    filteredComments: filteredComments[topComment],
  };
}

export const convertUniversalFeedPosts = ({ posts = [], ...references }: PostsPage) =>
  posts.map((post) => convertSingleFeedPost({ post, ...references }));

export const convertToCXLikesList = ({ likes = [], users = {} }: LikesPage): CXLikeViewData[] =>
  likes.map((like) => ({ ...like, user: convertToCXUserViewData(users[like.uuid]) }));

export const convertNotificationsFeed = ({ activities = [], users = {} }: ActivitiesPage) =>
  activities.map(
    (activity): CXActivityViewData => ({
      ...activity,
      activityByUser: convertToCXUserViewData(users[activity.actionBy?.at(-1) ?? '']),
    }),
  );
