import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSendActionObj } from '@/common/useSendAction';
import { captureError, Severity } from '@/core/errors/captureError';
import { AuthErrorCode } from '@/core/errors/errorCodes';
import { getFirebaseOtpErrorMessage } from '@/core/errors/otpErrorMessage';
import { identity } from '@/platform/identity';
import { Button } from '@/ui/buttons/Button';
import { ErrorText } from '@/ui/inputs/ErrorText';
import { MaskedTextInput } from '@/ui/inputs/MaskedTextInput';
import { ConfirmationFrame } from './ConfirmationFrame';

interface ProfilePasswordConfirmationProps {
  email: string;
  onConfirmationSuccess: () => void;
  onBackPress?: () => void;
  message?: string;
}

interface Login {
  email: string;
  password: string;
}

const confirmPassword = ({ email, password }: Login) =>
  identity.reauthenticate(identity.credential.email(email, password));

const report = (error: unknown) => captureError(error, 'forgotPin/invalidPassword', Severity.Warning);

/** They say nothing about the password. */
const unrelatedCodes: readonly unknown[] = [
  AuthErrorCode.NETWORK_REQUEST_FAILED,
  AuthErrorCode.TOO_MANY_OTP_REQUESTS,
];

export function ProfilePasswordConfirmation({
  email,
  onConfirmationSuccess,
  onBackPress,
  message,
}: ProfilePasswordConfirmationProps) {
  const { t } = useTranslation();
  const [password, setPassword] = useState('');
  const [isMissing, setIsMissing] = useState(false);
  const { sendAction, isLoading, error } = useSendActionObj(confirmPassword, {
    onDone: onConfirmationSuccess,
    onError: report,
  });

  const submit = () => {
    setIsMissing(!password);
    if (password && !isLoading) sendAction({ email, password });
  };

  const describe = (failure: unknown) =>
    unrelatedCodes.includes((failure as { code?: string }).code)
      ? getFirebaseOtpErrorMessage({ error: failure, t })
      : t('profile.incorrectPassword');
  const shownError = isMissing ? t('common.validations.required') : error ? describe(error) : undefined;

  return (
    <ConfirmationFrame
      title={t('profile.confirmWithPassword')}
      text={message ?? t('profile.confirmWithPasswordMessage')}
      onBackPress={onBackPress}
      backTestID="AuthConfirmationPassword__BackButton"
    >
      <MaskedTextInput
        value={password}
        onChangeText={setPassword}
        errored={!!shownError}
        autoComplete="current-password"
        onSubmitEditing={submit}
        testID="AuthConfirmationPassword__PasswordInput"
      />
      <ErrorText>{shownError}</ErrorText>
      <Button
        onPress={submit}
        loading={isLoading}
        outerContainerStyles={{ marginTop: 12 }}
        testID="AuthConfirmationPassword__ContinueButton"
      >
        {t('common.continue')}
      </Button>
    </ConfirmationFrame>
  );
}
