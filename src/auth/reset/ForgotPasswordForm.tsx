/*
 * Asks for an address and has the identity provider send a reset mail to it. submit checks the
 * field, gives the address to the parent and waits for the code from sendResetMail. A network
 * failure keeps the form open with a message; any other outcome is reported as RESOLVED, on which
 * the parent shows the confirmation.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { captureError, Severity } from '@/core/errors/captureError';
import { AuthErrorCode, AuthErrorMessage, ErrorCode } from '@/core/errors/errorCodes';
import { RequestStatuses } from '@/core/store/asyncAction';
import { identity } from '@/platform/identity';
import { Button } from '@/ui/buttons/Button';
import { Loader } from '@/ui/common/Loader';
import { ErrorText } from '@/ui/inputs/ErrorText';
import { LightTextInput } from '@/ui/inputs/LightTextInput';
import { colors } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { LightPage } from '../shared/LightPage';
import { useEmailField } from '../shared/useEmailField';
import { checkForm } from '../shared/useTextField';

interface ForgotPasswordFormProps {
  setUserLogin: (userLogin: string) => void;
  /**
   * Gets RESOLVED and nothing else from this form. Sending and a lost connection are kept in local
   * state.
   */
  onResetPasswordStatusChange: (status: RequestStatuses) => void;
}

const INK = '#101010';

const looks = {
  heading: { marginTop: 60, fontSize: 26, lineHeight: 34, textAlign: 'center', color: INK },
  description: {
    marginTop: 20,
    marginHorizontal: 20,
    marginBottom: 30,
    fontSize: 14,
    lineHeight: 21,
    textAlign: 'center',
    color: INK,
  },
  error: { color: colors.errorOnWhite },
  button: { marginTop: 10 },
} as const;

export function ForgotPasswordForm({ setUserLogin, onResetPasswordStatusChange }: ForgotPasswordFormProps) {
  const { t } = useTranslation();
  const [isSending, setIsSending] = useState(false);
  const [isUnreachable, setIsUnreachable] = useState(false);
  const email = useEmailField();
  // A validation error comes before the network message. Both are translation keys, so one call of
  // t serves either.
  const errorKey = email.error ?? (isUnreachable ? AuthErrorMessage.NETWORK_REQUEST_FAILED : undefined);
  const error = errorKey && t(errorKey);

  async function submit() {
    // The button isn't disabled while a mail is on its way, so a further press has to be stopped
    // here.
    if (!checkForm(email) || isSending) return;
    // Takes away the message of the former try, which would otherwise stay beside the loader.
    setIsUnreachable(false);
    setIsSending(true);
    // Has to come before RESOLVED, since the confirmation shows this address as soon as it
    // replaces the form.
    setUserLogin(email.value);
    const code = await sendResetMail(email.value);
    setIsSending(false);
    // 'auth/user-not-found' also ends in RESOLVED, so that the page doesn't give away whether the
    // address has an account. Showing other codes here would break that.
    if (code === AuthErrorCode.NETWORK_REQUEST_FAILED) setIsUnreachable(true);
    else onResetPasswordStatusChange(RequestStatuses.RESOLVED);
  }

  return (
    <LightPage>
      <StyledText accessibilityRole="header" weight="bold" style={looks.heading}>
        {t('login.forgotPassword')}
      </StyledText>
      <StyledText style={looks.description}>{t('login.resetPasswordDescription')}</StyledText>
      <LightTextInput
        ref={email.input}
        placeholder={t('common.placeholders.email')}
        value={email.value}
        onChangeText={email.setValue}
        error={error}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        autoCorrect={false}
        textContentType="emailAddress"
        returnKeyType="send"
        onSubmitEditing={submit}
        testID="AuthForgotPassword__EmailInput"
      />
      <ErrorText style={looks.error}>{error}</ErrorText>
      <Loader color="grey" animating={isSending} />
      <Button
        variant="settings"
        outerContainerStyles={looks.button}
        onPress={submit}
        testID="AuthForgotPassword__SendEmailButton"
      >
        {t('common.send')}
      </Button>
    </LightPage>
  );
}

/** Gives the code of a failure. */
async function sendResetMail(email: string) {
  // A failed request becomes a return value, so submit needs no catch and gets to clear isSending.
  // An error without a code gives undefined, the same as a sent mail.
  try {
    await identity.sendPasswordReset(email);
    return undefined;
  } catch (error) {
    const { code } = error as { code?: string };
    // The viewer sees most failures as a success, so this report is where they can be noticed.
    captureError(error, `firebase/auth - ${code}`, Severity.Warning, {
      tags: { screen: 'auth/forgotPassword', code: ErrorCode.U_SEND_RESET_PASSWORD },
    });
    return code;
  }
}
