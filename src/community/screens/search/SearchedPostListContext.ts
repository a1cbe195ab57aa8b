/*
 * Types what the search provider offers to the screen below it, and makes the context with the
 * hook that reads it.
 */
import type { SearchType } from '../../client/requests';
import type { CXPostViewData } from '../../store/records';
import { createFeedContext } from '../../views/createFeedContext';
import type { PostsOfList } from '../feed/postActions';
import type { FeedNavigation } from '../routes';

/**
 * The setters for fetching and page number are left out, because the provider's own search sets
 * both.
 */
export interface SearchedPostListContextValues
  extends Omit<PostsOfList, 'setFeedFetching' | 'setFeedPageNumber'> {
  navigation: FeedNavigation;
  searchType: SearchType;
  searchFeedData: CXPostViewData[];
  /**
   * As typed, with its spaces; the provider trims it for searching.
   */
  searchPostQuery: string;
  setSearchPostQuery(query: string): void;
  /** The last search found nothing. */
  displayEmptyComponent: boolean;
  /** Nobody could say what there is. */
  hasBroken: boolean;
  /**
   * Starts again from the first page, after the same typing pause.
   */
  findPosts(): Promise<void>;
  onBackArrowPress(): void;
  onCrossPress(): void;
}

export const [SearchedPostListContext, useSearchedPostListContext] =
  createFeedContext<SearchedPostListContextValues>(
    'useSearchedPostListContext must be used within an SearchedPostListContextProvider',
  );
