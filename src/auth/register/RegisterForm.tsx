import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type TextInput, View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectIsOnline } from '@/core/settings/selectors';
import { Button } from '@/ui/buttons/Button';
import { OfflineModal } from '@/ui/buttons/OfflineModal';
import { DarkTextInput } from '@/ui/inputs/DarkTextInput';
import { ErrorText } from '@/ui/inputs/ErrorText';
import { useRedirectOnAuthSuccess } from '../redirect/useRedirectOnAuthSuccess';
import { AuthInfoCard } from '../shared/AuthInfoCard';
import { PolicyNote } from '../shared/PolicyNote';
import { useTextField } from '../shared/useTextField';
import { isEmail, isPasswordValid } from '../validators/validators';
import { PasswordInput } from './PasswordInput';
import { useEmailRegistration } from './useEmailRegistration';

const REQUIRED = 'common.validations.required';

/** A new account with an e-mail address and a password. */
export function RegisterForm() {
  const { t } = useTranslation();
  const passwordInput = useRef<TextInput>(null);
  const isOnline = useSelector(selectIsOnline);
  const [isOfflineModalVisible, setIsOfflineModalVisible] = useState(false);
  const email = useTextField((text) =>
    text ? (isEmail(text) ? undefined : 'common.validations.wrongEmail') : REQUIRED,
  );
  const password = useTextField((text) =>
    text ? (isPasswordValid(text) ? undefined : 'common.validations.passwordRequirements') : REQUIRED,
  );
  const { register, registerError, isBusy, waitMessage } = useEmailRegistration();
  const isWaiting = isBusy || !!waitMessage;

  useRedirectOnAuthSuccess();

  const submit = () => {
    const areValid = [email.check(), password.check()].every(Boolean);
    if (areValid && !isWaiting) register(email.value, password.value);
  };

  return (
    <View>
      <DarkTextInput
        placeholder={t('common.placeholders.emailAddress')}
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
        testID="AuthRegister__EmailInput"
      />
      <ErrorText>{email.error && t(email.error)}</ErrorText>
      <PasswordInput
        ref={passwordInput}
        field={password}
        registerError={registerError}
        shouldShowError={!waitMessage}
        // The button says by itself that there is no connection.
        onSubmit={() => (isOnline ? submit() : setIsOfflineModalVisible(true))}
      />
      <Button
        outerContainerStyles={{ marginTop: 20 }}
        disabled={isWaiting}
        loading={isWaiting}
        onPress={submit}
        testID="AuthRegister__EmailRegisterButton"
      >
        {t('settings.devices.registerButtonLabel')}
      </Button>
      <PolicyNote />
      <OfflineModal isVisible={isOfflineModalVisible} setIsVisible={setIsOfflineModalVisible} />
      {!!waitMessage && (
        <AuthInfoCard title={t('login.registrationInProgress')} subTitle={waitMessage} isLoading />
      )}
    </View>
  );
}
