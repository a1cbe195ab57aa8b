/*
 * Says that something couldn't be loaded and offers to try again. It loads nothing itself: the
 * owner starts the retry in onRetry and reports its course through isRetrying.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useAnnouncement } from '@/platform/announce';
import { RetryButton } from '@/ui/buttons/RetryButton';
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
  // Used twice, so that what is announced is the same as what is shown.
  const message = t('errors.pageNotAvailable');
  return (
    <View {...useAnnouncement(message)} style={looks.block}>
      <StyledText style={looks.text}>{message}</StyledText>
      <RetryButton onRetry={onRetry} isRetrying={isRetrying} />
    </View>
  );
}
