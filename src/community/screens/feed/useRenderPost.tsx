/*
 * Gives a list its render function and keeps that function the same for as long as the rows'
 * inputs are. Handlers, host settings, highlight and the host's own elements all pass through it
 * to PostRow.
 */
import { type ReactElement, useCallback, useMemo } from 'react';
import type { CXPostViewData } from '../../store/records';
import type { PostMethods } from '../../views/hostContexts';
import { PostRow, type PostRowProps } from './PostRow';

/** What a host puts into each card. */
export interface CardParts {
  cxPostCustomFooter?: ReactElement;
  customWidgetPostView?: ReactElement;
}

interface ListOfCards extends CardParts {
  list: PostRowProps['own'];
  host: PostMethods;
  highlight?: string;
}

/** Draws a list's posts, each again only when it has changed itself. */
export function useRenderPost({ list, host, highlight, ...parts }: ListOfCards) {
  const { cxPostCustomFooter, customWidgetPostView } = parts;
  // Taken out one by one, because usePostsOfList returns a new object at each render while these
  // functions stay the same. With list itself as a dependency, every render would give the rows
  // new props.
  const { onTapPost, onOverlayMenuClick, postLikeHandler, savePostHandler } = list;
  const { onTapLikeCount, onTapCommentCount } = list;
  const own = useMemo(
    () => ({
      onTapPost,
      onOverlayMenuClick,
      postLikeHandler,
      savePostHandler,
      onTapLikeCount,
      onTapCommentCount,
    }),
    [onTapPost, onOverlayMenuClick, postLikeHandler, savePostHandler, onTapLikeCount, onTapCommentCount],
  );

  // A host object or custom element that is created anew at each render changes this function too.
  return useCallback(
    ({ item }: { item: CXPostViewData }) => (
      <PostRow
        post={item}
        own={own}
        host={host}
        highlight={highlight}
        isHeadingEnabled={host.isHeadingEnabled}
        isTopResponse={host.isTopResponse}
        hideTopicsView={host.hideTopicsView}
        customFooter={cxPostCustomFooter}
        customWidgetPostView={customWidgetPostView}
      />
    ),
    [own, host, highlight, cxPostCustomFooter, customWidgetPostView],
  );
}
