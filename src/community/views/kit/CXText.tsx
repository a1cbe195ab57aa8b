import { Text } from 'react-native';
import { STYLES, themeColors } from '../../client/theme';
import type { CXTextProps } from './props';

export const CXText = ({ textStyle, maxLines, selectable = true, ...props }: CXTextProps) => (
  <Text
    numberOfLines={maxLines}
    ellipsizeMode="tail"
    selectable={selectable}
    {...props}
    style={[{ color: themeColors().text, fontSize: 14, fontFamily: STYLES.$FONT_TYPES.LIGHT }, textStyle]}
  />
);
