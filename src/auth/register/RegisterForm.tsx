/*
 * Joins the e-mail and password fields to useEmailRegistration. A submit checks both fields and
 * then starts the registration, whose failure comes back as registerError and is shown below the
 * password. While it runs, the button is locked, and a wait message brings up a card over the
 * form. Moving on after success is left to useRedirectOnAuthSuccess.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { SocialLoginVariant } from '@/common/constants';
import { Button } from '@/ui/buttons/Button';
import { useOnlineAction } from '@/ui/buttons/useOnlineAction';
import { useRedirectOnAuthSuccess } from '../redirect/useRedirectOnAuthSuccess';
import { AuthInfoCard } from '../shared/AuthInfoCard';
import { EmailField } from '../shared/EmailField';
import { PolicyNote } from '../shared/PolicyNote';
import { useEmailField } from '../shared/useEmailField';
import { checkForm, useTextField } from '../shared/useTextField';
import { SocialLogin } from '../social/SocialLogin';
import { isPasswordValid } from '../validators/validators';
import { PasswordInput } from './PasswordInput';
import { useEmailRegistration } from './useEmailRegistration';

/** A new account with an e-mail address and a password. */
export function RegisterForm() {
  const { t } = useTranslation();
  const email = useEmailField();
  // Returns a translation key, or undefined for a valid password. The empty text is tested first
  // so that it reads as required and not as a password that breaks the rules.
  const password = useTextField((text) => {
    if (!text) return 'common.validations.required';
    return isPasswordValid(text) ? undefined : 'common.validations.passwordRequirements';
  });
  const { register, registerError, isBusy, waitMessage } = useEmailRegistration();
  // A wait message alone also locks the form, even when isBusy is already false.
  const isWaiting = isBusy || !!waitMessage;

  useRedirectOnAuthSuccess();

  const submit = () => {
    // The disabled button doesn't cover the keyboard's submit key, so isWaiting is tested here
    // too; without it a second registration could start during the first.
    if (checkForm(email, password) && !isWaiting) register(email.value, password.value);
  };

  const { run: submitOnline, offlineNotice } = useOnlineAction(submit);

  return (
    <View>
      <EmailField
        field={email}
        placeholder={t('common.placeholders.emailAddress')}
        next={password}
        testID="AuthRegister__EmailInput"
      />
      <PasswordInput
        field={password}
        registerError={registerError}
        shouldShowError={!waitMessage}
        // The button says by itself that there is no connection.
        onSubmit={submitOnline}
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
      <SocialLogin variant={SocialLoginVariant.REGISTER} />
      <PolicyNote />
      {offlineNotice}
      {!!waitMessage && (
        <AuthInfoCard title={t('login.registrationInProgress')} subTitle={waitMessage} isLoading />
      )}
    </View>
  );
}
