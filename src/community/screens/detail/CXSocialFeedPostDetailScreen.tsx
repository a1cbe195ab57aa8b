import { UniversalFeedContextProvider } from '../feed/UniversalFeedContextProvider';
import type { FeedScreenProps } from '../routes';
import { CommentInputContextProvider } from './CommentInputContextProvider';
import { PostDetail } from './PostDetail';
import { PostDetailContextProvider } from './PostDetailContextProvider';

export const CXSocialFeedPostDetailScreen = (props: FeedScreenProps<'PostDetail'>) => (
  <UniversalFeedContextProvider navigation={props.navigation}>
    <PostDetailContextProvider key={props.route.params[0]} {...props}>
      <CommentInputContextProvider>
        <PostDetail />
      </CommentInputContextProvider>
    </PostDetailContextProvider>
  </UniversalFeedContextProvider>
);
