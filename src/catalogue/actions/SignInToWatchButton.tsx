/*
 * Draws the button that leads to the sign-in. It supplies only looks, label and test id;
 * remembering the present screen and navigating are left to `useSignInToWatchHandler`, which needs
 * the redirect context above it.
 */
import { useTranslation } from 'react-i18next';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icons/Icon';
import { commonStyles } from '@/ui/theme/fixedStyles';
import { useThemedStyles } from '@/ui/theme/useTheme';
import { useSignInToWatchHandler } from './useSignInToWatchHandler';

export function SignInToWatchButton({ testID }: { testID: string }) {
  const { t } = useTranslation();
  const { onSignInToWatchPress } = useSignInToWatchHandler();
  const { iconPrimary } = useThemedStyles(commonStyles);
  return (
    <Button
      testID={testID}
      onPress={onSignInToWatchPress}
      icon={<Icon name="Play" width={18} color={iconPrimary.color} />}
      outerContainerStyles={{ flexShrink: 1, marginRight: 16 }}
    >
      {t('common.signIn')}
    </Button>
  );
}
