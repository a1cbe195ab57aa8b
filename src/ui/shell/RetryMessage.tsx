import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { StyledText } from '@/ui/theme/StyledText';

interface RetryMessageProps {
  onRetry: () => void;
  isRetrying?: boolean;
}

const looks = {
  block: { alignItems: 'center', alignSelf: 'center', gap: 20, maxWidth: 420, padding: 24 },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
} as const;

/** In place of what failed to load. */
export function RetryMessage({ onRetry, isRetrying }: RetryMessageProps) {
  const { t } = useTranslation();
  return (
    <View accessibilityLiveRegion="polite" style={looks.block}>
      <StyledText style={looks.text}>{t('errors.pageNotAvailable')}</StyledText>
      <Button variant="secondary" loading={isRetrying} onPress={onRetry}>
        {t('common.tryAgain')}
      </Button>
    </View>
  );
}
