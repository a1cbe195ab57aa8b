/*
 * Draws a comment with its name, text, menu button and footer, and below it the replies when they
 * are opened. CXCommentItem and Replies call each other: the item shows Replies, which draws each
 * reply as a further item with fewer props, and that ends the nesting. Replies asks for its first
 * page by itself when none are loaded and for more at a press. Loaded replies come back through
 * the comment prop; the one state held here is whether a load is running.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEffectEvent } from '@/common/useEffectEvent';
import { MAX_DEFAULT_COMMENT_LINES, PARENT_LEVEL_COMMENT, VIEW_MORE_TEXT } from '../../client/constants';
import { STYLES, themeColors } from '../../client/theme';
import { cardIcon } from '../card/cardIcon';
import { CXButton } from '../kit/CXButton';
import { CXLoader } from '../kit/CXLoader';
import { CXText } from '../kit/CXText';
import { nameMenu } from '../menus/nameMenu';
import { MoreText } from '../text/MoreText';
import { CXCommentFooter } from './CXCommentFooter';
import type { CXCommentItemProps } from './props';

const looks = StyleSheet.create({
  comment: { paddingTop: 12, paddingHorizontal: 15, borderBottomWidth: 1, overflow: 'hidden' },
  name: { paddingBottom: 4, fontSize: 14, fontWeight: '800' },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  text: { width: '85%' },
  menu: { borderWidth: 0, backgroundColor: 'transparent' },
  replies: { marginLeft: 30 },
  loader: { margin: 10, marginBottom: 20 },
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  moreButton: { minHeight: 44, borderWidth: 0, backgroundColor: 'transparent' },
});

/** A comment with its replies, or one of these. */
export const CXCommentItem = memo(function CXCommentItem(props: CXCommentItemProps) {
  const { comment, menuIcon, commentContentProps, showMoreProps } = props;
  const { text, separator, background } = themeColors();
  const { MEDIUM, BOLD } = STYLES.$FONT_TYPES;
  // The frame, padding and background belong to the top level. For a reply the style is false,
  // which React Native ignores, so replies sit inside their parent's frame.
  const isTopLevel = comment.level === PARENT_LEVEL_COMMENT;
  // The line limit is the first one set among commentContentProps, commentMaxLines and the default
  // constant. The menu button needs at least one menu item and a caller that doesn't hide it.
  // Replies is mounted when they are made visible and unmounted when they are closed, so its
  // loading state starts afresh with each opening.
  return (
    <View style={isTopLevel && [looks.comment, { borderColor: separator, backgroundColor: background }]}>
      <CXText
        maxLines={2}
        textStyle={[looks.name, { color: text, fontFamily: BOLD }, props.commentUserNameStyle]}
      >
        {comment.user.name}
      </CXText>
      <View style={looks.content}>
        <View style={looks.text}>
          <MoreText
            text={comment.text}
            lines={commentContentProps?.maxLines ?? props.commentMaxLines ?? MAX_DEFAULT_COMMENT_LINES}
            textStyle={[{ color: text, fontSize: 14, fontFamily: MEDIUM }, commentContentProps?.textStyle]}
            more={showMoreProps?.children}
            moreStyle={[{ color: text, fontWeight: '800' }, showMoreProps?.textStyle]}
            selectable={commentContentProps?.selectable}
            onTextLayout={commentContentProps?.onTextLayout}
          />
        </View>
        {comment.menuItems.length > 0 && !props.hideThreeDotsMenu && (
          <CXButton
            accessibilityLabel={nameMenu(comment.user.name)}
            testID="Comment__MenuButton"
            onTap={(event) => {
              // The event and the comment go to the caller's menu handler first; the icon's own
              // handler follows and is given nothing.
              props.onCommentOverflowMenuClick?.(event, comment);
              menuIcon?.onTap?.();
            }}
            icon={cardIcon({ drawing: 'MoreVertical', width: 18, height: 18 }, menuIcon?.icon)}
            buttonStyle={looks.menu}
          />
        )}
      </View>
      <CXCommentFooter {...props} />
      {props.isRepliesVisible && comment.repliesCount > 0 && <Replies {...props} />}
    </View>
  );
});

/**
 * The names taken out here are used for loading and are not handed on. A reply receives just the
 * five props listed below, and without isRepliesVisible it can't open replies of its own.
 */
function Replies({ comment, onTapViewMore, viewMoreRepliesProps, ...props }: CXCommentItemProps) {
  const { id, replies, repliesCount } = comment;
  // While this is true the loader stands in place of the "more" button, so a second press can't
  // start another load.
  const [isLoading, setIsLoading] = useState(false);
  const isEmpty = replies.length === 0;

  // Awaiting the caller's promise keeps the loader up until the replies have been fetched. Without
  // a handler the await passes at once and the loader goes away again.
  async function load() {
    setIsLoading(true);
    await onTapViewMore?.(id);
    setIsLoading(false);
  }
  // The function is new at each render; listed as a dependency it would run the effect each time,
  // so the effect calls it through this wrapper instead.
  const loadFirst = useEffectEvent(load);
  // Runs when the replies are opened, and again if a filled list becomes empty. With some replies
  // already there nothing is fetched until the user asks for more.
  useEffect(() => {
    if (isEmpty) loadFirst();
  }, [isEmpty]);

  const { text, secondaryText } = themeColors();
  const { MEDIUM } = STYLES.$FONT_TYPES;
  // The temporary id comes first in the key, so a reply that carries one keeps its place in
  // React's tree after the service has given it a real id. With 3 of 10 replies loaded the row
  // shows the button and "3 of 10", and at 10 it disappears. An empty list shows no such row, as
  // its first load starts by itself.
  return (
    <View style={looks.replies}>
      {replies.map((reply) => (
        <CXCommentItem
          key={reply.tempId || reply.id}
          comment={reply}
          likeIconButton={props.likeIconButton}
          likeTextButton={props.likeTextButton}
          menuIcon={props.menuIcon}
          onCommentOverflowMenuClick={props.onCommentOverflowMenuClick}
          hideThreeDotsMenu={props.hideThreeDotsMenu}
        />
      ))}
      {isLoading && <CXLoader size={10} style={looks.loader} />}
      {!isLoading && !isEmpty && repliesCount > replies.length && (
        <View style={looks.more}>
          <CXButton
            testID="Comment__MoreRepliesButton"
            hitSlop={0}
            onTap={load}
            text={{
              children: viewMoreRepliesProps?.children ?? VIEW_MORE_TEXT,
              textStyle: [{ color: text, fontSize: 14, fontFamily: MEDIUM }, viewMoreRepliesProps?.textStyle],
            }}
            buttonStyle={looks.moreButton}
          />
          <CXText selectable={false} textStyle={{ color: secondaryText, fontSize: 12, fontFamily: MEDIUM }}>
            {`${replies.length} of ${repliesCount}`}
          </CXText>
        </View>
      )}
    </View>
  );
}
