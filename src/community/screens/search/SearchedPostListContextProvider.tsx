/*
 * Turns the typed text into searches and offers the posts with their actions through the context.
 * A change of the trimmed text runs findPosts, which waits for a pause, clears the old posts and
 * asks for page 1; later pages come through useFurtherPages. The posts live in the store, while
 * the query, the page and the flags that choose the notice live here.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { useEffectEvent } from '@/common/useEffectEvent';
import { useNewestRun } from '@/common/useNewestRun';
import { wait } from '@/common/wait';
import { useRetryOnline } from '@/core/settings/useRetryOnline';
import { hasFailed } from '../../client/CXFeedResponse';
import type { SearchType } from '../../client/requests';
import { getPaginatedSearchedPosts, getSearchedPosts } from '../../store/actions';
import { useAppDispatch, useAppSelector } from '../../store/ContextProvider';
import type { CXStoreState } from '../../store/state';
import { useFurtherPages } from '../feed/useFurtherPages';
import { usePostsOfList } from '../feed/usePostsOfList';
import type { FeedNavigation } from '../routes';
import { SearchedPostListContext } from './SearchedPostListContext';

const PAGE_SIZE = 10;
const TYPING_PAUSE = 500;

interface ProviderProps {
  navigation: FeedNavigation;
  searchType: SearchType;
  children: ReactNode;
}

const selectSearchTaken = ({ feed }: CXStoreState) => feed.searchTaken;

/** Posts that hold the typed text, and what can be done with them. */
export function SearchedPostListContextProvider({ navigation, searchType, children }: ProviderProps) {
  const dispatch = useAppDispatch();
  const posts = usePostsOfList(navigation);
  const searchFeedData = useAppSelector(({ feed }) => feed.searchedPosts);
  const [searchPostQuery, setSearchPostQuery] = useState('');
  const [feedFetching, setFeedFetching] = useState(false);
  const [displayEmptyComponent, setDisplayEmptyComponent] = useState(false);
  const [page, setPage] = useState(1);
  const [isEnd, setIsEnd] = useState(false);
  const [hasBroken, setHasBroken] = useState(false);
  const beginRun = useNewestRun();
  // Adding a space to "tape" leaves this unchanged, so no new search starts.
  const search = searchPostQuery.trim();

  const request = (wanted: number) => ({ page: wanted, pageSize: PAGE_SIZE, search, searchType });

  async function findPosts() {
    // Begun before the pause, so that further typing overtakes a search that is still waiting as
    // well as one already sent.
    const run = beginRun();
    setHasBroken(false);
    setDisplayEmptyComponent(false);
    // An overtaken run returns without resetting this flag, so the new one does it.
    setFeedFetching(false);
    if (search) await wait(TYPING_PAUSE);
    if (run.aborted) return;
    // Also reached with an empty text, which skips the pause: erasing the query removes the posts
    // at once and sends nothing.
    dispatch({ type: 'CLEAR_SEARCH' });
    if (!search) return;
    setFeedFetching(true);
    const found = await dispatch(getSearchedPosts(request(1)));
    if (run.aborted) return;
    setFeedFetching(false);
    // The search before may have got to page 4; its page and its end don't hold for this one.
    setPage(1);
    setIsEnd(false);
    setHasBroken(hasFailed(found));
    // A failed request has found out nothing, so only a successful answer without posts counts as
    // empty.
    setDisplayEmptyComponent(!hasFailed(found) && !found.posts?.length);
  }
  // Lets the effect call the findPosts of the latest render and still depend on the text alone.
  const find = useEffectEvent(findPosts);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another text is another search
  useEffect(() => {
    find();
  }, [search]);
  useRetryOnline(hasBroken, findPosts);

  // An empty list counts as ended, so that no further page is asked for before the first has
  // brought posts.
  const furtherPages = useFurtherPages({
    page,
    setPage,
    isEnd: isEnd || !searchFeedData.length,
    setIsEnd,
    async load(wanted) {
      // A failure is handed on as it is; turned into an empty list, it would look like a page
      // without posts.
      const found = await dispatch(getPaginatedSearchedPosts(request(wanted)));
      return hasFailed(found) ? found : (found.posts ?? []);
    },
    selectTaken: selectSearchTaken,
    countDeleted: ({ feed: { deletedPosts } }) => deletedPosts.length,
  });

  // Later entries win: the paging members replace any of the same name in posts, and those listed
  // by name replace both.
  const value = {
    ...posts,
    ...furtherPages,
    searchType,
    searchFeedData,
    feedFetching,
    searchPostQuery,
    setSearchPostQuery,
    displayEmptyComponent,
    hasBroken,
    findPosts,
    onBackArrowPress: () => navigation.goBack(),
    // Emptying the text is enough, as the effect then clears the posts.
    onCrossPress: () => setSearchPostQuery(''),
  };
  return <SearchedPostListContext value={value}>{children}</SearchedPostListContext>;
}
