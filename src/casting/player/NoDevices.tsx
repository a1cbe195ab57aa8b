/*
 * Fills the sheet of televisions when there is none to choose: a heading, announced as such by
 * screen readers, with a message in a paler colour below it.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

/**
 * Depends on the theme for the message's colour alone; the heading sets none here.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    text: { gap: 8, marginBottom: 12 },
    heading: { fontSize: 18, lineHeight: 25 },
    message: { fontSize: 15, lineHeight: 22, color: theme?.colors.white70 },
  });

export function NoDevices() {
  const { t } = useTranslation();
  const looks = useThemedStyles(styles);
  return (
    <View style={looks.text}>
      <StyledText
        accessibilityRole="header"
        weight="bold"
        style={looks.heading}
        testID="Chromecast__NoDevicesTest"
      >
        {t('chromecast.noDevice.heading')}
      </StyledText>
      <StyledText style={looks.message}>{t('chromecast.noDevice.message')}</StyledText>
    </View>
  );
}
