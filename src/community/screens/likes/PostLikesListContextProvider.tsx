/*
 * Loads who likes a post or a comment and shares it with the list below. The answer isn't taken
 * from the request: the actions are dispatched, the likes are read back from the store's
 * `postLikes`, and the request's result only tells whether it failed. Loading starts on mount,
 * with another id and when the connection returns.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useEffectEvent } from '@/common/useEffectEvent';
import { selectIsOnline } from '@/core/settings/selectors';
import { CXFeedAnalytics, Events } from '../../client/analytics';
import { hasFailed } from '../../client/CXFeedResponse';
import { commentLikes, postLikes } from '../../store/actions';
import { useAppDispatch, useAppSelector } from '../../store/ContextProvider';
import type { FeedScreenProps } from '../routes';
import { PostLikesListContext } from './PostLikesListContext';

/**
 * Both kinds of request ask for this one page of ten.
 */
const FIRST_PAGE = { page: 1, pageSize: 10 };

interface PostLikesListContextProviderProps extends FeedScreenProps<'PostLikesList'> {
  children: ReactNode;
}

/** Who likes a post; or a comment, where the route names its post too. */
export function PostLikesListContextProvider({
  navigation,
  route,
  children,
}: PostLikesListContextProviderProps) {
  // The params are a list: at 1 the id of the post or comment, at 2 the comment's post, which is
  // absent for a post.
  const { 1: id, 2: postOfComment } = route.params;
  const dispatch = useAppDispatch();
  const isOnline = useSelector(selectIsOnline);
  const { postLike, totalLikes } = useAppSelector((state) => state.postLikes);
  // True from the start, so that the first render doesn't claim there are no likes before anyone
  // has asked.
  const [isLoading, setIsLoading] = useState(true);
  const [isMissing, setIsMissing] = useState(false);

  const postLikesList = (postId: string) => dispatch(postLikes({ postId, ...FIRST_PAGE }));
  const commentLikesList = (commentId: string, postId: string) =>
    dispatch(commentLikes({ commentId, postId, ...FIRST_PAGE }));

  async function loadLikes() {
    setIsLoading(true);
    const answer = await (postOfComment ? commentLikesList(id, postOfComment) : postLikesList(id));
    setIsMissing(hasFailed(answer));
    setIsLoading(false);
  }
  // Lets the effect call the newest loadLikes without depending on it; the function is new at each
  // render and would otherwise start a load each time.
  const load = useEffectEvent(loadLikes);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another id has other likes
  useEffect(() => {
    // Offline nothing is asked, and isLoading stays true until the connection is back and this
    // runs again.
    if (isOnline) load();
  }, [isOnline, id]);

  const isPost = !postOfComment;
  useEffect(() => {
    // Apart from loading, so that a retry or a new connection doesn't count as another opening.
    if (isPost) CXFeedAnalytics.track(Events.LIKE_LIST_OPEN, { post_id: id });
  }, [isPost, id]);

  const value = {
    navigation,
    postLike,
    totalLikes,
    isLoading,
    isMissing,
    loadLikes,
    postLikesList,
    commentLikesList,
    handleScreenBackPress: () => navigation.goBack(),
  };
  return <PostLikesListContext value={value}>{children}</PostLikesListContext>;
}
