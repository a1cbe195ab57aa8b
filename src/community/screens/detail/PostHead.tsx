/*
 * Renders the open post as a card, followed by a separator and the line that counts its comments.
 * Presses on the card are wired up here: menu, like and save go to the actions of the detail
 * context, a comment press reaches the text field through its ref, and sharing is left to the
 * host's callback. The host's own views and switches pass straight on to the card.
 */
import { View } from 'react-native';
import { messages } from '../../client/messages';
import { FeedScreenNames } from '../../client/screenNames';
import { STYLES, themeColors } from '../../client/theme';
import { countedWord } from '../../client/words';
import { postLikesClear } from '../../store/actions';
import { useAppDispatch } from '../../store/ContextProvider';
import type { CXPostViewData } from '../../store/records';
import { CXPost } from '../../views/card/CXPost';
import { usePostDetailCustomisableMethodsContext } from '../../views/hostContexts';
import { CXText } from '../../views/kit/CXText';
import { usePostDetail } from './PostDetailContext';

/** The open post, above its comments. */
export function PostHead({ post }: { post: CXPostViewData }) {
  const dispatch = useAppDispatch();
  const detail = usePostDetail();
  const host = usePostDetailCustomisableMethodsContext();
  const { id, isSaved, commentsCount } = post;
  const { separator, text } = themeColors();
  // An unset shouldHideSeparator shows the separator. commentCountHeadingText stands last in its
  // style array, so it overrides the defaults there.
  const { commentCountHeadingText, shouldHideSeparator } = STYLES.$POST_DETAIL_STYLE;

  // Clears the likes in the store first, so that the list doesn't open with those of another post.
  // The params go by position: the title, then the post's id.
  function showLikes() {
    dispatch(postLikesClear());
    detail.navigation.navigate(FeedScreenNames.POST_LIKES_LIST, [messages.POST_LIKES, id]);
  }

  // A comment press does nothing until the field has set its handle, nor a share press when the
  // host gave no callback. Videos play by themselves unless the style says false.
  return (
    <>
      <CXPost
        post={post}
        headerProps={{ onOverlayMenuClick: (event) => detail.onOverlayMenuClick(event, id) }}
        footerProps={{
          likeIconButton: { onTap: () => detail.postLikeHandler(id) },
          saveButton: { onTap: () => detail.savePostHandler(id, isSaved) },
          likeTextButton: { onTap: showLikes },
          commentButton: { onTap: () => detail.commentInput.current?.writeComment() },
          shareButton: { onTap: () => host.onSharePostClicked?.(id) },
        }}
        mediaProps={{
          videoProps: {
            autoPlay: STYLES.$POST_LIST_STYLE.media?.video?.autoPlay ?? true,
            videoInFeed: false,
          },
        }}
        isHeadingEnabled={host.isHeadingEnabled}
        isTopResponse={host.isTopResponse}
        customFooter={host.cxPostCustomFooter}
        hideTopicsView={host.hideTopicsView}
        customWidgetPostView={host.customWidgetPostView}
      />
      {!shouldHideSeparator && <View style={{ height: 11, backgroundColor: separator }} />}
      {commentsCount > 0 && (
        <CXText
          accessibilityRole="header"
          aria-level={2}
          selectable={false}
          textStyle={[
            {
              paddingHorizontal: 15,
              paddingTop: 20,
              paddingBottom: 5,
              color: text,
              fontFamily: STYLES.$FONT_TYPES.MEDIUM,
              fontWeight: '500',
            },
            commentCountHeadingText,
          ]}
        >
          {`${commentsCount} ${countedWord('comment', commentsCount)}`}
        </CXText>
      )}
    </>
  );
}
