/*
 * Holds the smaller parts of the store: the loader and toast, the logged-in member, the post being
 * composed, the likes of one post or comment, and the notifications. Each reducer starts from a
 * constant that doubles as its empty state and returns the same object for actions it doesn't
 * handle. Likes and notifications also keep a taken value, which answers must pass before they are
 * stored and which a clear or a new first page renews.
 */
import { convertNotificationsFeed, convertToCXLikesList } from './convert';
import type {
  CreatePostSliceState,
  LoaderSliceState,
  LoginSliceState,
  NotificationSliceState,
  PostLikesSliceState,
} from './state';
import type { StoredAction } from './storedAction';
import { emptied, isFurtherPage, isNewestFirstPage, nothingTaken, replaced } from './taken';

const noLoader: LoaderSliceState = { count: 0, isToast: false, message: '' };

export function loaderReducer(state = noLoader, action: StoredAction): LoaderSliceState {
  // Calls overlap, so they are counted: after two starts and one stop the count is 1 and a call is
  // still running.
  if (action.type === 'START_LOADING') return { ...state, count: state.count + 1 };
  // A stop without a start can't take the count below 0, which would swallow the next start.
  if (action.type === 'STOP_LOADING') return { ...state, count: Math.max(0, state.count - 1) };
  if (action.type === 'SHOW_TOAST') {
    // A toast without a message clears the previous text.
    return { ...state, isToast: action.body.isToast, message: action.body.message ?? '' };
  }
  return state;
}

const noMember: LoginSliceState = { memberRights: [] };

export function loginReducer(state = noMember, action: StoredAction): LoginSliceState {
  // Built on noMember and not on the state, so nothing of an earlier member remains, and an answer
  // without rights leaves an empty list.
  return action.type === 'MEMBER_STATE_SUCCESS' ? { ...noMember, ...action.body } : state;
}

/**
 * The fields that belong to one upload. They are kept apart from noPost so that UPLOAD_ATTACHMENTS
 * can reset them alone.
 */
const noUpload = {
  mediaAttachmemnts: [],
  linkAttachments: [],
  postContent: '',
  heading: '',
  topics: [],
  poll: undefined,
  metaData: undefined,
  isAnonymous: false,
  tempId: '',
};
const noPost: CreatePostSliceState = {
  ...noUpload,
  selectedTopics: [],
  disbaledTopics: [],
  predefinedTopics: [],
};

export function createPostReducer(state = noPost, action: StoredAction): CreatePostSliceState {
  switch (action.type) {
    case 'UPLOAD_ATTACHMENTS': {
      const {
        mediaAttachmentData: mediaAttachmemnts = [],
        linkAttachmentData: linkAttachments = [],
        postContentData: postContent = '',
        ...others
      } = action.body;
      // The order matters: noUpload first wipes the last upload, then the new values go on top. A
      // heading missing from the action thus becomes empty, while the selected topics and the
      // composed poll survive.
      return { ...state, ...noUpload, ...others, mediaAttachmemnts, linkAttachments, postContent };
    }
    case 'ADD_SELECTED_TOPICS':
      return { ...state, selectedTopics: action.body.topics };
    // feedReducer answers the same action by emptying its own selection.
    case 'CLEAR_SELECTED_TOPICS_FOR_CREATE_POST_SCREEN':
      return { ...state, selectedTopics: [] };
    case 'SET_PREDEFINED_TOPICS':
      return { ...state, predefinedTopics: action.body.topics };
    case 'SET_DISABLED_TOPICS':
      return { ...state, disbaledTopics: action.body.topics };
    case 'SET_POLL':
      return { ...state, pollAttachment: action.body.poll };
    case 'CLEAR_POLL':
      // Removes the poll being composed. The one already handed to an upload, in the poll field,
      // isn't touched.
      return { ...state, pollAttachment: undefined };
    case 'DECODE_URL_SUCCESS':
      return { ...state, ogTags: action.body.ogTags };
    default:
      return state;
  }
}

const noLikes: PostLikesSliceState = { postLike: [], totalLikes: 0, taken: nothingTaken };

export function postLikesReducer(state = noLikes, action: StoredAction): PostLikesSliceState {
  if (action.type === 'POST_LIKES_CLEAR') return { ...noLikes, taken: emptied(action) };
  if (action.type === 'POST_LIKES_SUCCESS' || action.type === 'COMMENT_LIKES_SUCCESS') {
    // An accepted answer replaces the whole list, as likes have no case for further pages. Answers
    // asked for before a clear are dropped.
    if (!isNewestFirstPage(state.taken, action)) return state;
    const { totalCount: totalLikes } = action.body;
    return { postLike: convertToCXLikesList(action.body), totalLikes, taken: replaced(action) };
  }
  return state;
}

const noNotifications: NotificationSliceState = {
  activities: [],
  activitiesCount: 0,
  countedAt: 0,
  taken: nothingTaken,
};

export function notificationReducer(state = noNotifications, action: StoredAction): NotificationSliceState {
  const { activities, activitiesCount } = state;
  switch (action.type) {
    case 'NOTIFICATION_FEED_SUCCESS': {
      if (!isFurtherPage(state.taken, action)) return state;
      // Activities shift between pages as new ones arrive: held [a, b] and a page [b, c] give [a,
      // b, c].
      const known = new Set(activities.map(({ id }) => id));
      const page = convertNotificationsFeed(action.body).filter(({ id }) => !known.has(id));
      return { ...state, activities: [...activities, ...page] };
    }
    case 'NOTIFICATION_FEED_REFRESH_SUCCESS':
      if (!isNewestFirstPage(state.taken, action)) return state;
      return { ...state, activities: convertNotificationsFeed(action.body), taken: replaced(action) };
    case 'NOTIFICATION_FEED_CLEAR':
      return { ...state, activities: [], taken: emptied(action) };
    case 'READ_NOTIFICATION_STATE': {
      // Marks the activity as read at once. The unread count waits for the service's confirmation
      // below.
      const read = activities.map((activity) =>
        activity.id === action.body ? { ...activity, isRead: true } : activity,
      );
      return { ...state, activities: read };
    }
    case 'MARK_READ_NOTIFICATION_SUCCESS':
      // Read before the count, it isn't in it.
      if (action.asked && action.asked < state.countedAt) return state;
      return { ...state, activitiesCount: Math.max(0, activitiesCount - 1) };
    case 'UNREAD_NOTIFICATION_COUNT_SUCCESS':
      // Stores when the count was asked for, not when it came. For a count asked for at 8 and
      // answered at 12, a reading asked for at 6 is not subtracted again, but one asked for at 10
      // is.
      return { ...state, activitiesCount: action.body.count, countedAt: action.asked ?? action.at };
    default:
      return state;
  }
}
