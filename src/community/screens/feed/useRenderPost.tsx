import { type ReactElement, useCallback, useMemo } from 'react';
import type { CXPostViewData } from '../../store/records';
import type { CXPostProps } from '../../views/card/CXPostContext';
import type { PostMethods } from '../../views/hostContexts';
import { PostRow, type PostRowProps } from './PostRow';

/** What a host puts into each card. */
export interface CardParts {
  cxPostCustomFooter?: ReactElement;
  customWidgetPostView?: ReactElement;
}

interface ListOfCards extends CardParts {
  list: PostRowProps['own'];
  polls: NonNullable<CXPostProps['pollHandlers']>;
  host: PostMethods;
  highlight?: string;
}

/** Draws a list's posts, each again only when it has changed itself. */
export function useRenderPost({ list, polls, host, highlight, ...parts }: ListOfCards) {
  const { cxPostCustomFooter, customWidgetPostView } = parts;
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
  const { setSelectedPollOptions, submitPoll, addPollOption } = polls;
  const pollHandlers = useMemo(
    () => ({ setSelectedPollOptions, submitPoll, addPollOption }),
    [setSelectedPollOptions, submitPoll, addPollOption],
  );

  return useCallback(
    ({ item }: { item: CXPostViewData }) => (
      <PostRow
        post={item}
        own={own}
        host={host}
        highlight={highlight}
        pollHandlers={pollHandlers}
        isHeadingEnabled={host.isHeadingEnabled}
        isTopResponse={host.isTopResponse}
        hideTopicsView={host.hideTopicsView}
        customFooter={cxPostCustomFooter}
        customWidgetPostView={customWidgetPostView}
      />
    ),
    [own, host, highlight, pollHandlers, cxPostCustomFooter, customWidgetPostView],
  );
}
