/*
 * Gives two search screens, each within the provider that CXFeedSearchScreen reads from. They
 * differ in what is searched, text or heading, and in the two card parts that the second turns on.
 */
import { SearchType } from '../../client/requests';
import type { FeedScreenProps } from '../routes';
import { CXFeedSearchScreen } from './CXFeedSearchScreen';
import { SearchedPostListContextProvider } from './SearchedPostListContextProvider';

/**
 * No host actions are passed, so back and clear use the provider's.
 */
export const CXSocialFeedSearchScreenWrapper = ({ navigation }: FeedScreenProps<'CXFeedSearchScreen'>) => (
  <SearchedPostListContextProvider navigation={navigation} searchType={SearchType.text}>
    <CXFeedSearchScreen />
  </SearchedPostListContextProvider>
);

/** For questions, which have headings. */
export const CXQnaFeedSearchScreenWrapper = ({ navigation }: FeedScreenProps<'CXFeedSearchScreen'>) => (
  <SearchedPostListContextProvider navigation={navigation} searchType={SearchType.heading}>
    <CXFeedSearchScreen isHeadingEnabled isTopResponse />
  </SearchedPostListContextProvider>
);
