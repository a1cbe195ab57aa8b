/*
 * Computes the state behind the feed, the post search and the switches of the screens around them.
 * Changes of a single post that findPostChange recognises are applied before the switch and go to
 * both lists, since one post can stand in either. Served pages must first pass a check against
 * feedTaken or searchTaken, and are then merged with what is held, so that overlaps and deleted
 * posts don't show. Deleting moves a post into deletedPosts, from which a restore puts it back. An
 * action without a case gives back the same state object.
 */
import { STYLES } from '../client/theme';
import { convertSingleFeedPost, convertUniversalFeedPosts } from './convert';
import { findPostChange, renewPost } from './postChanges';
import type { CXPostViewData } from './records';
import type { FeedSliceState } from './state';
import type { StoredAction } from './storedAction';
import { emptied, isFurtherPage, isNewestFirstPage, type Numbered, nothingTaken, replaced } from './taken';

const initialState: FeedSliceState = {
  feed: [],
  feedTaken: nothingTaken,
  searchedPosts: [],
  searchTaken: nothingTaken,
  deletedPosts: [],
  users: {},
  topics: {},
  reportTags: [],
  autoPlayVideoPostId: '',
  selectedTopicsForUniversalFeedScreen: [],
  selectedTopicsForCreatePostScreen: [],
  statusBarStyle: STYLES.$STATUS_BAR_STYLE.default,
  muteStatus: false,
  pauseStatus: false,
  currentIdOfVideo: '',
  reportModalOpenedInPostDetail: false,
  flowToCreatePostScreen: false,
  flowToCarouselScreen: false,
  flowToPostDetailScreen: false,
  notificationCount: 0,
  refreshScreenFromOnboardingScreen: false,
};

type Posts = CXPostViewData[];

/**
 * Gives -1 for a post that isn't in the list. The deletion records store that value, and insert
 * relies on it.
 */
const indexOf = (posts: Posts, id: string) => posts.findIndex((post) => post.id === id);

/** A list without the post stays the same object. */
const changePost = (posts: Posts, id: string, change: (post: CXPostViewData) => CXPostViewData) =>
  indexOf(posts, id) < 0 ? posts : posts.map((post) => (post.id === id ? change(post) : post));

/**
 * The state object is new even when neither list holds the post, but the lists themselves then
 * stay the same objects.
 */
const changeBoth = (
  state: FeedSliceState,
  id: string,
  change: (post: CXPostViewData) => CXPostViewData,
): FeedSliceState => ({
  ...state,
  feed: changePost(state.feed, id, change),
  searchedPosts: changePost(state.searchedPosts, id, change),
});

/**
 * Sets changedAt along with the count, so that renewPost keeps the count against answers asked for
 * earlier: a count changed at 6 outlasts an answer asked for at 4.
 */
const countComments = (state: FeedSliceState, postId: string, difference: number, changedAt: number) =>
  changeBoth(state, postId, (post) => ({
    ...post,
    commentsCount: post.commentsCount + difference,
    changedAt,
  }));

/** A first page takes the place of what was held. */
function replace(held: Posts, page: Posts, state: FeedSliceState, action: Numbered) {
  // For a post that wasn't held, indexOf gives -1, held[-1] is undefined and renewPost returns the
  // served post. Held posts that the page lacks are gone afterwards.
  const posts = page.map((post) => renewPost(held[indexOf(held, post.id)], post, action));
  // Appending to an empty list leaves just the deleted posts to filter out.
  return append([], posts, state);
}

/** Pages can overlap, since others post meanwhile; and a page may still hold what was just deleted. */
function append(held: Posts, page: Posts, { deletedPosts }: FeedSliceState) {
  // Held [d, c] and a page [c, b] give [d, c, b], with the held copy of c. If b is among the
  // deleted posts, the result is [d, c].
  const known = new Set([...held, ...deletedPosts.map(({ post }) => post)].map(({ id }) => id));
  return [...held, ...page.filter(({ id }) => !known.has(id))];
}

/**
 * An index of -1 says that the post wasn't in this list when it was deleted, so the list stays as
 * it is. A post that a page has brought back meanwhile isn't added twice. If the list has become
 * shorter than the index, slice puts the post at its end.
 */
const insert = (posts: Posts, post: CXPostViewData, index: number) =>
  index < 0 || indexOf(posts, post.id) >= 0 ? posts : [...posts.slice(0, index), post, ...posts.slice(index)];

export function feedReducer(state = initialState, action: StoredAction): FeedSliceState {
  // Has to come before the switch, which has no case for these actions and would return the state
  // unchanged.
  const change = findPostChange(action);
  if (change) return changeBoth(state, ...change);

  switch (action.type) {
    case 'UNIVERSAL_FEED_SUCCESS':
    case 'PERSONALISED_FEED_SUCCESS':
      // An answer that fails the check is dropped whole, its users and topics included.
      if (!isFurtherPage(state.feedTaken, action)) return state;
      return {
        ...state,
        feed: append(state.feed, convertUniversalFeedPosts(action.body), state),
        users: { ...state.users, ...action.body.users },
        topics: { ...state.topics, ...action.body.topics },
      };
    case 'UNIVERSAL_FEED_REFRESH_SUCCESS':
    case 'PERSONALISED_FEED_REFRESH_SUCCESS':
    case 'UNIVERSAL_TOPICS_FEED_SUCCESS':
      if (!isNewestFirstPage(state.feedTaken, action)) return state;
      // The users are replaced together with the list, while topics are merged, because posts
      // found by search or opened singly need theirs too.
      return {
        ...state,
        feed: replace(state.feed, convertUniversalFeedPosts(action.body), state, action),
        feedTaken: replaced(action),
        users: action.body.users ?? {},
        topics: { ...state.topics, ...action.body.topics },
      };
    case 'GET_SEARCHED_POSTS_SUCCESS':
      if (!isNewestFirstPage(state.searchTaken, action)) return state;
      return {
        ...state,
        searchedPosts: replace(state.searchedPosts, convertUniversalFeedPosts(action.body), state, action),
        searchTaken: replaced(action),
      };
    case 'GET_PAGINATED_SEARCHED_POSTS_SUCCESS':
      if (!isFurtherPage(state.searchTaken, action)) return state;
      return {
        ...state,
        searchedPosts: append(state.searchedPosts, convertUniversalFeedPosts(action.body), state),
      };
    case 'CLEAR_SEARCH':
      // Besides emptying the list, this renews searchTaken, against which answers still on their
      // way are checked.
      return { ...state, searchedPosts: [], searchTaken: emptied(action) };

    case 'CREATE_POST_SUCCESS': {
      const post = convertSingleFeedPost(action.body);
      // Filtering by id before prepending keeps the post single if a refresh has brought it
      // already.
      return {
        ...state,
        feed: [post, ...state.feed.filter(({ id }) => id !== post.id)],
        topics: { ...state.topics, ...action.body.topics },
      };
    }
    case 'EDIT_POST_SUCCESS':
    case 'POST_DATA_SUCCESS':
    case 'POST_DATA_REFRESH_SUCCESS': {
      // Copies in both lists are renewed, but a post that is in neither isn't added. Its topics
      // are stored all the same.
      const post = convertSingleFeedPost(action.body);
      const topics = { ...state.topics, ...action.body.topics };
      // The comments belong to the post's own screen.
      return changeBoth({ ...state, topics }, post.id, (held) => ({
        ...renewPost(held, post, action),
        replies: held.replies,
      }));
    }

    case 'DELETE_POST_STATE': {
      const { feed, searchedPosts, deletedPosts } = state;
      const id = action.body;
      const feedIndex = indexOf(feed, id);
      const searchIndex = indexOf(searchedPosts, id);
      // An index of -1 reads as undefined, so the search list serves as the second source. A post
      // third in the feed and absent from the search is recorded with feedIndex 2 and searchIndex
      // -1. Deleting it again finds nothing and adds no second record.
      const post = feed[feedIndex] ?? searchedPosts[searchIndex];
      if (!post) return state;
      return {
        ...state,
        feed: feed.filter((other) => other.id !== id),
        searchedPosts: searchedPosts.filter((other) => other.id !== id),
        deletedPosts: [...deletedPosts, { post, feedIndex, searchIndex }],
      };
    }
    case 'RESTORE_POST_STATE': {
      // Until this action comes, the record stays and keeps the post out of later pages. The
      // restored copy is the one held at deletion.
      const deleted = state.deletedPosts.find(({ post }) => post.id === action.body);
      if (!deleted) return state;
      return {
        ...state,
        feed: insert(state.feed, deleted.post, deleted.feedIndex),
        searchedPosts: insert(state.searchedPosts, deleted.post, deleted.searchIndex),
        deletedPosts: state.deletedPosts.filter((other) => other !== deleted),
      };
    }

    // A card counts comments, not replies.
    case 'CREATE_COMMENT_SUCCESS':
      // The feed waits for the service's confirmation, whereas postDetailReducer counts the
      // comment as soon as it is shown.
      return countComments(state, action.body.comment.postId, 1, action.at);
    case 'DELETE_COMMENT_STATE':
      // Deletion is counted at once, and the restore below adds the same 1 again. A parentId marks
      // a reply, which leaves the post's count alone.
      return action.body.parentId ? state : countComments(state, action.body.postId, -1, action.at);
    case 'RESTORE_COMMENT_STATE':
      return action.body.parentId ? state : countComments(state, action.body.postId, 1, action.at);

    case 'UNREAD_NOTIFICATION_COUNT_SUCCESS':
      return { ...state, notificationCount: action.body.count };
    case 'REPORT_TAGS_SUCCESS':
      return { ...state, reportTags: action.body.reportTags ?? [] };
    case 'SET_TOPICS': {
      // Keys the topics by id. On equal ids the later one wins, and new ones override those held.
      const topics = Object.fromEntries(action.body.topics.map((topic) => [topic.id, topic]));
      return { ...state, topics: { ...state.topics, ...topics } };
    }
    case 'SELECTED_TOPICS_FOR_UNIVERSAL_FEED_SCREEN':
      return { ...state, selectedTopicsForUniversalFeedScreen: action.body.topics };
    case 'SELECTED_TOPICS_FOR_CREATE_POST_SCREEN':
      return { ...state, selectedTopicsForCreatePostScreen: action.body.topics };
    case 'CLEAR_SELECTED_TOPICS_FOR_CREATE_POST_SCREEN':
      return { ...state, selectedTopicsForCreatePostScreen: [] };

    case 'AUTO_PLAY_POST_VIDEO':
      return { ...state, autoPlayVideoPostId: action.body };
    case 'STATUS_BAR_STYLE':
      return { ...state, statusBarStyle: action.body.color };
    case 'SET_MUTED_STATE':
      return { ...state, muteStatus: action.body.mute };
    case 'SET_PAUSED_STATUS':
      return { ...state, pauseStatus: action.body.paused };
    case 'SET_REPORT_MODEL_STATUS_IN_POST_DETAIL':
      return { ...state, reportModalOpenedInPostDetail: action.body.reportModalStatus };
    case 'REFRESH_FROM_ONBOARDING_SCREEN':
      return { ...state, refreshScreenFromOnboardingScreen: action.body.refresh };
    case 'SET_CURRENT_ID_OF_VIDEO':
    case 'SET_FLOW_TO_CREATE_POST_SCREEN':
    case 'SET_FLOW_TO_CAROUSEL_SCREEN':
    case 'SET_FLOW_TO_POST_DETAIL_SCREEN':
    case 'SET_NOTIFICATION_COUNT':
      // The body is spread as it is, so its keys must be the names of the state's fields.
      return { ...state, ...action.body };
    default:
      return state;
  }
}
