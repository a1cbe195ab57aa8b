/*
 * Draws the text of the post in context, with the search text marked and the theme's line limit
 * applied.
 */
import { View } from 'react-native';
import { STYLES } from '../../client/theme';
import { MoreText } from '../text/MoreText';
import { useCXPostContext } from './CXPostContext';

export function CXPostContent() {
  const { post, highlight } = useCXPostContext();
  // Read at each render, so later theme changes count. A `visibleLines` of 0 becomes undefined
  // below, like an absent one.
  const { visibleLines, textStyle, showMoreText, postContentViewStyle } =
    STYLES.$POST_LIST_STYLE.postContent ?? {};
  return (
    <View style={[postContentViewStyle, { paddingHorizontal: 16, paddingTop: 15, paddingBottom: 10 }]}>
      <MoreText
        text={post.text}
        highlight={highlight}
        lines={visibleLines || undefined}
        textStyle={textStyle}
        moreStyle={[{ fontWeight: '400' }, showMoreText?.textStyle]}
      />
    </View>
  );
}
