/*
 * Joins the likes screen: the provider loads by the route's params, and the list below reads its
 * context.
 */
import type { FeedScreenProps } from '../routes';
import { PostLikesList } from './PostLikesList';
import { PostLikesListContextProvider } from './PostLikesListContextProvider';

export const CXLikesScreen = (props: FeedScreenProps<'PostLikesList'>) => (
  <PostLikesListContextProvider {...props}>
    <PostLikesList />
  </PostLikesListContextProvider>
);
