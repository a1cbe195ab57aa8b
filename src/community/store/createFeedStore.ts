/*
 * Builds the store of one client: the slices' reducers behind a middleware that numbers actions
 * and carries out calls. A plain action gets its number and goes on to the reducers. A call stays
 * in the middleware, which checks the connection, asks the client, stores the answer under its
 * success type and resolves to the payload or to what went wrong.
 */
import { applyMiddleware, combineReducers, legacy_createStore as createStore, type Middleware } from 'redux';
import { dialog } from '@/platform/dialog';
import { network } from '@/platform/network';
import type { CXFeedClient } from '../client/CXFeedClient';
import { type CXFeedResponse, isGone } from '../client/CXFeedResponse';
import { NO_CONNECTION } from '../client/constants';
import { CALL_API, type CXAction, type CXCallAction } from './actions';
import { feedReducer } from './feedReducer';
import { postDetailReducer } from './postDetailReducer';
import {
  createPostReducer,
  loaderReducer,
  loginReducer,
  notificationReducer,
  postLikesReducer,
} from './sliceReducers';

const reducer = combineReducers({
  feed: feedReducer,
  login: loginReducer,
  loader: loaderReducer,
  postDetail: postDetailReducer,
  createPost: createPostReducer,
  postLikes: postLikesReducer,
  notification: notificationReducer,
});

/** The service may take a new post or an edit without sending it back. */
const isWithoutPost = ({ type, body }: CXAction) =>
  (type === 'CREATE_POST_SUCCESS' || type === 'EDIT_POST_SUCCESS') && !body.post;

/** The post that a call is about; nothing where it is about one of its comments, which can be gone alone. */
function findOnlyPost(request: unknown) {
  const { postId, commentId } = (request ?? {}) as { postId?: string; commentId?: string };
  return commentId ? undefined : postId;
}

/** Numbers all actions, and makes the calls among them on the client of this store. */
function apiMiddleware(client: CXFeedClient): Middleware {
  let count = 0;
  // Keeps calls that fail together from opening a dialog each; closing the dialog allows the next.
  let isAlertOpen = false;

  async function isOnline() {
    // Only a definite `false` counts as offline; an unknown state lets the call go ahead.
    if ((await network.isConnected()) !== false) return true;
    if (!isAlertOpen) {
      isAlertOpen = true;
      const onClose = () => {
        isAlertOpen = false;
      };
      dialog.show({ title: '', message: NO_CONNECTION, onClose });
    }
    return false;
  }

  return () => (next) => {
    // `at` orders all actions, and `asked` tells when an answer's call began. If a call is number
    // 5 and a like number 6, the answer arrives as 7 with `asked` 5, which shows that the like
    // came after the question.
    const store = (action: CXAction, asked?: number) => next({ ...action, at: ++count, asked });

    async function makeCall({ operation, request, success, showLoader }: CXCallAction) {
      const asked = ++count;
      if (showLoader) store({ type: 'START_LOADING' });
      try {
        if (!(await isOnline())) return undefined;
        const response: CXFeedResponse = await client[operation](request as never);
        if (!response.success) {
          const gone = isGone(response) && findOnlyPost(request);
          if (gone) store({ type: 'DELETE_POST_STATE', body: gone });
          return response;
        }
        const answer = { type: success, body: response.data } as CXAction;
        // An answer held back here is still returned to the caller.
        if (success && !isWithoutPost(answer)) store(answer, asked);
        return response.data;
      } catch (error) {
        console.warn(`What "${operation}" was answered can't be read:`, (error as Error).message);
        // Returned and not thrown, so callers must look at the result: a `catch` of theirs won't
        // run.
        return error;
      } finally {
        if (showLoader) store({ type: 'STOP_LOADING' });
      }
    }

    return (action) =>
      (action as CXCallAction).type === CALL_API
        ? makeCall(action as CXCallAction)
        : store(action as CXAction);
  };
}

export const createFeedStore = (client: CXFeedClient) =>
  createStore(reducer, undefined, applyMiddleware(apiMiddleware(client)));
