/*
 * Lays out the sign-in page around two forms, social sign-in and a link to registration. It keeps
 * no input itself: AuthForms receives the form components, and each of them looks after its own
 * fields and submitting.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { SocialLoginVariant } from '@/common/constants';
import { AuthScreenNames } from '@/core/navigation/screenNames';
import { selectAppName } from '@/core/settings/selectors';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { Logo } from '@/ui/common/Logo';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { AuthForms } from '../shared/AuthForms';
import { AuthPage } from '../shared/AuthPage';
import { SocialLogin } from '../social/SocialLogin';
import { LoginPassword } from './LoginPassword';
import { LoginPhone } from './LoginPhone';

/**
 * Made once outside the component, so AuthForms gets the same object at each render. The values
 * are components, not elements; creating them is left to AuthForms.
 */
const forms = { email: LoginPassword, phoneNumber: LoginPhone };

/**
 * A function, because the grey of the register line comes from the theme. With no theme that
 * colour is undefined and the other styles still hold.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    heading: { fontSize: 26, lineHeight: 34, textAlign: 'center' },
    register: { alignSelf: 'center', marginTop: 16, padding: 12 },
    registerText: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: theme?.colors.white60 },
    registerNow: { color: 'white' },
  });

export function Login() {
  const { t } = useTranslation();
  // AuthStackScreen has no register route, so from there React Navigation passes that navigation
  // up to a parent navigator.
  const navigation = useNavigation();
  const appName = useSelector(selectAppName);
  const looks = useThemedStyles(styles);

  return (
    <AuthPage>
      <Logo />
      <StyledText accessibilityRole="header" weight="bold" style={looks.heading}>
        {t('login.heading')}
      </StyledText>
      <AuthForms forms={forms} />
      <SocialLogin variant={SocialLoginVariant.LOGIN} />
      <TouchableWrapper
        style={looks.register}
        onPress={() => navigation.navigate(AuthScreenNames.register)}
        testID="AuthLogin__RegisterNowButton"
      >
        <StyledText style={looks.registerText}>
          {t('login.newTo', { appName })}{' '}
          <StyledText weight="bold" style={looks.registerNow}>
            {t('common.registerNow')}
          </StyledText>
        </StyledText>
      </TouchableWrapper>
    </AuthPage>
  );
}
