/*
 * Shows the shared post detail inside its providers, with none of its optional props set.
 */
import type { FeedScreenProps } from '../routes';
import { PostDetail } from './PostDetail';
import { PostDetailProviders } from './PostDetailProviders';

export const CXSocialFeedPostDetailScreen = (props: FeedScreenProps<'PostDetail'>) => (
  <PostDetailProviders {...props}>
    <PostDetail />
  </PostDetailProviders>
);
