/*
 * Describes the service's calls as data: where each goes, how a request becomes query or body, and
 * how it may be repeated. Nothing is sent from here; initMyClient runs through operations, turns
 * an entry and its request into a call with toCall, and hands that to the service. The types at
 * the end derive the client's method signatures from the same table, so a new entry becomes a
 * typed method without further code.
 */
import type { RequestOptions } from '@/core/api/http';
import type { CXFeedResponse } from './CXFeedResponse';
import type * as requests from './requests';
import type {
  ActivitiesPage,
  CommentAnswer,
  CommunityConfig,
  CXTopic,
  LikesPage,
  MemberState,
  OgTags,
  PollVotesPage,
  PostAnswer,
  PostsPage,
  ReportTag,
  ServedUser,
} from './served';

/**
 * Request is what the caller passes in. path, query and body each get it whole and pick what they
 * need; a field that none of them picks isn't sent, unless the default body applies.
 */
export interface Endpoint<Request> {
  /**
   * Absent for a GET. PUT has a further effect in the client: calls with the same path then wait
   * for one another.
   */
  method?: 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  /**
   * A function wherever an id is part of the address. For a PUT the result is also the key of its
   * queue.
   */
  path: string | ((request: Request) => string);
  /**
   * Keys have to be written as the service expects them, since only the default body is converted
   * to snake case.
   */
  query?(request: Request): RequestOptions['params'];
  /** The request with its keys in snake case when absent; a GET has none. */
  body?(request: Request): unknown;
  /** Creates or toggles something: sent a second time only when the first was certainly not carried out. */
  once?: true;
  /** What the answer is about: one without it is none. */
  brings?: 'post' | 'comment';
  /** What the log says of a failure. */
  log: string;
}

/** Declares a call: what it takes, and the payload that its answer brings. */
const call =
  <Request = void, Payload = unknown>() =>
  (endpoint: Endpoint<Request>): Endpoint<Request> & { payload?: Payload } =>
    endpoint;

/** Ids can come from a push message, so each is one part of the path and no more. */
const path = (parts: TemplateStringsArray, ...ids: string[]) =>
  String.raw({ raw: parts }, ...ids.map(encodeURIComponent));

/**
 * Only the id is encoded, so rest has to be a fixed ending: "a/b" with "/like" gives
 * /feed/post/a%2Fb/like. Used directly as a path it gets the request alone, and rest stays empty.
 */
const post = ({ postId }: { postId: string }, rest = '') => path`/feed/post/${postId}` + rest;
const comment = ({ postId, commentId }: { postId: string; commentId: string }, rest = '') =>
  path`/feed/post/${postId}/comment/${commentId}` + rest;

/**
 * { page: 2, pageSize: 10 } becomes { page: 2, page_size: 10 }. Other fields of the request are
 * dropped, so a query that needs them adds them itself.
 */
const paged = ({ page, pageSize }: { page?: number; pageSize?: number }) => ({ page, page_size: pageSize });
/**
 * A list travels as one JSON text: a and b give ["a","b"]. An empty list gives undefined, the same
 * as no list, and not "[]".
 */
const listed = (items: readonly unknown[] | undefined) => (items?.length ? JSON.stringify(items) : undefined);

/** The service's calls. The client has an operation for each, under the same name. */
export const operations = {
  getMemberState: call<void, MemberState>()({
    path: '/community/member/state',
    log: 'Error while getting member state:',
  }),
  getCommunityConfigurations: call<void, { communityConfigurations?: CommunityConfig[] }>()({
    path: '/community/configurations',
    log: 'Error while getting configuration',
  }),
  editProfile: call<requests.EditProfileRequest>()({
    method: 'PUT',
    path: '/community/member/profile',
    log: 'Error while editing the profile:',
  }),
  getAllMembers: call<requests.GetAllMembersRequest>()({
    path: '/community/member',
    // Only the page is passed on, whatever else the request holds.
    query: ({ page }) => ({ page }),
    log: 'Error while members',
  }),
  getTaggingList: call<requests.GetTaggingListRequest, { members?: ServedUser[] }>()({
    path: '/community/tag',
    // search_name is present even without a name, unlike the search of getTopics, which becomes
    // undefined when empty.
    query: (request) => ({ ...paged(request), search_name: request.searchName ?? '' }),
    log: 'Error while getting tagging list:',
  }),

  getFeed: call<requests.GetFeedRequest, PostsPage>()({
    path: '/feed/universal',
    query: (request) => ({ ...paged(request), topic_ids: listed(request.topicIds) }),
    log: 'Error while getting feed:',
  }),
  getPersonalisedFeed: call<requests.GetPersonalisedFeedRequest, PostsPage>()({
    path: '/feed/personalised',
    // A pageSize of 0 also becomes 20 because of the "||", while both flags are sent as false when
    // left out.
    query: ({ page, pageSize, shouldRecompute = false, shouldReorder = false }) => ({
      page,
      page_size: pageSize || 20,
      should_recompute: shouldRecompute,
      should_reorder: shouldReorder,
    }),
    log: 'Error while getting personalised feed:',
  }),
  searchPosts: call<requests.SearchPostsRequest, PostsPage>()({
    path: '/search/post',
    // The default of 10 applies only when pageSize is undefined; a 0 would be passed on, other
    // than in getPersonalisedFeed.
    query: ({ page, pageSize = 10, search, searchType }) => ({
      page,
      page_size: pageSize,
      search,
      search_type: searchType,
    }),
    log: 'Error while searching posts',
  }),
  postSeen: call<requests.PostSeenRequest>()({
    method: 'POST',
    path: '/feed/post/seen',
    log: 'Error while seen post',
  }),
  getTopics: call<requests.GetTopicsRequest, { topics?: CXTopic[] }>()({
    path: '/feed/topic',
    // The "||" makes false and empty texts undefined, so isEnabled: false asks the same as leaving
    // it out: this can't be used to list only disabled topics.
    query: (request) => ({
      ...paged(request),
      is_enabled: request.isEnabled || undefined,
      search: request.search || undefined,
      search_type: request.searchType || undefined,
      parent_ids: listed(request.parentIds),
      order_by: listed(request.orderBy),
    }),
    log: 'Error while getting topics:',
  }),
  updateUserTopics: call<requests.UpdateUserTopicsRequest>()({
    method: 'PATCH',
    path: ({ uuid }) => path`/feed/user/${uuid}/topics`,
    // Needed because the default body would turn topicsIds into topics_ids, and would add the
    // uuid, which is already in the path.
    body: ({ topicsIds }) => ({ topic_ids: topicsIds }),
    log: 'Error while updating user topics:',
  }),
  getUserTopics: call<requests.GetUserTopicsRequest>()({
    path: '/feed/user/topics',
    // The uuids go as one JSON text in a single parameter; an empty list is the same as none.
    query: ({ uuids }) => ({ uuids: listed(uuids) }),
    log: 'Error while getting user topics:',
  }),

  addPost: call<requests.AddPostRequest, PostAnswer>()({
    method: 'POST',
    path: '/feed/post',
    once: true,
    log: 'Error while posting feed :',
  }),
  decodeURL: call<requests.DecodeURLRequest, { ogTags?: OgTags }>()({
    path: '/helper/url',
    query: ({ url }) => ({ url }),
    log: 'Error while posting feed :',
  }),
  getPost: call<requests.GetPostRequest, PostAnswer>()({
    path: post,
    query: paged,
    brings: 'post',
    log: 'Error while getting post:',
  }),
  editPost: call<requests.EditPostRequest, PostAnswer>()({
    method: 'PUT',
    path: post,
    log: 'Error while editing post:',
  }),
  deletePost: call<requests.DeletePostRequest>()({
    method: 'DELETE',
    path: post,
    log: 'Error while deleting post:',
  }),
  likePost: call<requests.LikePostRequest>()({
    method: 'PUT',
    // Without a body of its own the request is sent too, so { postId: "p1" } goes as post_id
    // beside the path. Two quick taps on one post share this path and are sent in order.
    path: (request) => post(request, '/like'),
    once: true,
    log: 'Error while liking post:',
  }),
  pinPost: call<requests.PinPostRequest>()({
    method: 'PUT',
    path: (request) => post(request, '/pin'),
    once: true,
    log: 'Error while pinning post:',
  }),
  savePost: call<requests.SavePostRequest>()({
    method: 'PUT',
    path: (request) => post(request, '/save'),
    // Keeps the key as postId; the default body would send post_id.
    body: ({ postId }) => ({ postId }),
    once: true,
    log: 'Error while saving post:',
  }),
  hidePost: call<requests.HidePostRequest>()({
    method: 'PUT',
    path: (request) => post(request, '/hide'),
    // Sends no data at all. Leaving this function out would bring back the default body with
    // post_id.
    body: () => undefined,
    once: true,
    log: 'Error while hiding post:',
  }),
  getPostLikes: call<requests.GetPostLikesRequest, LikesPage>()({
    // The same address as likePost, but without a method: it reads the likes, and doesn't wait in
    // the queue of the PUT.
    path: (request) => post(request, '/like'),
    query: paged,
    log: 'Error while getting post likes:',
  }),

  getReportTags: call<requests.GetReportTagsRequest, { reportTags?: ReportTag[] }>()({
    path: '/community/report/tag',
    query: ({ type }) => ({ type }),
    log: 'Error while getting report tags:',
  }),
  postReport: call<requests.PostReportRequest>()({
    method: 'POST',
    path: '/community/report',
    once: true,
    log: 'Error while post report:',
  }),

  getComments: call<requests.GetCommentRequest, CommentAnswer>()({
    path: comment,
    query: paged,
    brings: 'comment',
    log: 'Error while getting comments:',
  }),
  addComment: call<requests.AddCommentRequest, CommentAnswer>()({
    method: 'POST',
    path: (request) => post(request, '/comment'),
    once: true,
    log: 'Error while adding comments:',
  }),
  replyComment: call<requests.ReplyCommentRequest, CommentAnswer>()({
    method: 'POST',
    // The commentId is that of the comment being answered: post p1 and comment c1 give
    // /feed/post/p1/comment/c1/comment.
    path: (request) => comment(request, '/comment'),
    once: true,
    log: 'Error while replying to comment:',
  }),
  editComment: call<requests.EditCommentRequest>()({
    method: 'PUT',
    path: comment,
    log: 'Error while editing comment:',
  }),
  deleteComment: call<requests.DeleteCommentRequest>()({
    method: 'DELETE',
    path: comment,
    log: 'Error while deleting comment:',
  }),
  likeComment: call<requests.LikeCommentRequest>()({
    method: 'PUT',
    path: (request) => comment(request, '/like'),
    once: true,
    log: 'Error while liking comment:',
  }),
  getCommentLikes: call<requests.GetCommentLikesRequest, LikesPage>()({
    path: (request) => comment(request, '/like'),
    query: paged,
    log: 'Error while getting comment likes:',
  }),

  getNotificationFeed: call<requests.GetNotificationFeedRequest, ActivitiesPage>()({
    path: '/feed/user/activity',
    query: paged,
    log: 'Error while getting notification feed:',
  }),
  markReadNotification: call<requests.MarkReadNotificationRequest>()({
    method: 'POST',
    path: ({ activityId }) => path`/feed/user/activity/${activityId}/mark_read`,
    // A form body, activity_id=a1 for the activity a1, instead of the default record. The id is in
    // the path as well.
    body: ({ activityId }) => new URLSearchParams({ activity_id: activityId }),
    log: 'Error while marking notification as read:',
  }),
  getUnreadNotificationCount: call<void, { count: number }>()({
    path: '/feed/user/activity/unread_count',
    log: 'Error while getting unread notification count:',
  }),

  submitPollVote: call<requests.SubmitPollVoteRequest>()({
    method: 'PUT',
    // The vote has a path of its own, so it doesn't wait for an addPollOption on the same poll,
    // whose path ends at the poll's id.
    path: ({ pollId }) => path`/poll/${pollId}/vote`,
    // A second vote may be refused.
    once: true,
    log: 'Error while submit poll',
  }),
  addPollOption: call<requests.AddPollOptionRequest>()({
    method: 'PUT',
    path: ({ pollId }) => path`/poll/${pollId}`,
    once: true,
    log: 'Error while add poll option',
  }),
  getPollVotes: call<requests.GetPollVotesRequest, PollVotesPage>()({
    path: ({ pollId }) => path`/poll/${pollId}/vote`,
    // The votes are joined by commas, a and b giving "a,b", and not written as JSON like the lists
    // that go through listed.
    query: (request) => ({ votes: request.votes.join(','), ...paged(request) }),
    log: 'Error while get poll votes',
  }),
};

/**
 * Taken from the value itself: an annotation on operations with a general type would lose the
 * names and the request and payload of each entry.
 */
type Operations = typeof operations;

/** A success without data has an empty record. */
export type FeedOperations = {
  /**
   * Both types are read back from what call declared. payload exists for this alone and is not set
   * at run time, as call returns the endpoint unchanged. getUnreadNotificationCount, declared with
   * void and a count, becomes a method that can be called without an argument and resolves to
   * CXFeedResponse<{ count: number }>.
   */
  [Name in keyof Operations]: Operations[Name] extends Endpoint<infer Request> & { payload?: infer Payload }
    ? (request: Request) => Promise<CXFeedResponse<Payload>>
    : never;
};
