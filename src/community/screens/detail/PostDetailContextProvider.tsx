/*
 * Gathers the state and actions of one open post into the value of PostDetailContext, with the
 * provider of the comment field inside it. Loading, post actions and menus come from their own
 * hooks; kept here are the comments whose replies are open, the ref to the field and the way back.
 * The first route param is the key of OnePost, so a different id makes its local state anew.
 */
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { keyboard } from '@/platform/keyboard';
import { clearComments } from '../../store/actions';
import { useAppDispatch } from '../../store/ContextProvider';
import { usePostActions } from '../feed/usePostActions';
import { usePostMenu } from '../feed/usePostMenu';
import type { FeedScreenProps } from '../routes';
import { CommentInputContextProvider } from './CommentInputContextProvider';
import { type CommentInputHandle, PostDetailContext } from './PostDetailContext';
import { useCommentActions } from './useCommentActions';
import { useCommentMenu } from './useCommentMenu';
import { useOpenPost } from './useOpenPost';

interface PostDetailContextProviderProps extends FeedScreenProps<'PostDetail'> {
  children: ReactNode;
}

/** The post of the route, and what can be done with it and its comments. Another one begins anew. */
export const PostDetailContextProvider = (props: PostDetailContextProviderProps) => (
  <OnePost key={props.route.params[0]} {...props} />
);

function OnePost({ navigation, route, children }: PostDetailContextProviderProps) {
  const dispatch = useAppDispatch();
  const menu = usePostMenu(navigation);
  const { getCommentsReplies, commentLikeHandler } = useCommentActions();
  const commentInput = useRef<CommentInputHandle>(null);
  const [openReplies, setOpenReplies] = useState<readonly string[]>([]);

  const showReplies = useCallback(
    (commentId: string, isOpen: boolean) => {
      // The id is taken out before it is put in, so it is held once at most: with ['a', 'b'],
      // opening 'a' gives ['b', 'a'] and closing it gives ['b'].
      setOpenReplies((open) => [...open.filter((id) => id !== commentId), ...(isOpen ? [commentId] : [])]);
      // Opened again, they are loaded anew.
      if (!isOpen) dispatch(clearComments(commentId));
    },
    [dispatch],
  );

  const { showReportModal } = menu;
  useEffect(() => {
    if (!showReportModal) return;
    const report = (reportModalStatus: boolean) =>
      dispatch({ type: 'SET_REPORT_MODEL_STATUS_IN_POST_DETAIL', body: { reportModalStatus } });
    // The cleanup runs when the modal closes and also when the page goes away with it open, so the
    // store isn't left at true.
    report(true);
    return () => report(false);
  }, [showReportModal, dispatch]);

  const value = {
    navigation,
    route,
    ...useOpenPost(route.params[0]),
    ...usePostActions(),
    ...menu,
    ...useCommentMenu(),
    getCommentsReplies,
    commentLikeHandler,
    openReplies,
    showReplies,
    commentInput,
    handleScreenBackPress() {
      keyboard.dismiss();
      navigation.goBack();
    },
  };
  return (
    <PostDetailContext value={value}>
      <CommentInputContextProvider>{children}</CommentInputContextProvider>
    </PostDetailContext>
  );
}
