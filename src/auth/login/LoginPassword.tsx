/*
 * Collects an address and a password, checks both fields and passes them to useEmailSignIn. The
 * button calls submit directly, the keyboard's key goes through useOnlineAction, and both end in
 * the same check. What the attempt is doing comes back as flags and a message, which drive the
 * button, the error line and the info card. Nothing here navigates after a success;
 * useRedirectOnAuthSuccess is mounted for that.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { getErrorMessage } from '@/auth/getErrorMessage';
import { AuthScreenNames } from '@/core/navigation/screenNames';
import { setRegistrationStatus } from '@/core/registration/actions';
import { Button } from '@/ui/buttons/Button';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { useOnlineAction } from '@/ui/buttons/useOnlineAction';
import { ErrorText } from '@/ui/inputs/ErrorText';
import { MaskedTextInput } from '@/ui/inputs/MaskedTextInput';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { useRedirectOnAuthSuccess } from '../redirect/useRedirectOnAuthSuccess';
import { AuthInfoCard } from '../shared/AuthInfoCard';
import { EmailField } from '../shared/EmailField';
import { useEmailField } from '../shared/useEmailField';
import { checkForm, useTextField } from '../shared/useTextField';
import { useEmailSignIn } from './useEmailSignIn';

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    password: { marginTop: 4 },
    forgot: { alignSelf: 'flex-end', marginTop: 4, paddingVertical: 4 },
    forgotText: { fontSize: 14, lineHeight: 20, color: theme?.colors.white40 },
    button: { marginTop: 18 },
  });

/** E-mail address and password of an existing account. */
export function LoginPassword() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const looks = useThemedStyles(styles);
  const email = useEmailField('errors.invalidEmail');
  // Refuses empty text and nothing else: a single letter or blank passes, and the identity
  // provider judges it. The error is a translation key.
  const password = useTextField((text) => (text ? undefined : 'common.validations.required'));
  // Translated while rendering, so a visible error follows a change of language. Without an error
  // this stays falsy and t isn't called.
  const passwordError = password.error && t(password.error);
  // Apart from signIn these values come from useAccountWait, which useEmailSignIn passes through.
  const { signIn, isBusy, isTurnedAway, waitMessage } = useEmailSignIn();

  useRedirectOnAuthSuccess();

  // The form starts with no registration status in the store. dispatch keeps its identity, so this
  // runs on mount and not after each keystroke.
  useEffect(() => {
    dispatch(setRegistrationStatus(undefined));
  }, [dispatch]);

  const submit = () => {
    // The disabled button can't stop the keyboard's key, so isBusy is asked here too; otherwise
    // that key could start a second attempt beside the first. checkForm comes first and runs even
    // then.
    if (checkForm(email, password) && !isBusy) signIn(email.value, password.value);
  };

  const { run: submitOnline, offlineNotice } = useOnlineAction(submit);

  return (
    <View>
      <EmailField
        field={email}
        placeholder={t('common.placeholders.email')}
        next={password}
        testID="AuthLogin__EmailInput"
      />
      <MaskedTextInput
        ref={password.input}
        style={looks.password}
        value={password.value}
        onChangeText={password.setValue}
        error={passwordError}
        autoComplete="current-password"
        // The button says by itself that there is no connection.
        onSubmitEditing={submitOnline}
        iconTestID="AuthLogin__PasswordInput__PasswordVisibilityButton"
        testID="AuthLogin__PasswordInput"
      />
      <ErrorText>{passwordError}</ErrorText>
      <TouchableWrapper
        style={looks.forgot}
        onPress={() => navigation.navigate(AuthScreenNames.forgotPassword)}
        testID="AuthLogin__ForgotPasswordButton"
      >
        <StyledText style={looks.forgotText}>{t('login.forgotPassword')}</StyledText>
      </TouchableWrapper>
      <Button
        outerContainerStyles={looks.button}
        disabled={isBusy}
        loading={isBusy || !!waitMessage}
        onPress={submit}
        testID="AuthLogin__EmailContinueButton"
      >
        {t('common.signIn')}
      </Button>
      {isTurnedAway && <ErrorText>{getErrorMessage(undefined)}</ErrorText>}
      {offlineNotice}
      {!!waitMessage && <AuthInfoCard title={t('login.signingIn')} subTitle={waitMessage} isLoading />}
    </View>
  );
}
