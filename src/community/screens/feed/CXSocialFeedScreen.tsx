/*
 * Puts the feed together in its plain form, leaving headings, top response and footer at their
 * defaults. UniversalFeedContextProvider has to be the outer one, since PostListContextProvider
 * reads its context, and the header, the chips and the button inside do so too.
 */
import type { FeedScreenProps } from '../routes';
import { CXCreatePostButton } from './CXCreatePostButton';
import { CXFilterTopics } from './CXFilterTopics';
import { CXPostUploadIndicator } from './CXPostUploadIndicator';
import { CXUniversalFeedHeader } from './CXUniversalFeedHeader';
import { PostListContextProvider } from './PostListContextProvider';
import { PostsList } from './PostsList';
import { UniversalFeed } from './UniversalFeed';
import { UniversalFeedContextProvider } from './UniversalFeedContextProvider';

export const CXSocialFeedScreen = ({ navigation }: FeedScreenProps<'UniversalFeed'>) => (
  <UniversalFeedContextProvider navigation={navigation}>
    <PostListContextProvider navigation={navigation}>
      <UniversalFeed>
        <CXUniversalFeedHeader />
        <CXFilterTopics />
        <CXPostUploadIndicator />
        <CXCreatePostButton />
        <PostsList />
      </UniversalFeed>
    </PostListContextProvider>
  </UniversalFeedContextProvider>
);
