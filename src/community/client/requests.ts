import type { OgTags, PollMultiSelectState, PollType } from './served';

type Names<Fields> = { readonly [Field in keyof Fields]?: string };

type Setter<Field extends string, Own> = Field extends keyof Own
  ? Own[Field] & string
  : `set${Capitalize<Field>}`;

type Builder<Fields, Own> = {
  [Field in keyof Fields & string as Setter<Field, Own>]-?: (value: Fields[Field]) => Builder<Fields, Own>;
} & { build(): Fields };

/** When a record is refused, and what the error says. */
type Refusal<Fields> = readonly [refuses: (values: Partial<Fields>) => boolean, message: string];

interface Options<Fields, Own> {
  /** Setters that aren't called after their field. */
  names?: Own;
  defaults?: Partial<Fields>;
}

/** A record of a call's arguments, with a builder that checks what the call can't do without. */
const request =
  <Fields extends object>() =>
  <const Own extends Names<Fields> = Record<never, string>>(
    fields: readonly (keyof Fields & string)[],
    refusals: readonly Refusal<Fields>[] = [],
    { names, defaults }: Options<Fields, Own> = {},
  ) => ({
    builder() {
      const values: Partial<Fields> = { ...defaults };
      const builder: Record<string, unknown> = {
        build() {
          for (const [refuses, message] of refusals) if (refuses(values)) throw new Error(message);
          return { ...values };
        },
      };
      for (const field of fields) {
        const name = names?.[field] ?? `set${field.charAt(0).toUpperCase()}${field.slice(1)}`;
        builder[name] = (value: Fields[typeof field]) => {
          values[field] = value;
          return builder;
        };
      }
      return builder as Builder<Fields, Own>;
    },
  });

/** An empty text, zero and false count as missing, an empty list doesn't. */
const lacks =
  <Field extends string>(...fields: Field[]) =>
  (values: { [Name in Field]?: unknown }) =>
    fields.some((field) => !values[field]);

const isEmpty = (list: readonly unknown[] | undefined) => !list?.length;

interface Page {
  page: number;
  pageSize: number;
}
interface OfPost {
  postId: string;
}
interface OfComment extends OfPost {
  commentId: string;
}

const needsPost = [lacks('postId'), 'postId is required.'] as const;
const needsPage = [lacks('page', 'pageSize'), 'page and pageSize are required.'] as const;
const needsPostAndPage = [
  lacks('postId', 'page', 'pageSize'),
  'postId, page and pageSize are required.',
] as const;
const needsComment = [lacks('postId', 'commentId'), 'postId and commentId are required.'] as const;

export interface InitiateUserRequest {
  userName?: string;
  uuid?: string;
  isGuest?: boolean;
  apikey?: string;
  imageUrl?: string;
}
export const InitiateUserRequest = request<InitiateUserRequest>()(
  ['userName', 'uuid', 'isGuest', 'apikey', 'imageUrl'],
  [],
  { names: { uuid: 'setUUID', apikey: 'setApiKey' }, defaults: { isGuest: false } },
);

export interface ValidateUserRequest {
  accessToken: string;
  refreshToken: string;
}
export const ValidateUserRequest = request<ValidateUserRequest>()(
  ['accessToken', 'refreshToken'],
  [[lacks('accessToken', 'refreshToken'), 'Access Token and Refresh Token are required.']],
);

export interface CXFeedPostAttachmentMeta {
  name?: string;
  url?: string;
  format?: string;
  size?: number;
  duration?: number;
  pageCount?: number;
  ogTags?: OgTags;
  title?: string;
  coverImageUrl?: string;
  body?: string;
  thumbnailUrl?: string;
  pollQuestion?: string;
  expiryTime?: number;
  options?: string[];
  multipleSelectState?: PollMultiSelectState;
  pollType?: PollType;
  multipleSelectNumber?: number;
  isAnonymous?: boolean;
  allowAddOption?: boolean;
  entityId?: string;
  meta?: Record<string, unknown>;
}
export const CXFeedPostAttachmentMeta = request<CXFeedPostAttachmentMeta>()([
  'name',
  'url',
  'format',
  'size',
  'duration',
  'pageCount',
  'ogTags',
  'title',
  'coverImageUrl',
  'body',
  'thumbnailUrl',
  'pollQuestion',
  'expiryTime',
  'options',
  'multipleSelectState',
  'pollType',
  'multipleSelectNumber',
  'isAnonymous',
  'allowAddOption',
  'entityId',
  'meta',
]);

export interface CXFeedPostAttachment {
  attachmentType: number;
  attachmentMeta: CXFeedPostAttachmentMeta;
}
export const CXFeedPostAttachment = request<CXFeedPostAttachment>()(
  ['attachmentType', 'attachmentMeta'],
  [[lacks('attachmentType', 'attachmentMeta'), 'attachmentType and attachmentMeta are required.']],
);

export interface AddPostRequest {
  text?: string;
  attachments?: CXFeedPostAttachment[];
  heading?: string;
  topicIds?: string[];
  tempId?: string;
  onBehalfOfUuid?: string;
  isAnonymous?: boolean;
}
export const AddPostRequest = request<AddPostRequest>()(
  ['text', 'attachments', 'heading', 'topicIds', 'tempId', 'onBehalfOfUuid', 'isAnonymous'],
  [[({ text, attachments }) => !text && !attachments, 'text and attachments are required.']],
  { names: { onBehalfOfUuid: 'setOnBehalfOfUUID' }, defaults: { isAnonymous: false } },
);

export interface GetPostRequest extends OfPost, Page {}
export const GetPostRequest = request<GetPostRequest>()(['postId', 'page', 'pageSize'], [needsPostAndPage]);

export interface EditPostRequest extends OfPost {
  text?: string;
  attachments?: CXFeedPostAttachment[];
  heading?: string;
  topic_ids?: string[];
}
export const EditPostRequest = request<EditPostRequest>()(
  ['postId', 'text', 'attachments', 'heading', 'topic_ids'],
  [needsPost],
  { names: { topic_ids: 'setTopicIds' } },
);

export interface DeletePostRequest extends OfPost {
  deleteReason?: string;
}
export const DeletePostRequest = request<DeletePostRequest>()(['postId', 'deleteReason'], [needsPost]);

export type LikePostRequest = OfPost;
export const LikePostRequest = request<LikePostRequest>()(['postId'], [needsPost]);

export type PinPostRequest = OfPost;
export const PinPostRequest = request<PinPostRequest>()(['postId'], [needsPost]);

export type SavePostRequest = OfPost;
export const SavePostRequest = request<SavePostRequest>()(['postId'], [needsPost]);

export type HidePostRequest = OfPost;
export const HidePostRequest = request<HidePostRequest>()(['postId']);

export type GetPostLikesRequest = GetPostRequest;
export const GetPostLikesRequest = request<GetPostLikesRequest>()(
  ['postId', 'page', 'pageSize'],
  [needsPostAndPage],
);

export interface DecodeURLRequest {
  url: string;
}
export const DecodeURLRequest = request<DecodeURLRequest>()(['url'], [[lacks('url'), 'URL is required.']], {
  names: { url: 'setURL' },
});

export interface GetTaggingListRequest extends Page {
  searchName?: string;
}
export const GetTaggingListRequest = request<GetTaggingListRequest>()(
  ['searchName', 'page', 'pageSize'],
  [[lacks('page', 'pageSize'), 'searchName, page and pageSize are required.']],
);

export interface GetTopicsRequest extends Page {
  isEnabled?: boolean | null;
  search?: string;
  searchType?: string;
  parentIds?: string[];
  orderBy?: string[];
}
export const GetTopicsRequest = request<GetTopicsRequest>()(
  ['isEnabled', 'page', 'pageSize', 'search', 'searchType', 'parentIds', 'orderBy'],
  [[lacks('page', 'pageSize'), 'Some parameters are missing']],
);

export interface UpdateUserTopicsRequest {
  uuid: string;
  topicsIds: string[];
}
export const UpdateUserTopicsRequest = request<UpdateUserTopicsRequest>()(
  ['uuid', 'topicsIds'],
  [[lacks('uuid', 'topicsIds'), 'Missing required parameters: uuid and topicsIds are mandatory.']],
);

export interface GetUserTopicsRequest {
  uuids: string[];
}
export const GetUserTopicsRequest = request<GetUserTopicsRequest>()(
  ['uuids'],
  [[({ uuids }) => isEmpty(uuids), 'Missing required parameter: uuids must not be empty.']],
);

export interface PostSeenRequest {
  postIds: string[];
}
export const PostSeenRequest = request<PostSeenRequest>()(
  ['postIds'],
  [[({ postIds }) => isEmpty(postIds), 'postIds is required and cannot be empty.']],
);

export interface GetFeedRequest extends Page {
  topicIds?: string[];
}
export const GetFeedRequest = request<GetFeedRequest>()(['page', 'pageSize', 'topicIds'], [needsPage]);

export interface GetPersonalisedFeedRequest {
  page: number;
  pageSize?: number;
  shouldRecompute?: boolean;
  shouldReorder?: boolean;
}
export const GetPersonalisedFeedRequest = request<GetPersonalisedFeedRequest>()(
  ['page', 'pageSize', 'shouldRecompute', 'shouldReorder'],
  [[({ page }) => page === undefined, 'page is required.']],
);

/** Where a search looks. */
export const SearchType = { text: 'text', heading: 'heading' } as const;
export type SearchType = (typeof SearchType)[keyof typeof SearchType];

export interface SearchPostsRequest {
  page: number;
  /** 10 when absent. */
  pageSize?: number;
  search: string;
  searchType: SearchType;
}
export const SearchPostsRequest = request<SearchPostsRequest>()(
  ['page', 'pageSize', 'search', 'searchType'],
  [needsPage, [lacks('search', 'searchType'), 'search and searchType are required.']],
);

export interface GetReportTagsRequest {
  /** `DELETE_TAGS_TYPE` or `REPORT_TAGS_TYPE`. */
  type?: number;
}
export const GetReportTagsRequest = request<GetReportTagsRequest>()(['type']);

export interface PostReportRequest {
  entityId: string;
  uuid: string;
  entityType: number;
  tagId: number;
  reason?: string;
}
export const PostReportRequest = request<PostReportRequest>()(
  ['entityId', 'uuid', 'entityType', 'tagId', 'reason'],
  [[lacks('entityId', 'uuid', 'entityType', 'tagId'), 'entityId, uuid, entityType and tagId are required.']],
);

export interface AddCommentRequest extends OfPost {
  text: string;
  tempId?: string;
}
export const AddCommentRequest = request<AddCommentRequest>()(
  ['postId', 'text', 'tempId'],
  [[lacks('postId', 'text'), 'postId and text are required.']],
);

export interface ReplyCommentRequest extends OfComment {
  text?: string;
  tempId?: string;
}
export const ReplyCommentRequest = request<ReplyCommentRequest>()(
  ['postId', 'commentId', 'text', 'tempId'],
  [needsComment],
);

export interface GetCommentRequest extends OfComment, Partial<Page> {}
export const GetCommentRequest = request<GetCommentRequest>()(
  ['postId', 'commentId', 'page', 'pageSize'],
  [needsComment],
);

export type GetCommentLikesRequest = GetCommentRequest;
export const GetCommentLikesRequest = request<GetCommentLikesRequest>()(
  ['postId', 'commentId', 'page', 'pageSize'],
  [needsComment],
);

export type LikeCommentRequest = OfComment;
export const LikeCommentRequest = request<LikeCommentRequest>()(['postId', 'commentId'], [needsComment]);

export interface EditCommentRequest extends OfComment {
  text?: string;
}
export const EditCommentRequest = request<EditCommentRequest>()(
  ['postId', 'commentId', 'text'],
  [needsComment],
);

export interface DeleteCommentRequest extends OfComment {
  reason?: string;
}
export const DeleteCommentRequest = request<DeleteCommentRequest>()(
  ['postId', 'commentId', 'reason'],
  [needsComment],
);

export type GetNotificationFeedRequest = Page;
export const GetNotificationFeedRequest = request<GetNotificationFeedRequest>()(
  ['page', 'pageSize'],
  [needsPage],
);

export interface MarkReadNotificationRequest {
  activityId: string;
}
export const MarkReadNotificationRequest = request<MarkReadNotificationRequest>()(
  ['activityId'],
  [[lacks('activityId'), 'activityId is required.']],
);

export interface GetAllMembersRequest {
  page?: number;
}
export const GetAllMembersRequest = request<GetAllMembersRequest>()(['page']);

export interface RegisterDeviceRequest {
  token: string;
  /** The member's uuid. */
  deviceId: string;
  /** "ios" or "an". */
  platformCode: string;
}
export const RegisterDeviceRequest = request<RegisterDeviceRequest>()(
  ['token', 'deviceId', 'platformCode'],
  [
    [lacks('token', 'deviceId'), 'UUID and DeviceID are required.'],
    [lacks('platformCode'), 'Platform code is required.'],
  ],
);

/** Plain records, which no builder checks. */
export interface SubmitPollVoteRequest {
  pollId: string;
  votes: string[];
}
export interface AddPollOptionRequest {
  pollId: string;
  text: string;
}
export interface GetPollVotesRequest extends Page {
  pollId: string;
  votes: string[];
}
export interface EditProfileRequest {
  imageUrl: string;
  userUniqueId: string;
  userName: string;
  name: string;
}
