import type { CXStoreState } from '../../store/state';

/** Each copy of a post, as the viewer sees them: the open post first, then what a search found, then the feed. */
export const findCopies = ({ feed, postDetail: { postDetail } }: CXStoreState, id: string) =>
  [postDetail ?? [], feed.searchedPosts, feed.feed].flat().filter((post) => post.id === id);

export const findPost = (state: CXStoreState, id: string) => findCopies(state, id)[0];
