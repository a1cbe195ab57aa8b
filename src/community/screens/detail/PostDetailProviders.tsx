import type { ReactNode } from 'react';
import { UniversalFeedContextProvider } from '../feed/UniversalFeedContextProvider';
import type { FeedScreenProps } from '../routes';
import { PostDetailContextProvider } from './PostDetailContextProvider';

interface PostDetailProvidersProps extends FeedScreenProps<'PostDetail'> {
  children: ReactNode;
}

/** What an open post needs around it. A poll votes through the feed's. */
export const PostDetailProviders = ({ navigation, route, children }: PostDetailProvidersProps) => (
  <UniversalFeedContextProvider navigation={navigation}>
    <PostDetailContextProvider navigation={navigation} route={route}>
      {children}
    </PostDetailContextProvider>
  </UniversalFeedContextProvider>
);
