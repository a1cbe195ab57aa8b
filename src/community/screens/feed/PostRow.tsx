import { memo } from 'react';
import { TouchArea } from '@/platform/touchArea';
import { themeColors } from '../../client/theme';
import { CXPost } from '../../views/card/CXPost';
import type { CXPostProps } from '../../views/card/CXPostContext';
import type { PostMethods } from '../../views/hostContexts';
import { pressedLook } from '../../views/kit/CXButton';
import type { PostsOfList } from './postActions';

export interface PostRowProps extends Omit<CXPostProps, 'headerProps' | 'footerProps' | 'mediaProps'> {
  /** Always the same record, so that a row is drawn again only for its own post. */
  own: Pick<
    PostsOfList,
    | 'onTapPost'
    | 'onOverlayMenuClick'
    | 'postLikeHandler'
    | 'savePostHandler'
    | 'onTapLikeCount'
    | 'onTapCommentCount'
  >;
  host: PostMethods;
}

/** One film at a time, also in the search, which lies over the feed. */
const mediaProps = { videoProps: { videoInFeed: true } };

/** A post's card among others: a press beside its buttons opens the post. */
export const PostRow = memo(function PostRow({ own, host, ...card }: PostRowProps) {
  const { id, isSaved, menuItems } = card.post;
  return (
    <TouchArea
      // Its buttons are to be reached one by one; the one for comments opens the post too.
      accessible={false}
      tabIndex={-1}
      testID="Post__Item"
      onPress={() => own.onTapPost(id)}
      style={({ pressed }) => [{ backgroundColor: themeColors().background }, pressed && pressedLook]}
    >
      <CXPost
        {...card}
        mediaProps={mediaProps}
        headerProps={{
          onOverlayMenuClick: (event) =>
            host.onOverlayMenuClickProp
              ? host.onOverlayMenuClickProp(event, menuItems, id)
              : own.onOverlayMenuClick(event, id),
        }}
        footerProps={{
          likeIconButton: { onTap: () => (host.postLikeHandlerProp ?? own.postLikeHandler)(id) },
          saveButton: { onTap: () => (host.savePostHandlerProp ?? own.savePostHandler)(id, isSaved) },
          likeTextButton: { onTap: () => (host.onTapLikeCountProps ?? own.onTapLikeCount)(id) },
          commentButton: { onTap: () => (host.onSelectCommentCountProp ?? own.onTapCommentCount)(id) },
          shareButton: { onTap: () => host.onSharePostClicked?.(id) },
        }}
      />
    </TouchArea>
  );
});
