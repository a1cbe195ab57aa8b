import type { CXStoreState } from '../../store/state';

/** As the viewer sees it: the open post first, then what a search found, then the feed. */
export function findPost({ feed, postDetail: { postDetail } }: CXStoreState, id: string) {
  if (postDetail?.id === id) return postDetail;
  return [...feed.searchedPosts, ...feed.feed].find((post) => post.id === id);
}
