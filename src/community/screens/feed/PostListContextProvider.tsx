/*
 * Loads the feed page by page and shares its posts, paging and actions with the list. fetchFeed
 * picks the request by feed type and page; loadFirstPage uses it when the topic filter or the
 * connection changes, and useFurtherPages for the pages after that. The page number and the end
 * flag live in the universal feed's context, so this provider has to stand inside that one.
 * shownTopics remembers whose posts have come: it decides whether a first load is needed and which
 * filter a failed change returns to.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { useEffectEvent } from '@/common/useEffectEvent';
import { selectIsOnline } from '@/core/settings/selectors';
import { hasFailed } from '../../client/CXFeedResponse';
import { SOMETHING_WENT_WRONG } from '../../client/constants';
import { FeedType } from '../../client/screenNames';
import {
  getFeed,
  getPersonalisedFeed,
  getTopicsFeed,
  refreshPersonalisedFeed,
  showToastMessage,
} from '../../store/actions';
import { useAppSelector, useFeedStore } from '../../store/ContextProvider';
import type { CXStoreState } from '../../store/state';
import type { FeedNavigation } from '../routes';
import { useIsInFront } from '../startup/useIsInFront';
import { PostListContext } from './PostListContext';
import { selectTopicFilter } from './topicFilter';
import { useUniversalFeed } from './UniversalFeedContext';
import { useFurtherPages } from './useFurtherPages';
import { useLateRefresh } from './useLateRefresh';
import { usePostsOfList } from './usePostsOfList';

interface PostListContextProviderProps {
  navigation: FeedNavigation;
  children: ReactNode;
}

const PAGE_SIZE = 20;
const selectFeedTaken = ({ feed }: CXStoreState) => feed.feedTaken;

/** The feed's list: its pages, and what can be done with its posts. */
export function PostListContextProvider({ navigation, children }: PostListContextProviderProps) {
  const { dispatch, getState, client } = useFeedStore();
  const feed = useUniversalFeed();
  const { predefinedTopics, feedType, postSeen, feedPageNumber, setFeedPageNumber } = feed;
  const { isPaginationStopped, setIsPaginationStopped } = feed;
  const isPersonalised = feedType === FeedType.PERSONALISED_FEED;
  const posts = usePostsOfList(navigation);
  const isInFront = useIsInFront();
  const isOnline = useSelector(selectIsOnline);
  const [feedFetching, setFeedFetching] = useState(true);
  // One set for the life of the provider, changed in place, so that noting a post causes no
  // render.
  const [seenPost] = useState(() => new Set<string>());

  const findTopics = () => predefinedTopics ?? selectTopicFilter(getState());

  async function fetchFeed(page: number) {
    const request = { page, pageSize: PAGE_SIZE };
    if (!isPersonalised) {
      // Both requests carry the same topic ids; only the first page has an action of its own.
      const get = page > 1 ? getFeed : getTopicsFeed;
      return dispatch(get({ ...request, topicIds: findTopics() }));
    }
    const isFirst = page <= 1;
    const get = isFirst ? refreshPersonalisedFeed : getPersonalisedFeed;
    // Only the first page asks for a new order. On a later one it could repeat or skip posts
    // beside the pages already held.
    const outcome = await dispatch(get({ ...request, shouldRecompute: isFirst, shouldReorder: isFirst }));
    // This runs after a failure too, and whoever waits for the page waits for it as well.
    await postSeen();
    return outcome;
  }

  /** The filter of the posts that are shown; absent while there are none. */
  const shownTopics = useRef<string[]>(undefined);
  // A ref and not state, because a second call before the next render has to see it.
  const isLoadingFirst = useRef(false);

  /** The first page, until it is that of the topics chosen last. */
  async function loadFirstPage() {
    // Compared by identity: an equal but new array counts as another filter and loads again.
    const isShown = () => shownTopics.current === findTopics();
    // A call during a load can simply return, since the loop below checks the filter again after
    // each page that comes.
    if (isLoadingFirst.current || isShown()) return;
    // There is nothing to take back, and the connection brings the next try.
    if (!isOnline && !shownTopics.current) return setFeedFetching(false);

    isLoadingFirst.current = true;
    setFeedFetching(true);
    let outcome: unknown;
    do {
      // Held from before the request, as the filter can change meanwhile. If A is loading when the
      // viewer chooses B, A is noted as shown, the check fails, and the loop goes on to fetch B.
      const topics = findTopics();
      outcome = await fetchFeed(1);
      if (hasFailed(outcome)) break;
      shownTopics.current = topics;
      setFeedPageNumber(1);
      setIsPaginationStopped(false);
    } while (!isShown());
    if (hasFailed(outcome) && shownTopics.current) {
      // If A is shown and B couldn't be loaded, the filter returns to A and matches the posts on
      // the page again.
      const body = { topics: shownTopics.current };
      dispatch({ type: 'SELECTED_TOPICS_FOR_UNIVERSAL_FEED_SCREEN', body });
      // Offline the store has said so.
      if (outcome) dispatch(showToastMessage({ isToast: true, message: SOMETHING_WENT_WRONG }));
    }
    isLoadingFirst.current = false;
    setFeedFetching(false);
  }

  // Selected here so that a new filter causes a render and sets off the effect; loadFirstPage
  // itself reads the state as it is at the call.
  const chosenTopics = useAppSelector(selectTopicFilter);
  const load = useEffectEvent(loadFirstPage);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another filter is another list
  useEffect(() => {
    load();
  }, [chosenTopics, isOnline]);

  useLateRefresh(selectFeedTaken, () => {
    // What is new stands on top.
    feed.listRef.current?.scrollToOffset({ offset: 0, animated: false });
    feed.onRefresh();
  });

  const furtherPages = useFurtherPages({
    page: feedPageNumber,
    setPage: setFeedPageNumber,
    isEnd: isPaginationStopped,
    setIsEnd: setIsPaginationStopped,
    async load(page) {
      const outcome = await fetchFeed(page);
      // A page without posts counts as an empty list, while a failure is passed on as it is.
      return hasFailed(outcome) ? outcome : (outcome.posts ?? []);
    },
    selectTaken: selectFeedTaken,
    countDeleted: ({ feed: { deletedPosts } }) => deletedPosts.length,
  });

  // What a search found is only of use on its own screen.
  useEffect(() => {
    if (isInFront) dispatch({ type: 'CLEAR_SEARCH' });
  }, [isInFront, dispatch]);

  const value = {
    ...posts,
    ...furtherPages,
    feedData: feed.feedData,
    feedPageNumber,
    setFeedPageNumber,
    feedFetching,
    setFeedFetching,
    fetchFeed,
    loadFirstPage,
    seenPost,
    saveSeenPost: () => client.setSeenPost([...seenPost]),
  };
  return <PostListContext value={value}>{children}</PostListContext>;
}
