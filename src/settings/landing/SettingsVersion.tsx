/*
 * Prints the app's version, as the device module reports it, in small faded text.
 */
import { useTranslation } from 'react-i18next';
import { device } from '@/platform/device';
import { StyledText } from '@/ui/theme/StyledText';
import { useTheme } from '@/ui/theme/useTheme';

const look = { marginTop: 30, fontSize: 14, lineHeight: 20, opacity: 0.6 } as const;

export function SettingsVersion({ testID }: { testID: string }) {
  const { t } = useTranslation();
  const theme = useTheme();
  // Without a theme the font entry is undefined, which React Native ignores in a style array.
  return (
    <StyledText style={[theme?.fonts.light, look]} testID={testID}>
      {t('settings.version', { version: device.appVersion })}
    </StyledText>
  );
}
