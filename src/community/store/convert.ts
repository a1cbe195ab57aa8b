/*
 * Turns what the service answers into the records that the screens show. Each post, comment, user
 * and poll is first read through a shape, which keeps the members that have the expected kind, and
 * is then joined with what the answer holds beside it: users by `uuid`, polls by id, top comments
 * by id. Posts lead to comments and attachments, and comments to their replies, with the same
 * `users` handed down all the way.
 */
import { anything, flag, list, number, record, type Shape, text } from '@/common/shapes';
import { MOST_POLL_OPTIONS } from '../client/constants';
import type {
  ActivitiesPage,
  LikesPage,
  MenuItem,
  OgTags,
  PostAnswer,
  PostsPage,
  ServedAttachment,
  ServedAttachmentMeta,
  ServedComment,
  ServedPost,
  ServedUser,
  ServedUsers,
  ServedWidget,
} from '../client/served';
import type {
  CXActivityViewData,
  CXAttachmentViewData,
  CXCommentViewData,
  CXLikeViewData,
  CXPollOption,
  CXPollViewData,
  CXPostViewData,
  CXUserViewData,
} from './records';

/**
 * Keyed by the id that a poll's attachment carries as `entityId`.
 */
type Widgets = Record<string, ServedWidget>;

const userShape = record<ServedUser>({
  id: number,
  uuid: text,
  userUniqueId: text,
  name: text,
  imageUrl: text,
  customTitle: text,
  organisationName: text,
  isGuest: flag,
  updatedAt: number,
  sdkClientInfo: anything,
});

const pollShape = record<ServedWidget>({
  id: text,
  createdAt: number,
  metadata: record<ServedWidget['metadata']>({
    title: text,
    expiryTime: number,
    allowAddOption: flag,
    isAnonymous: flag,
    pollType: text,
    multipleSelectState: text,
    multipleSelectNumber: number,
  }),
  cxMeta: record<ServedWidget['cxMeta']>({
    options: list(
      record<CXPollOption>({
        id: text,
        text,
        uuid: text,
        isSelected: flag,
        percentage: number,
        voteCount: number,
      }),
    ),
    toShowResults: flag,
    pollAnswerText: text,
  }),
});

/**
 * Takes `undefined` too, since a lookup in `users` can miss. The result then has only an empty
 * `sdkClientInfo`, so readers can reach into that without a check.
 */
export function convertToCXUserViewData(served?: ServedUser): CXUserViewData {
  const user = userShape(served);
  return { ...user, sdkClientInfo: user?.sdkClientInfo ?? {} };
}

/**
 * Runs for attachments of all types. Where no widget has the id, the id alone comes back.
 */
function convertToCXPollViewData(id: string, widgets: Widgets): CXPollViewData {
  const poll = pollShape(widgets[id]);
  if (!poll) return { id };
  const { metadata, cxMeta, createdAt } = poll;
  // A plain call can send hundreds.
  const options = cxMeta?.options?.slice(0, MOST_POLL_OPTIONS);
  // Later spreads win, so the shortened `options` must follow `cxMeta`, which still has the full
  // list.
  return { id, ...metadata, ...cxMeta, options, createdAt };
}

/** What posts and comments have in common. */
const entryMembers = {
  id: text,
  uuid: text,
  text,
  menuItems: list(record<MenuItem>({ id: number, title: text })),
  commentsCount: number,
  likesCount: number,
  isLiked: flag,
  isEdited: flag,
  createdAt: number,
  updatedAt: number,
  tempId: text,
  // The function around it puts off the use of `commentShape`, which is declared further down and
  // itself contains these members. Named directly, it would be read before it exists.
  replies: (comments: unknown) => list(commentShape)(comments),
};

/**
 * The written type is needed: the shape refers to itself through `replies`, so it can't be
 * inferred.
 */
const commentShape: Shape<ServedComment> = record<ServedComment>({
  ...entryMembers,
  postId: text,
  level: number,
  parentComment: record({ id: text }),
});

/** Much of a post is as some member's client has sent it. */
const postShape = record<ServedPost>({
  ...entryMembers,
  heading: text,
  topics: list(text),
  commentIds: list(text),
  isSaved: flag,
  isPinned: flag,
  isHidden: flag,
  isAnonymous: flag,
  communityId: number,
  attachments: list(
    record<ServedAttachment>({
      attachmentType: number,
      attachmentMeta: record<ServedAttachmentMeta>({
        entityId: text,
        name: text,
        url: text,
        format: text,
        size: number,
        duration: number,
        pageCount: number,
        thumbnailUrl: text,
        ogTags: record<OgTags>({ title: text, description: text, url: text, image: text }),
        meta: anything,
      }),
    }),
  ),
});

/**
 * `entityId` becomes `id` here, and `convertToServedAttachment` turns it back. The defaults cover
 * an attachment without meta.
 */
const convertToCXAttachmentViewData = (
  { attachmentType, attachmentMeta: { entityId = '', ...meta } = {} }: ServedAttachment,
  widgets: Widgets,
): CXAttachmentViewData => ({
  attachmentType,
  attachmentMeta: { ...meta, ...convertToCXPollViewData(entityId, widgets) },
});

export function convertToCXCommentViewData(
  served: ServedComment,
  users: ServedUsers = {},
  parentId?: string,
): CXCommentViewData {
  // Comments of a post have been through this shape already, those fetched alone haven't. Reading
  // one twice must therefore change nothing. The `!` demands that `served` be an object.
  const { commentsCount, replies = [], menuItems = [], parentComment, ...comment } = commentShape(served)!;
  return {
    ...comment,
    menuItems,
    parentId: parentId ?? parentComment?.id,
    repliesCount: commentsCount,
    user: convertToCXUserViewData(users[comment.uuid]),
    replies: replies.map((reply) => convertToCXCommentViewData(reply, users, comment.id)),
  };
}

/** What a post may lack. */
const emptyPost = {
  text: '',
  heading: '',
  topics: [],
  menuItems: [],
  commentIds: [],
  commentsCount: 0,
  attachments: [],
  replies: [],
};

export function convertSingleFeedPost({
  post: served,
  users = {},
  widgets = {},
  filteredComments = {},
}: PostAnswer): CXPostViewData {
  // The defaults come first and hold only where the shape leaves a key out; a key set to
  // `undefined` would overwrite its default.
  const { commentIds, attachments, replies, ...post } = { ...emptyPost, ...postShape(served)! };
  // Only the first of `commentIds` is looked up. If there is none, or its comment wasn't sent, the
  // post has no top comment.
  const topComment = commentShape(filteredComments[commentIds[0] ?? '']);
  return {
    ...post,
    topics: [...new Set(post.topics)],
    attachments: attachments.map((attachment) => convertToCXAttachmentViewData(attachment, widgets)),
    replies: replies.map((comment) => convertToCXCommentViewData(comment, users)),
    user: convertToCXUserViewData(users[post.uuid]),
    users,
    filteredComments: topComment && convertToCXCommentViewData(topComment, users),
  };
}

/**
 * A page holds users, widgets and top comments once for all its posts, so each post is converted
 * with the same ones.
 */
export const convertUniversalFeedPosts = ({ posts = [], ...references }: PostsPage) =>
  posts.map((post) => convertSingleFeedPost({ post, ...references }));

export const convertToCXLikesList = ({ likes = [], users = {} }: LikesPage): CXLikeViewData[] =>
  likes.map((like) => ({ ...like, user: convertToCXUserViewData(users[like.uuid]) }));

/**
 * Of several people behind an activity the last in `actionBy` is shown: for two ids, the second.
 */
export const convertNotificationsFeed = ({ activities = [], users = {} }: ActivitiesPage) =>
  activities.map(
    (activity): CXActivityViewData => ({
      ...activity,
      activityByUser: convertToCXUserViewData(users[list(text)(activity.actionBy)?.at(-1) ?? '']),
    }),
  );
