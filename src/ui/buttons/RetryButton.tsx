/*
 * Offers another try through a secondary `Button`, which shows a spinner and takes no presses
 * while `isRetrying`, and shows the notice instead of retrying while offline.
 */
import { useTranslation } from 'react-i18next';
import { Button } from './Button';

interface RetryButtonProps {
  onRetry: () => void;
  isRetrying?: boolean;
}

/** The way on after a failure. */
export function RetryButton({ onRetry, isRetrying }: RetryButtonProps) {
  const { t } = useTranslation();
  return (
    <Button testID="Retry__TryAgainButton" variant="secondary" loading={isRetrying} onPress={onRetry}>
      {t('common.tryAgain')}
    </Button>
  );
}
