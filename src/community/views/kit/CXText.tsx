import { Text } from 'react-native';
import { LinedText } from '@/platform/linedText';
import { STYLES, themeColors } from '../../client/theme';
import type { CXTextProps } from './props';

/** More than fits on any screen: browsers need seconds to break a word of thousands of letters into lines. */
const SIGNS_PER_LINE = 300;

export function CXText({
  textStyle,
  maxLines,
  selectable = true,
  onTextLayout,
  children,
  ...others
}: CXTextProps) {
  const isLimited = typeof children === 'string' && maxLines;
  const props = {
    numberOfLines: maxLines,
    ellipsizeMode: 'tail' as const,
    selectable,
    ...others,
    children: isLimited ? children.slice(0, maxLines * SIGNS_PER_LINE) : children,
    style: [{ color: themeColors().text, fontSize: 14, fontFamily: STYLES.$FONT_TYPES.LIGHT }, textStyle],
  };
  return onTextLayout ? <LinedText {...props} onTextLayout={onTextLayout} /> : <Text {...props} />;
}
