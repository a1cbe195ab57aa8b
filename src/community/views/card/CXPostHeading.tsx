/*
 * Shows the post's heading in bold through MoreText, passing on the context's highlight; the
 * host's postHeadingStyle comes last and so overrides the default text style, while the style of
 * the "more" part stays with the theme.
 */
import { View } from 'react-native';
import { STYLES, themeColors } from '../../client/theme';
import { MoreText } from '../text/MoreText';
import { useCXPostContext } from './CXPostContext';

export function CXPostHeading() {
  const { post, highlight } = useCXPostContext();
  const { text } = themeColors();
  return (
    <View style={{ paddingHorizontal: 16, paddingTop: 15 }}>
      <MoreText
        text={post.heading}
        highlight={highlight}
        textStyle={[
          { color: text, fontFamily: STYLES.$FONT_TYPES.BOLD, fontWeight: '600' },
          STYLES.$POST_LIST_STYLE.postContent?.postHeadingStyle,
        ]}
        moreStyle={{ color: text, fontFamily: STYLES.$FONT_TYPES.BOLD, fontWeight: '800' }}
      />
    </View>
  );
}
