/*
 * Draws the line under a comment or a reply: like icon, likes count, reply button and replies
 * count on the left, the edited mark and age on the right. The comment's level and the store's
 * answer on whether the user may comment decide which of them appear. The like, count and replies
 * buttons hand the comment's id to the caller's handlers; nothing is changed here, so new counts
 * arrive with a new comment prop.
 */
import { StyleSheet, View } from 'react-native';
import { PARENT_LEVEL_COMMENT } from '../../client/constants';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, countedWord, WordAction } from '../../client/words';
import { useAppSelector } from '../../store/ContextProvider';
import { cardIcon } from '../card/cardIcon';
import { CXButton } from '../kit/CXButton';
import { CXText } from '../kit/CXText';
import { Age } from '../text/Age';
import type { CXCommentItemProps } from './props';
import { selectMayComment } from './selectMayComment';

const LIKED = '#f4364c';

/**
 * The like button's margin of -4 cancels its horizontal padding of 4, which brings the heart flush
 * with the comment's text above it.
 */
const looks = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  group: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  // High enough for a thumb; the buttons stand side by side, so none reaches beyond itself.
  button: { minHeight: 44, paddingHorizontal: 4, borderWidth: 0, backgroundColor: 'transparent' },
  like: { marginLeft: -4 },
  dot: { width: 4, height: 4, marginHorizontal: 6, borderRadius: 2 },
});

export function CXCommentFooter({
  comment,
  likeIconButton,
  likeTextButton,
  replyTextProps,
  onTapReplies,
  repliesCountTextStyle,
  timeStampStyle,
}: CXCommentItemProps) {
  const mayComment = useAppSelector(selectMayComment);
  // The id is empty until the service has stored the comment. The like button is disabled for that
  // time, as its handler would have no id to work with.
  const { id, level, isLiked, likesCount, repliesCount, isEdited, createdAt } = comment;
  // Replies get neither a reply button nor a replies count, which keeps the thread two levels
  // deep.
  const isTopLevel = level === PARENT_LEVEL_COMMENT;
  const { secondaryText, primary } = themeColors();
  // The base for the texts of this line; callers' styles follow it in the lists below and override
  // it.
  const words = { color: secondaryText, fontSize: 13, fontFamily: STYLES.$FONT_TYPES.MEDIUM };
  // One element used in two places, which React allows because elements are never changed after
  // they are made.
  const dot = <View style={[looks.dot, { backgroundColor: secondaryText }]} />;
  // The liked state takes its asset from activeIcon alone. If that has none, the path is undefined
  // and cardIcon keeps the icon's iconUrl or the drawing, so the asset for the unliked state isn't
  // shown on a liked comment.
  const { icon, activeIcon } = likeIconButton ?? {};

  // Counts are compared with zero instead of being used as conditions, since a bare 0 would be
  // rendered as text inside a View. The dot before the replies count separates it from the reply
  // button and is left out when the user may not comment. The caller's replyTextProps are spread
  // before testID, text and buttonStyle, so the merged values below them hold. One reply reads "1
  // Reply", three read "3 Replies".
  return (
    <View style={looks.row}>
      <View style={looks.group}>
        <CXButton
          accessibilityLabel={communityWord('like', WordAction.firstLetterCapitalSingular)}
          accessibilityState={{ selected: isLiked }}
          testID="Comment__LikeButton"
          hitSlop={0}
          // The service has to know it first.
          isClickable={!!id}
          onTap={() => likeIconButton?.onTap?.(id)}
          icon={cardIcon(
            { drawing: 'Heart', isFilled: isLiked, color: isLiked ? LIKED : secondaryText },
            { ...icon, assetPath: (isLiked ? activeIcon : icon)?.assetPath },
          )}
          buttonStyle={[looks.button, looks.like]}
        />
        {likesCount > 0 && (
          <CXButton
            testID="Comment__LikesButton"
            hitSlop={0}
            onTap={() => likeTextButton?.onTap?.(id)}
            text={{ children: `${likesCount} ${countedWord('like', likesCount)}`, textStyle: words }}
            buttonStyle={looks.button}
          />
        )}
        {isTopLevel && mayComment && (
          <>
            <CXText aria-hidden selectable={false} textStyle={words}>
              {' | '}
            </CXText>
            <CXButton
              hitSlop={0}
              isClickable={!!id}
              {...replyTextProps}
              testID="Comment__ReplyButton"
              text={{
                ...replyTextProps?.text,
                children: replyTextProps?.text?.children ?? 'Reply',
                textStyle: [words, replyTextProps?.text?.textStyle],
              }}
              buttonStyle={[looks.button, replyTextProps?.buttonStyle]}
            />
          </>
        )}
        {isTopLevel && repliesCount > 0 && (
          <>
            {mayComment && dot}
            <CXButton
              testID="Comment__RepliesButton"
              hitSlop={0}
              onTap={() => onTapReplies?.(id)}
              text={{
                children: `${repliesCount} ${repliesCount > 1 ? 'Replies' : 'Reply'}`,
                textStyle: [words, { color: primary }, repliesCountTextStyle],
              }}
              buttonStyle={looks.button}
            />
          </>
        )}
      </View>
      <View style={looks.group}>
        {isEdited && (
          <>
            <CXText selectable={false} textStyle={[words, timeStampStyle]}>
              Edited
            </CXText>
            {dot}
          </>
        )}
        <Age time={createdAt} textStyle={[words, timeStampStyle]} />
      </View>
    </View>
  );
}
