/*
 * Confirms the owner by signing in once more with the social account that is already linked. The
 * work lies in `useSocialAuthentication`, which is told to reauthenticate and calls
 * `onConfirmationSuccess` when that succeeds. This component adds a button in the provider's
 * colours and a way to cancel.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { toName } from '@/auth/social/handleSocialError';
import { ProviderMark } from '@/auth/social/ProviderMark';
import { useSocialAuthentication } from '@/auth/social/useSocialAuthentication';
import { SocialLoginVariant } from '@/common/constants';
import type { SocialProvider } from '@/platform/socialSignIn/types';
import { Button } from '@/ui/buttons/Button';
import { StyledText } from '@/ui/theme/StyledText';
import { ConfirmationFrame } from './ConfirmationFrame';

interface ProfileSocialConfirmationProps {
  provider: SocialProvider;
  onConfirmationSuccess: () => void;
  /**
   * Set when the account has other methods as well; `Cancel` depends on it too, not just the
   * arrow.
   */
  onBackPress?: () => void;
  onClose: () => void;
}

/**
 * The radius of 11 is half of the mark's size of 22, which makes the white ground a circle. It
 * shows on Facebook's blue button and merges with the white one of the others.
 */
const looks = {
  content: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  // Facebook's sign leaves its letter open.
  sign: { borderRadius: 11, backgroundColor: 'white' },
  cancel: { marginTop: 16 },
} as const;

/**
 * Background and text colour belong together and are picked as a pair, so the label stays readable
 * on either button.
 */
const facebookColors = { backgroundColor: '#1877f2', color: 'white' };
const usualColors = { backgroundColor: 'white', color: '#1f1f1f' };

/** The account that is linked is asked for again. */
export function ProfileSocialConfirmation({
  provider,
  onConfirmationSuccess,
  onBackPress,
  onClose,
}: ProfileSocialConfirmationProps) {
  const { t } = useTranslation();
  // The variant makes this a check of the present account instead of a new sign-in.
  const { handleSocialPress, isAuthenticating } = useSocialAuthentication({
    variant: SocialLoginVariant.REAUTHENTICATE,
    onAuthenticationSuccess: onConfirmationSuccess,
  });
  const { backgroundColor, color } = provider === 'FACEBOOK' ? facebookColors : usualColors;
  // Used for the visible text and for the accessibility label, so both name the same provider.
  const label = t('profile.continueWith', { socialProvider: toName(provider) });

  // `Cancel` goes back to the choice of the method if there was one and closes the sheet
  // otherwise. It works offline, unlike the provider's button, which isn't given
  // `enablePressOffline`.
  return (
    <ConfirmationFrame
      title={t('profile.confirmWithSocial')}
      text={t('profile.socialNote')}
      onBackPress={onBackPress}
    >
      <Button
        testID="AuthConfirmationSocial__ProviderButton"
        loading={isAuthenticating}
        onPress={() => handleSocialPress(provider)}
        containerStyle={{ backgroundColor }}
        accessibilityLabel={label}
      >
        <View style={looks.content}>
          <View style={looks.sign}>
            <ProviderMark provider={provider} size={22} />
          </View>
          <StyledText weight="bold" style={{ color }}>
            {label}
          </StyledText>
        </View>
      </Button>
      <Button
        testID="AuthConfirmationSocial__CancelButton"
        variant="secondary"
        enablePressOffline
        onPress={onBackPress ?? onClose}
        outerContainerStyles={looks.cancel}
      >
        {t('common.cancel')}
      </Button>
    </ConfirmationFrame>
  );
}
