/*
 * Shows one comment under the post, with a title in the community's own word for a comment, the
 * commenter's picture or initials, name, age and text. The comment comes ready from the post
 * context, and so does the highlight handed to MoreText. The host's postTopResponse styles come
 * after the defaults in each list and win where both set a value.
 */
import { View } from 'react-native';
import { nameInitials } from '../../client/text';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, WordAction } from '../../client/words';
import { CXProfilePicture } from '../kit/CXProfilePicture';
import { CXText } from '../kit/CXText';
import { Age } from '../text/Age';
import { MoreText } from '../text/MoreText';
import { useCXPostContext } from './CXPostContext';

/** The top comment, in its first lines. */
export function CXPostTopResponse() {
  const { post, highlight } = useCXPostContext();
  // A single comment despite the plural name. A post without one draws nothing, not even the
  // title; the context hook has to stay above this return, as React wants the same hooks on each
  // render.
  const comment = post.filteredComments;
  if (!comment) return null;

  const { text, secondaryText, separator } = themeColors();
  const host = STYLES.$POST_LIST_STYLE.postContent?.postTopResponse;
  const title = `Top ${communityWord('comment', WordAction.firstLetterCapitalSingular)}`;
  // Shared by the title and the commenter's name. The const assertion keeps the weight as the
  // literal '600'; widened to string, it would not fit React Native's text style type.
  const heavy = {
    color: text,
    fontSize: 16,
    fontFamily: STYLES.$FONT_TYPES.BOLD,
    fontWeight: '600',
  } as const;
  return (
    <View style={{ paddingHorizontal: 15, paddingBottom: 10 }}>
      <CXText textStyle={[heavy, { paddingVertical: 10 }, host?.heading]}>{title}</CXText>
      <View style={{ flexDirection: 'row', gap: 10 }}>
        <CXProfilePicture
          size={40}
          imageUrl={comment.user.imageUrl}
          fallbackText={{
            children: nameInitials(comment.user.name),
            textStyle: host?.profilePictureFallbackTextStyle,
          }}
        />
        <View
          style={[{ flex: 1, padding: 10, borderRadius: 10, backgroundColor: separator }, host?.commentBox]}
        >
          <CXText maxLines={2} textStyle={[heavy, host?.commentUserNameStyle]}>
            {comment.user.name}
          </CXText>
          <Age
            time={comment.createdAt}
            textStyle={[
              { marginBottom: 5, color: secondaryText, fontSize: 12, fontWeight: '400' },
              host?.commentTimeStampStyle,
            ]}
          />
          <MoreText
            text={comment.text}
            highlight={highlight}
            textStyle={[{ color: text }, host?.commentTextStyle]}
            moreStyle={{ color: text, fontWeight: '400' }}
            isMoreDisabled
          />
        </View>
      </View>
    </View>
  );
}
