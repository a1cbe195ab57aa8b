/*
 * Shows the social and partner buttons in one row under a divider, with the waiting dialog and the
 * error text that both kinds share. The store's settings say which providers are offered, and the
 * social ones are narrowed to those that the platform module can serve. A single
 * useSocialAuthentication call owns the waiting: social buttons move it through handleSocialPress,
 * while partner buttons and the return from a partner's page move it through setIsAuthenticating.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { SocialLoginVariant } from '@/common/constants';
import { AuthScreenNames, RegisterScreenNames } from '@/core/navigation/screenNames';
import { setIsLoadingSSOUser } from '@/core/registration/actions';
import { selectIsLoadingSSOUser } from '@/core/registration/selectors';
import {
  selectSocialAuthenticationProviders,
  selectSSOAuthenticationProviders,
} from '@/core/settings/selectors';
import { socialSignIn } from '@/platform/socialSignIn';
import { ErrorText } from '@/ui/inputs/ErrorText';
import { ScreenModal } from '@/ui/modals/ScreenModal';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { SpokenText } from '@/ui/theme/SpokenText';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { getErrorMessage } from '../getErrorMessage';
import { useRedirectOnAuthSuccess } from '../redirect/useRedirectOnAuthSuccess';
import { SSOProvider } from '../sso/SSOProvider';
import { SocialItem } from './SocialItem';
import { useSocialAuthentication } from './useSocialAuthentication';

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    divider: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 28, marginBottom: 20 },
    line: { flex: 1, height: 1, backgroundColor: theme?.colors.white30 },
    or: { fontSize: 14, lineHeight: 20, color: theme?.colors.white50 },
    row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 14 },
    error: { marginTop: 12, textAlign: 'center' },
    wait: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.7)' },
    box: {
      paddingVertical: 16,
      paddingHorizontal: 36,
      borderRadius: Number(theme?.global.radius) || 0,
      backgroundColor: theme?.colors.gray80 ?? '#333333',
    },
  });

/** The ways in that need no form. */
export function SocialLogin({ variant }: { variant: SocialLoginVariant }) {
  const { t } = useTranslation();
  const looks = useThemedStyles(styles);
  // isAvailable is handed over detached from its object, so it must work without "this". The
  // filter builds a new array on each render, which makes the result unfit as an effect
  // dependency.
  const socialProviders = useSelector(selectSocialAuthenticationProviders).filter(socialSignIn.isAvailable);
  const ssoProviders = useSelector(selectSSOAuthenticationProviders);
  const { handleSocialPress, isAuthenticating, setIsAuthenticating, isTurnedAway } = useSocialAuthentication({
    variant,
  });
  // REAUTHENTICATE falls on the other side of this test, so it would get the same texts and return
  // page as LOGIN.
  const isRegistering = variant === SocialLoginVariant.REGISTER;
  const wait = t(isRegistering ? 'login.signingUp' : 'login.signingIn');

  useRedirectOnAuthSuccess();
  useSSOReturn(setIsAuthenticating);

  // This has to stay below the hooks, because React needs them to run in the same order on every
  // render. With 0 social and 0 partner providers the divider goes too; one of either kind is
  // enough to keep it.
  if (socialProviders.length + ssoProviders.length === 0) return null;
  return (
    <View>
      <View style={looks.divider}>
        <View style={looks.line} />
        <StyledText style={looks.or}>{t(isRegistering ? 'common.orContinueWith' : 'common.or')}</StyledText>
        <View style={looks.line} />
      </View>
      <View style={looks.row}>
        {ssoProviders.map((provider) => (
          <SSOProvider
            key={provider}
            provider={provider}
            setIsAuthenticating={setIsAuthenticating}
            redirectScreenName={isRegistering ? RegisterScreenNames.loginForm : AuthScreenNames.login}
          />
        ))}
        {socialProviders.map((provider) => (
          <SocialItem key={provider} type={provider} handleSocialPress={handleSocialPress} />
        ))}
      </View>
      {isTurnedAway && <ErrorText style={looks.error}>{getErrorMessage(undefined)}</ErrorText>}
      <ScreenModal
        label={wait}
        visible={isAuthenticating}
        transparent
        statusBarTranslucent
        animationType="fade"
      >
        <View style={looks.wait}>
          <View style={looks.box}>
            <SpokenText>{`${wait}...`}</SpokenText>
          </View>
        </View>
      </ScreenModal>
    </View>
  );
}

/** A partner's customer has come back to this page, which waits for the account like for any other. */
function useSSOReturn(setIsAuthenticating: (isAuthenticating: boolean) => void) {
  // The flag lives in the store and not in a page, so a page that has just been mounted can still
  // read it.
  const dispatch = useDispatch();
  const isLoadingSSOUser = useSelector(selectIsLoadingSSOUser);

  // A page beneath has no part in it.
  useFocusEffect(
    useCallback(() => {
      // With the flag down no cleanup is registered either, so leaving the page in the ordinary
      // way doesn't touch a wait that a social press began.
      if (!isLoadingSSOUser) return;
      // The function must keep its identity between renders. As a dependency, a new one would run
      // the cleanup below and lower the flag in the middle of a sign-in.
      setIsAuthenticating(true);
      // Runs when the page loses focus or unmounts, and when the flag falls. Lowering the flag
      // here keeps a later visit from starting the wait again; if it had already fallen, the
      // dispatch merely repeats false.
      return () => {
        setIsAuthenticating(false);
        dispatch(setIsLoadingSSOUser(false));
      };
    }, [isLoadingSSOUser, setIsAuthenticating, dispatch]),
  );
}
