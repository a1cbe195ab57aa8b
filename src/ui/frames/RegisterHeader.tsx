/*
 * Sets the back arrow and a title side by side, both in the colour that the variant gives. Without
 * a title the arrow stands alone.
 */
import { View } from 'react-native';
import { colors, FONT_SCALE_LIMIT } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { CornerBackButton, type CornerBackButtonProps } from './CornerBackButton';

interface RegisterHeaderProps extends Pick<CornerBackButtonProps, 'goBackHandler' | 'testID'> {
  title?: string;
  variant?: 'light' | 'dark';
}

/**
 * `arrow` undoes the button's absolute place in the corner: it takes up room in the row, and the
 * title starts 16 after it. Where the button draws nothing, the title moves to the row's edge.
 */
const looks = {
  row: { flexDirection: 'row', gap: 16 },
  arrow: { position: 'relative', top: 0, left: 0 },
  title: { flex: 1, fontSize: 20, lineHeight: 26 },
} as const;

export function RegisterHeader({ title, variant = 'light', goBackHandler, testID }: RegisterHeaderProps) {
  const color = variant === 'light' ? colors.backgroundColor : 'white';
  return (
    <View style={looks.row}>
      <CornerBackButton color={color} goBackHandler={goBackHandler} testID={testID} style={looks.arrow} />
      {!!title && (
        <StyledText
          accessibilityRole="header"
          weight="bold"
          maxFontSizeMultiplier={FONT_SCALE_LIMIT}
          style={[looks.title, { color }]}
        >
          {title}
        </StyledText>
      )}
    </View>
  );
}
