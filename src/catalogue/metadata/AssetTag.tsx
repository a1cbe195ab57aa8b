/*
 * A short label is drawn in an outlined box that is as wide as its text. The caller's styles come
 * last in both lists and so win over the theme's: `LiveMetadata` turns the outline into a filled
 * badge this way.
 */
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { FONT_SCALE_LIMIT } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

interface AssetTagProps {
  label: string;
  extraStyle?: StyleProp<ViewStyle>;
  extraLabelStyle?: StyleProp<TextStyle>;
}

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    box: {
      alignSelf: 'flex-start',
      marginRight: 8,
      paddingVertical: 4,
      paddingHorizontal: 8,
      borderWidth: 1,
      borderColor: theme?.colors.white20,
      borderRadius: 4,
    },
    label: { fontSize: 10, lineHeight: 13, color: theme?.colors.white60 },
  });

/**
 * The system's text size enlarges the label only up to the limit; the box has no fixed height and
 * grows with it.
 */
export function AssetTag({ label, extraStyle, extraLabelStyle }: AssetTagProps) {
  const { box, label: labelStyle } = useThemedStyles(styles);
  return (
    <View style={[box, extraStyle]}>
      <StyledText maxFontSizeMultiplier={FONT_SCALE_LIMIT} style={[labelStyle, extraLabelStyle]}>
        {label}
      </StyledText>
    </View>
  );
}
