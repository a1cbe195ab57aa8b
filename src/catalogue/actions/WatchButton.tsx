/*
 * Turns a decision made by the caller into one of three buttons: sign in, upgrade or watch. Only
 * the last uses `onPress`, `isLoading` and the label chosen here, as the other two bring their own
 * handlers. Each gets its own suffix to `prefixtestID`, which tells from outside which one was
 * drawn.
 */
import { useTranslation } from 'react-i18next';
import type { Asset } from '@/common/asset';
import { isAssetLiveType } from '@/common/live';
import { ButtonToDisplay } from '@/common/watchButton';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icons/Icon';
import { commonStyles } from '@/ui/theme/fixedStyles';
import { useThemedStyles } from '@/ui/theme/useTheme';
import { SignInToWatchButton } from './SignInToWatchButton';
import { UpgradePlanButton } from './UpgradePlanButton';

interface WatchButtonProps {
  asset: Asset;
  buttonToDisplay?: ButtonToDisplay;
  onPress: () => void;
  continueWatching?: boolean;
  isLoading?: boolean;
  isFinished?: boolean;
  prefixtestID: string;
}

export function WatchButton({
  asset,
  buttonToDisplay,
  onPress,
  continueWatching,
  isLoading,
  isFinished,
  prefixtestID,
}: WatchButtonProps) {
  const { t } = useTranslation();
  const { iconPrimary } = useThemedStyles(commonStyles);

  const getLabel = () => {
    // The order decides: a finished film with `continueWatching` reads "Watch Again", and an
    // unfinished channel with it reads "Watch live", not "Resume".
    if (isFinished) return t('common.watchAgain');
    if (isAssetLiveType(asset)) return t('common.watchLive');
    return t(continueWatching ? 'common.resume' : 'common.watch');
  };

  switch (buttonToDisplay) {
    case ButtonToDisplay.SIGN_IN_TO_WATCH:
      return <SignInToWatchButton testID={`${prefixtestID}__SignInToWatch`} />;
    case ButtonToDisplay.UPGRADE_TO_WATCH:
      return <UpgradePlanButton testID={`${prefixtestID}__UpgradeToWatch`} />;
    case ButtonToDisplay.WATCH:
      return (
        <Button
          testID={`${prefixtestID}__Watch`}
          onPress={onPress}
          loading={isLoading}
          icon={<Icon name={isFinished ? 'Replay' : 'Play'} width={18} color={iconPrimary.color} />}
          outerContainerStyles={{ flexShrink: 1, marginRight: 16 }}
        >
          {getLabel()}
        </Button>
      );
    // Also reached with `undefined`: without an action to offer, nothing is drawn.
    default:
      return null;
  }
}
