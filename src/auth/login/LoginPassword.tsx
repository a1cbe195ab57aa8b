import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type TextInput, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AuthScreenNames } from '@/core/navigation/screenNames';
import { setRegistrationStatus } from '@/core/registration/actions';
import { selectIsOnline } from '@/core/settings/selectors';
import { getErrorMessage } from '@/payment/errors';
import { Button } from '@/ui/buttons/Button';
import { OfflineModal } from '@/ui/buttons/OfflineModal';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { Icon } from '@/ui/icons/Icon';
import { DarkTextInput } from '@/ui/inputs/DarkTextInput';
import { ErrorText } from '@/ui/inputs/ErrorText';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { useRedirectOnAuthSuccess } from '../redirect/useRedirectOnAuthSuccess';
import { AuthInfoCard } from '../shared/AuthInfoCard';
import { useTextField } from '../shared/useTextField';
import { isEmail } from '../validators/validators';
import { useEmailSignIn } from './useEmailSignIn';

const REQUIRED = 'common.validations.required';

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
  const passwordInput = useRef<TextInput>(null);
  const [isMasked, setIsMasked] = useState(true);
  const isOnline = useSelector(selectIsOnline);
  const [isOfflineModalVisible, setIsOfflineModalVisible] = useState(false);
  const email = useTextField((text) =>
    text ? (isEmail(text) ? undefined : 'errors.invalidEmail') : REQUIRED,
  );
  const password = useTextField((text) => (text ? undefined : REQUIRED));
  const { signIn, isBusy, isTurnedAway, waitMessage } = useEmailSignIn();

  useRedirectOnAuthSuccess();

  useEffect(() => {
    dispatch(setRegistrationStatus(undefined));
  }, [dispatch]);

  const submit = () => {
    const areValid = [email.check(), password.check()].every(Boolean);
    if (areValid && !isBusy) signIn(email.value, password.value);
  };

  return (
    <View>
      <DarkTextInput
        placeholder={t('common.placeholders.email')}
        value={email.value}
        onChangeText={(text) => email.setValue(text.trim())}
        errored={!!email.error}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        autoCorrect={false}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordInput.current?.focus()}
        testID="AuthLogin__EmailInput"
      />
      <ErrorText>{email.error && t(email.error)}</ErrorText>
      <DarkTextInput
        ref={passwordInput}
        style={looks.password}
        placeholder={t('common.placeholders.password')}
        value={password.value}
        onChangeText={password.setValue}
        errored={!!password.error}
        secureTextEntry={isMasked}
        autoCapitalize="none"
        autoComplete="current-password"
        autoCorrect={false}
        returnKeyType="go"
        // The button says by itself that there is no connection.
        onSubmitEditing={() => (isOnline ? submit() : setIsOfflineModalVisible(true))}
        icon={<Icon name={isMasked ? 'Eye' : 'EyeOff'} opacity={0.5} />}
        iconLabel={isMasked ? t('login.showPassword') : t('login.hidePassword')}
        onIconPressed={() => setIsMasked(!isMasked)}
        iconTestID="AuthLogin__PasswordInput__PasswordVisibilityButton"
        testID="AuthLogin__PasswordInput"
      />
      <ErrorText>{password.error && t(password.error)}</ErrorText>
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
      <ErrorText>{isTurnedAway && getErrorMessage(undefined)}</ErrorText>
      <OfflineModal isVisible={isOfflineModalVisible} setIsVisible={setIsOfflineModalVisible} />
      {!!waitMessage && <AuthInfoCard title={t('login.signingIn')} subTitle={waitMessage} isLoading />}
    </View>
  );
}
