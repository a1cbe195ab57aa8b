/*
 * Draws the button that leads to a bigger plan, shown as loading while the subscription is
 * fetched.
 */
import { useTranslation } from 'react-i18next';
import { Button } from '@/ui/buttons/Button';
import { useUpgradeToWatchHandler } from './useUpgradeToWatchHandler';

export function UpgradePlanButton({ testID }: { testID: string }) {
  const { t } = useTranslation();
  // Called below without an argument, so the press event can't pass for `origin`.
  const { onUpgradeToWatchPress, isLoadingSubscription } = useUpgradeToWatchHandler();
  return (
    <Button
      testID={testID}
      onPress={() => onUpgradeToWatchPress()}
      loading={isLoadingSubscription}
      outerContainerStyles={{ flexShrink: 1, marginRight: 16 }}
    >
      {t('common.upgradeToWatch')}
    </Button>
  );
}
