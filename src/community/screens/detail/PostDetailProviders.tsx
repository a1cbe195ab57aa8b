/*
 * Nests the context of the open post inside the feed's, both with the same navigation; in this
 * order the post's provider and the children can read the feed's context, which the reverse would
 * deny the provider.
 */
import type { ReactNode } from 'react';
import { UniversalFeedContextProvider } from '../feed/UniversalFeedContextProvider';
import type { FeedScreenProps } from '../routes';
import { PostDetailContextProvider } from './PostDetailContextProvider';

interface PostDetailProvidersProps extends FeedScreenProps<'PostDetail'> {
  children: ReactNode;
}

/** What an open post has around it, also for a host's own parts. */
export const PostDetailProviders = ({ navigation, route, children }: PostDetailProvidersProps) => (
  <UniversalFeedContextProvider navigation={navigation}>
    <PostDetailContextProvider navigation={navigation} route={route}>
      {children}
    </PostDetailContextProvider>
  </UniversalFeedContextProvider>
);
