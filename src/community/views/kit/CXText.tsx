import { Text } from 'react-native';
import { LinedText } from '@/platform/linedText';
import { STYLES, themeColors } from '../../client/theme';
import type { CXTextProps } from './props';

export function CXText({ textStyle, maxLines, selectable = true, onTextLayout, ...others }: CXTextProps) {
  const props = {
    numberOfLines: maxLines,
    ellipsizeMode: 'tail' as const,
    selectable,
    ...others,
    style: [{ color: themeColors().text, fontSize: 14, fontFamily: STYLES.$FONT_TYPES.LIGHT }, textStyle],
  };
  return onTextLayout ? <LinedText {...props} onTextLayout={onTextLayout} /> : <Text {...props} />;
}
