/*
 * Draws the row under a feed post, with the like icon, likes count and comment button on the left,
 * save and share on the right. Counts and flags come from the post context, press handlers from
 * useFooterPresses, and the host's footer record is mixed into the default looks while rendering.
 * No state is kept here: a press goes out through the handlers, and a filled heart or a new count
 * appears once the context brings a changed post.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { clipString } from '../../client/text';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, countedWord, WordAction } from '../../client/words';
import { CXButton } from '../kit/CXButton';
import { useCXPostContext } from './CXPostContext';
import { cardIcon } from './cardIcon';
import { footerLooks, SaveAndShare, stateIcon, useFooterPresses } from './footerParts';

const LIKED = '#f4364c';
/** A community's own words can be long; "9999 Comments" is whole. */
const LONGEST = 14;
/** In points, for texts of the usual size. */
const WIDEST_LIKES = 100;
const WIDEST_COMMENTS = 180;

const looks = StyleSheet.create({
  row: { paddingHorizontal: 3, paddingVertical: 2 },
  like: { paddingLeft: 12 },
  action: { paddingHorizontal: 12 },
  // Large texts take two lines.
  counts: { flex: 1, flexWrap: 'wrap' },
  likes: { marginLeft: 0, paddingHorizontal: 0 },
  comments: { marginLeft: 5 },
  besideIcon: { marginLeft: 8 },
});

export function CXPostFooter() {
  const { post } = useCXPostContext();
  // A zero count is falsy and drops out of the text: the likes button then shows the bare word,
  // with trim removing the leading space, and the comment button reads "Add Comment". With 100000
  // comments the text has 15 characters, one over LONGEST, and becomes "100000 Comm...".
  const { isLiked, likesCount, commentsCount } = post;
  const { like, showLikes, comment } = useFooterPresses();
  const { secondaryText } = themeColors();
  // Scales the width limits with the user's text size: at a scale of 1.5 the likes button may be
  // 150 points wide and the comment button 270.
  const { fontScale } = useWindowDimensions();
  // Without a host record all four are undefined and the defaults hold. Order matters in the style
  // arrays below: the likes button puts the host's buttonStyle first, so the defaults win a
  // conflict, while the comment button puts it last, so there the host may even lift maxWidth.
  const { footerBoxStyle, likeIconButton, likeTextButton, commentButton } =
    STYLES.$POST_LIST_STYLE.footer ?? {};
  // A host's text style takes the place of this one whole; the two are not merged.
  const count = { ...footerLooks.count, color: secondaryText, fontFamily: STYLES.$FONT_TYPES.MEDIUM };
  const { firstLetterCapitalSingular, allSmallSingular } = WordAction;

  return (
    <View style={[footerLooks.row, looks.row, footerBoxStyle]}>
      <View style={[footerLooks.group, looks.counts]}>
        <CXButton
          accessibilityLabel={`${communityWord('like', firstLetterCapitalSingular)} ${communityWord('post', allSmallSingular)}`}
          accessibilityState={{ selected: isLiked }}
          testID="Post__LikeButton"
          hitSlop={0}
          onTap={like}
          icon={stateIcon(
            { drawing: 'Heart', isFilled: isLiked, color: isLiked ? LIKED : secondaryText },
            likeIconButton,
          )}
          isClickable={likeIconButton?.isClickable}
          buttonStyle={[footerLooks.button, looks.like, likeIconButton?.buttonStyle]}
        />
        <CXButton
          testID="Post__LikesButton"
          hitSlop={0}
          onTap={showLikes}
          text={{
            children: clipString(`${likesCount || ''} ${countedWord('like', likesCount)}`.trim(), LONGEST),
            textStyle: likeTextButton?.text ?? count,
          }}
          isClickable={likeTextButton?.isClickable}
          buttonStyle={[
            likeTextButton?.buttonStyle,
            footerLooks.button,
            looks.likes,
            { maxWidth: WIDEST_LIKES * fontScale },
          ]}
        />
        <CXButton
          testID="Post__CommentButton"
          hitSlop={0}
          onTap={comment}
          text={{
            children: clipString(
              `${commentsCount || 'Add'} ${countedWord('comment', commentsCount)}`,
              LONGEST,
            ),
            textStyle: commentButton?.text ?? [count, looks.besideIcon],
          }}
          icon={cardIcon({ drawing: 'Comment', color: secondaryText }, commentButton?.icon)}
          placement={commentButton?.placement}
          isClickable={commentButton?.isClickable}
          buttonStyle={[
            footerLooks.button,
            looks.comments,
            { maxWidth: WIDEST_COMMENTS * fontScale },
            commentButton?.buttonStyle,
          ]}
        />
      </View>
      <View style={footerLooks.group}>
        <SaveAndShare buttonStyle={looks.action} />
      </View>
    </View>
  );
}
