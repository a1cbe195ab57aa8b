/*
 * Types all the store's actions and builds the ones that other code dispatches. `Bodies` is the
 * table behind it all: the action union, the creators made by `plain` and the answers that `call`
 * accepts take their types from it, so a new action starts there. A plain action goes to the
 * reducers as it stands. A call carries the name of a client operation with its request; the
 * store's middleware runs it and, if a success type is named, stores the answer as the body of
 * that action.
 */
import type { UnsentAttachment } from '../client/CXFeedClient';
import type { CXFeedResponse } from '../client/CXFeedResponse';
import type { FeedOperations } from '../client/operations';
import type { CXFeedPostAttachment } from '../client/requests';
import type {
  ActivitiesPage,
  CommentAnswer,
  CXMember,
  CXTopic,
  LikesPage,
  MemberState,
  OgTags,
  PostAnswer,
  PostsPage,
  ReportTag,
} from '../client/served';
import type { CXComposedPoll } from './records';

interface NewComment {
  payload: {
    postId: string;
    newComment: string;
    /** Comes back with the service's answer. */
    tempId: string;
  };
  loggedInUser: CXMember;
}

interface NewReply extends NewComment {
  /**
   * `commentId` is the comment that gets the answer. `createComment` makes it the `parentId` and
   * sets level 1 in place of 0.
   */
  payload: NewComment['payload'] & { commentId: string };
}

interface CommentOfPost {
  postId: string;
  commentId: string;
  /** Of a reply: the comment that it answers. */
  parentId?: string;
}

/** What each action carries. Those ending in "_SUCCESS" bring the answer of a call, the others are dispatched. */
interface Bodies {
  /**
   * Many types share the body `PostsPage`. The request isn't stored with the answer, so the type
   * alone tells a reducer whether a page came from `getFeed`, `getTopicsFeed` or `refreshFeed`,
   * which run the same operation.
   */
  UNIVERSAL_FEED_SUCCESS: PostsPage;
  UNIVERSAL_FEED_REFRESH_SUCCESS: PostsPage;
  UNIVERSAL_TOPICS_FEED_SUCCESS: PostsPage;
  PERSONALISED_FEED_SUCCESS: PostsPage;
  PERSONALISED_FEED_REFRESH_SUCCESS: PostsPage;
  GET_SEARCHED_POSTS_SUCCESS: PostsPage;
  GET_PAGINATED_SEARCHED_POSTS_SUCCESS: PostsPage;
  /**
   * As an answer this and the next reach the reducers only with a post in them: the middleware
   * holds back those without one.
   */
  CREATE_POST_SUCCESS: PostAnswer;
  EDIT_POST_SUCCESS: PostAnswer;
  POST_DATA_SUCCESS: PostAnswer;
  POST_DATA_REFRESH_SUCCESS: PostAnswer;
  POST_COMMENTS_SUCCESS: CommentAnswer;
  CREATE_COMMENT_SUCCESS: CommentAnswer;
  CREATE_REPLY_SUCCESS: CommentAnswer;
  REPORT_TAGS_SUCCESS: { reportTags?: ReportTag[] };
  MEMBER_STATE_SUCCESS: MemberState;
  DECODE_URL_SUCCESS: { ogTags?: OgTags };
  POST_LIKES_SUCCESS: LikesPage;
  COMMENT_LIKES_SUCCESS: LikesPage;
  NOTIFICATION_FEED_SUCCESS: ActivitiesPage;
  NOTIFICATION_FEED_REFRESH_SUCCESS: ActivitiesPage;
  UNREAD_NOTIFICATION_COUNT_SUCCESS: { count: number };

  /** A post's id, as for the next three. Like, save and pin toggle: a second one takes the first back. */
  LIKE_POST_STATE: string;
  SAVE_POST_STATE: string;
  PIN_POST_STATE: string;
  /**
   * The middleware dispatches this too, when a call about a post is answered with the news that
   * the post is gone.
   */
  DELETE_POST_STATE: string;
  /** Takes the deletion back. */
  RESTORE_POST_STATE: string;
  /** The title is that of the menu's item from now on. */
  HIDE_POST_STATE: { postId: string; title: string };

  CREATE_COMMENT_STATE: NewComment;
  CREATE_REPLY_STATE: NewReply;
  /** Takes out a comment or reply that the service refused. */
  UNDO_COMMENT_STATE: { postId: string; tempId: string };
  /** With the former text and mark it takes an edit back. */
  EDIT_COMMENT_STATE: { commentId: string; commentText: string; isEdited?: boolean };
  LIKE_COMMENT_STATE: { commentId: string };
  DELETE_COMMENT_STATE: CommentOfPost;
  RESTORE_COMMENT_STATE: CommentOfPost;
  /** A comment's id: its loaded replies go. */
  CLEAR_COMMENT: string;
  /** The id of the post to show next; without one no answer is taken. */
  CLEAR_POST: string | undefined;

  CLEAR_SEARCH: undefined;
  SET_TOPICS: { topics: readonly CXTopic[] };
  SELECTED_TOPICS_FOR_UNIVERSAL_FEED_SCREEN: { topics: string[] };
  SELECTED_TOPICS_FOR_CREATE_POST_SCREEN: { topics: string[] };
  CLEAR_SELECTED_TOPICS_FOR_CREATE_POST_SCREEN: undefined;

  /** A post's id; an empty one stops all. */
  AUTO_PLAY_POST_VIDEO: string;
  STATUS_BAR_STYLE: { color: string };
  SET_MUTED_STATE: { mute: boolean };
  SET_PAUSED_STATUS: { paused: boolean };
  SET_CURRENT_ID_OF_VIDEO: { currentIdOfVideo: string };
  SET_REPORT_MODEL_STATUS_IN_POST_DETAIL: { reportModalStatus: boolean };
  SET_FLOW_TO_CREATE_POST_SCREEN: { flowToCreatePostScreen: boolean };
  SET_FLOW_TO_CAROUSEL_SCREEN: { flowToCarouselScreen: boolean };
  SET_FLOW_TO_POST_DETAIL_SCREEN: { flowToPostDetailScreen: boolean };
  SET_NOTIFICATION_COUNT: { notificationCount: number };
  REFRESH_FROM_ONBOARDING_SCREEN: { refresh: boolean };

  /** What is absent becomes empty. */
  UPLOAD_ATTACHMENTS: {
    mediaAttachmentData?: UnsentAttachment[];
    linkAttachmentData?: CXFeedPostAttachment[];
    postContentData?: string;
    heading?: string;
    topics?: string[];
    poll?: CXComposedPoll;
    metaData?: Record<string, unknown>;
    isAnonymous?: boolean;
    /** Of the post as the device keeps it. */
    tempId?: string;
  };
  ADD_SELECTED_TOPICS: { topics: string[] };
  SET_PREDEFINED_TOPICS: { topics: string[] };
  SET_DISABLED_TOPICS: { topics: CXTopic[] };
  SET_POLL: { poll: CXComposedPoll };
  CLEAR_POLL: undefined;

  POST_LIKES_CLEAR: undefined;
  NOTIFICATION_FEED_CLEAR: undefined;
  /** An activity's id. */
  READ_NOTIFICATION_STATE: string;
  /**
   * `unknown` takes an answer of whatever shape, so `SuccessOf` offers this type to the other
   * operations as well.
   */
  MARK_READ_NOTIFICATION_SUCCESS: unknown;

  /**
   * The middleware sends this and the next as a pair around a call with `showLoader`, whether the
   * call succeeds or not.
   */
  START_LOADING: undefined;
  STOP_LOADING: undefined;
  SHOW_TOAST: { isToast: boolean; message?: string };
}

export type CXActionTypes = keyof Bodies;

/**
 * Where `undefined` fits the body, `body` may be left out: `{ type: 'CLEAR_POLL' }` is whole,
 * while `{ type: 'LIKE_POST_STATE' }` doesn't compile without its id.
 */
type ActionOf<Type extends CXActionTypes> = {
  type: Type;
  /** Of one that toggles: what it turns to, where that isn't the other way round. */
  isOn?: boolean;
} & (undefined extends Bodies[Type] ? { body?: Bodies[Type] } : { body: Bodies[Type] });
/**
 * Builds one member for each type and joins them, so that a check of `type` also narrows `body`.
 * `isWithoutPost` relies on this to read `body.post`.
 */
export type CXAction = { [Type in CXActionTypes]: ActionOf<Type> }[CXActionTypes];

/**
 * The mark by which the middleware knows a call. It must differ from each key of `Bodies`, or a
 * plain action would be run as a call.
 */
export const CALL_API = 'Call API';

type Operation = keyof FeedOperations;
/**
 * Only the first parameter counts, since the middleware passes an operation a single argument.
 */
type RequestOf<Name extends Operation> = Parameters<FeedOperations[Name]>[0];
/**
 * Takes the payload out of the promise and of the response around it. An operation that resolves
 * to something else gives `never`.
 */
type PayloadOf<Name extends Operation> =
  Awaited<ReturnType<FeedOperations[Name]>> extends CXFeedResponse<infer Payload> ? Payload : never;
/** The actions that can bring such an answer. */
type SuccessOf<Payload> = {
  /**
   * Types that don't fit turn into `never` and so drop out of the union. The check goes by shape:
   * `UNIVERSAL_FEED_SUCCESS` and `PERSONALISED_FEED_SUCCESS` have the same body, so the compiler
   * won't notice if one stands in for the other.
   */
  [Type in CXActionTypes]: Type extends `${string}_SUCCESS`
    ? Payload extends Bodies[Type]
      ? Type
      : never
    : never;
}[CXActionTypes];

/** A call that the store makes: on its own shell's client, and only online. */
export interface CXCallAction<Payload = unknown> {
  type: typeof CALL_API;
  operation: Operation;
  /**
   * The tie between operation and request is checked in `call` and no longer visible here. An
   * action written by hand escapes that check, as the middleware casts the request.
   */
  request: unknown;
  /**
   * Without it the reducers hear nothing of the answer, and only the one who dispatched the call
   * gets it.
   */
  success?: CXActionTypes;
  showLoader: boolean;
  /** Nothing at runtime: what the dispatch resolves to. */
  payload?: Payload;
}

/**
 * Works in two steps: the first fixes the operation, the success type and perhaps the loader, the
 * second takes the request of each use. `always` wins over the caller, so `editPost(request,
 * false)` still shows the loader, while `getPost(request)` doesn't and `getPost(request, true)`
 * does.
 */
const call =
  <Name extends Operation>(
    operation: Name,
    success?: SuccessOf<PayloadOf<Name>>,
    always?: { loader: boolean },
  ) =>
  (request: RequestOf<Name>, showLoader = false): CXCallAction<PayloadOf<Name>> => ({
    type: CALL_API,
    operation,
    request,
    success,
    showLoader: always?.loader ?? showLoader,
  });

export const getDecodedUrl = call('decodeURL', 'DECODE_URL_SUCCESS');
export const addPost = call('addPost', 'CREATE_POST_SUCCESS');
export const editPost = call('editPost', 'EDIT_POST_SUCCESS', { loader: true });
export const getPost = call('getPost', 'POST_DATA_SUCCESS');
export const refreshPostDetail = call('getPost', 'POST_DATA_REFRESH_SUCCESS');
export const getComments = call('getComments', 'POST_COMMENTS_SUCCESS');
/**
 * Has no success type: the store changes through the plain actions ending in "_STATE", and the
 * caller learns from the promise whether the service agreed.
 */
export const likeComment = call('likeComment');
export const addComment = call('addComment', 'CREATE_COMMENT_SUCCESS');
export const replyComment = call('replyComment', 'CREATE_REPLY_SUCCESS');
export const deleteComment = call('deleteComment');
export const editComment = call('editComment');
/**
 * The list goes to the caller alone and is never put into the store by the middleware.
 */
export const getTaggingList = call('getTaggingList');
export const getNotificationFeed = call('getNotificationFeed', 'NOTIFICATION_FEED_SUCCESS');
export const refreshNotificationFeed = call('getNotificationFeed', 'NOTIFICATION_FEED_REFRESH_SUCCESS');
export const markReadNotification = call('markReadNotification', 'MARK_READ_NOTIFICATION_SUCCESS');
export const getUnreadNotificationCount = call(
  'getUnreadNotificationCount',
  'UNREAD_NOTIFICATION_COUNT_SUCCESS',
);
export const getFeed = call('getFeed', 'UNIVERSAL_FEED_SUCCESS');
export const getTopicsFeed = call('getFeed', 'UNIVERSAL_TOPICS_FEED_SUCCESS');
export const refreshFeed = call('getFeed', 'UNIVERSAL_FEED_REFRESH_SUCCESS');
export const getPersonalisedFeed = call('getPersonalisedFeed', 'PERSONALISED_FEED_SUCCESS');
export const refreshPersonalisedFeed = call('getPersonalisedFeed', 'PERSONALISED_FEED_REFRESH_SUCCESS');
/**
 * The same search as the next one. Which of them is dispatched decides under which type the page
 * is stored, whatever page the request asks for.
 */
export const getSearchedPosts = call('searchPosts', 'GET_SEARCHED_POSTS_SUCCESS');
export const getPaginatedSearchedPosts = call('searchPosts', 'GET_PAGINATED_SEARCHED_POSTS_SUCCESS');
export const likePost = call('likePost');
export const savePost = call('savePost');
export const pinPost = call('pinPost');
export const hidePost = call('hidePost');
export const deletePost = call('deletePost');
export const submitPollVote = call('submitPollVote');
export const addPollOption = call('addPollOption');
export const getReportTags = call('getReportTags', 'REPORT_TAGS_SUCCESS');
export const postReport = call('postReport');
export const postLikes = call('getPostLikes', 'POST_LIKES_SUCCESS');
export const commentLikes = call('getCommentLikes', 'COMMENT_LIKES_SUCCESS');
export const getMemberState = call('getMemberState', 'MEMBER_STATE_SUCCESS', { loader: true });

/**
 * The rest parameter makes the argument optional exactly where `ActionOf` makes the body so:
 * `clearPostDetail()` compiles, `showToastMessage()` doesn't. The cast is needed because the
 * compiler can't settle that condition while `Type` is still open.
 */
const plain =
  <Type extends CXActionTypes>(type: Type) =>
  (...[body]: undefined extends Bodies[Type] ? [body?: Bodies[Type]] : [body: Bodies[Type]]) =>
    ({ type, body }) as ActionOf<Type>;

export const showToastMessage = plain('SHOW_TOAST');
export const setUploadAttachments = plain('UPLOAD_ATTACHMENTS');
export const clearComments = plain('CLEAR_COMMENT');
export const clearPostDetail = plain('CLEAR_POST');
/**
 * Like the other handlers here it changes the state and sends nothing. The call, `addComment`, has
 * to be dispatched as well.
 */
export const addCommentStateHandler = plain('CREATE_COMMENT_STATE');
export const replyCommentStateHandler = plain('CREATE_REPLY_STATE');
export const editCommentStateHandler = plain('EDIT_COMMENT_STATE');
export const deleteCommentStateHandler = plain('DELETE_COMMENT_STATE');
export const notificationFeedClear = plain('NOTIFICATION_FEED_CLEAR');
export const notificationReadHandler = plain('READ_NOTIFICATION_STATE');
export const likePostStateHandler = plain('LIKE_POST_STATE');
export const savePostStateHandler = plain('SAVE_POST_STATE');
export const pinPostStateHandler = plain('PIN_POST_STATE');
export const hidePostStateHandler = plain('HIDE_POST_STATE');
export const deletePostStateHandler = plain('DELETE_POST_STATE');
export const autoPlayPostVideo = plain('AUTO_PLAY_POST_VIDEO');
export const postLikesClear = plain('POST_LIKES_CLEAR');
