/*
 * Puts the feed together in its question form, with headings, a top response and a footer of its
 * own. The order of the providers matters: PostListContextProvider reads the universal feed's
 * context, so UniversalFeedContextProvider has to enclose it.
 */
import { QnAPostFooter } from '../../views/card/QnAPostFooter';
import type { FeedScreenProps } from '../routes';
import { CXCreatePostButton } from './CXCreatePostButton';
import { CXFilterTopics } from './CXFilterTopics';
import { CXPostUploadIndicator } from './CXPostUploadIndicator';
import { CXUniversalFeedHeader } from './CXUniversalFeedHeader';
import { PostListContextProvider } from './PostListContextProvider';
import { PostsList } from './PostsList';
import { UniversalFeed } from './UniversalFeed';
import { UniversalFeedContextProvider } from './UniversalFeedContextProvider';

/**
 * Made once, outside the component, so that each render hands the list the same element and
 * doesn't make a memoised row draw again.
 */
const footer = <QnAPostFooter />;

/** A feed of questions: posts with a heading and their best answer. */
export const CXQnAFeedScreen = ({ navigation }: FeedScreenProps<'UniversalFeed'>) => (
  <UniversalFeedContextProvider navigation={navigation}>
    <PostListContextProvider navigation={navigation}>
      <UniversalFeed isHeadingEnabled isTopResponse>
        <CXUniversalFeedHeader />
        <CXFilterTopics />
        <CXPostUploadIndicator />
        <CXCreatePostButton customText="ASK QUESTION" />
        <PostsList cxPostCustomFooter={footer} />
      </UniversalFeed>
    </PostListContextProvider>
  </UniversalFeedContextProvider>
);
