/*
 * Draws the row under a question: a bordered pill with the upvote icon and the likes count, then
 * the comment, save and share buttons. It uses the same press handlers, base looks and
 * SaveAndShare as the ordinary footer, so both react alike to a press and differ in layout,
 * wording and colours. Upvotes are the post's likes under another drawing; no separate count
 * exists here.
 */
import { StyleSheet, View } from 'react-native';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, countedWord, WordAction } from '../../client/words';
import { CXButton } from '../kit/CXButton';
import { useCXPostContext } from './CXPostContext';
import { cardIcon } from './cardIcon';
import { footerLooks, SaveAndShare, stateIcon, useFooterPresses } from './footerParts';

/**
 * Two buttons share the pill, so the border and background belong to the pill, and the buttons
 * inside are transparent to let it show. The row may wrap, with rowGap keeping the two groups
 * apart when they no longer fit side by side.
 */
const looks = StyleSheet.create({
  row: { flexWrap: 'wrap', rowGap: 8, paddingHorizontal: 20, paddingVertical: 10, borderTopWidth: 1 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 22,
  },
  upvote: { paddingHorizontal: 4, backgroundColor: 'transparent' },
  actions: { gap: 5 },
  besideIcon: { marginLeft: 8 },
});

/** Of a question: its upvotes on the left, its answers on the right. */
export function QnAPostFooter() {
  const { isLiked, likesCount, commentsCount } = useCXPostContext().post;
  const { like, showLikes, comment } = useFooterPresses();
  const { secondaryText, primary, separator } = themeColors();
  // An absent host record leaves these undefined, and the defaults below apply.
  const { footerBoxStyle, likeIconButton, likeTextButton, commentButton } =
    STYLES.$POST_LIST_STYLE.footer ?? {};
  const count = { ...footerLooks.count, color: secondaryText, fontFamily: STYLES.$FONT_TYPES.MEDIUM };
  // Stands before the number here, the other way round than in the ordinary footer: 12 likes read
  // as the plural word, a dot and 12, while at zero the word stands alone.
  const word = countedWord('like', likesCount);

  // The upvote's colour is set after stateIcon has merged the host's record, so the primary colour
  // wins over a host's; liked and not liked differ by the fill or the host's asset. The comment
  // button shows the bare number, or the community's word when the count is zero. In the likes
  // button the host's buttonStyle comes before the defaults and yields to them, whereas in the
  // icon and comment buttons it comes last.
  return (
    <View style={[footerLooks.row, looks.row, { borderColor: separator }, footerBoxStyle]}>
      <View
        style={[
          looks.pill,
          { backgroundColor: separator, borderColor: STYLES.$IS_DARK_THEME ? separator : '#c9d3dd' },
        ]}
      >
        <CXButton
          accessibilityLabel={communityWord('like', WordAction.firstLetterCapitalSingular)}
          accessibilityState={{ selected: isLiked }}
          testID="Post__LikeButton"
          hitSlop={0}
          onTap={like}
          icon={{
            ...stateIcon({ drawing: 'Upvote', isFilled: isLiked, width: 18, height: 18 }, likeIconButton),
            color: primary,
          }}
          isClickable={likeIconButton?.isClickable}
          buttonStyle={[footerLooks.button, looks.upvote, likeIconButton?.buttonStyle]}
        />
        <CXButton
          testID="Post__LikesButton"
          hitSlop={0}
          onTap={showLikes}
          text={{
            children: likesCount ? `${word} \u0387 ${likesCount}` : word,
            textStyle: likeTextButton?.text ?? count,
          }}
          isClickable={likeTextButton?.isClickable}
          buttonStyle={[likeTextButton?.buttonStyle, footerLooks.button, looks.upvote]}
        />
      </View>
      <View style={[footerLooks.group, looks.actions]}>
        <CXButton
          testID="Post__CommentButton"
          hitSlop={0}
          onTap={comment}
          text={{
            children: commentsCount || communityWord('comment', WordAction.firstLetterCapitalSingular),
            textStyle: commentButton?.text ?? [count, looks.besideIcon],
          }}
          icon={cardIcon({ drawing: 'Comment', color: secondaryText }, commentButton?.icon)}
          placement={commentButton?.placement}
          isClickable={commentButton?.isClickable}
          buttonStyle={[footerLooks.button, commentButton?.buttonStyle]}
        />
        <SaveAndShare iconSize={18} />
      </View>
    </View>
  );
}
