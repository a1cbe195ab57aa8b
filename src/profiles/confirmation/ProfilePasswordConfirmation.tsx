/*
 * Confirms the owner by the password of the account's email. Both the button and the keyboard's
 * submit key go through `submit`, which refuses an empty field on the spot and otherwise
 * reauthenticates. Success goes to the caller; a failure is reported and explained below the
 * input. One line of error serves both cases, and the missing password takes precedence.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { explainUncheckedPassword } from '@/auth/explainUncheckedPassword';
import { useSendActionObj } from '@/common/useSendAction';
import { captureError, Severity } from '@/core/errors/captureError';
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

/**
 * Outside the component, so `useSendActionObj` gets the same function on every render.
 */
const confirmPassword = ({ email, password }: Login) =>
  identity.reauthenticate(identity.credential.email(email, password));

/**
 * Failures of any kind are reported under this one name, as warnings.
 */
const report = (error: unknown) => captureError(error, 'forgotPin/invalidPassword', Severity.Warning);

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
    // Set on every submit, not on typing: the 'required' message stays while the password is being
    // entered and goes with the next try.
    setIsMissing(!password);
    // The check of `isLoading` is for the keyboard, whose submit key could otherwise send a second
    // request while the first is under way.
    if (password && !isLoading) sendAction({ email, password });
  };

  // A failure that `explainUncheckedPassword` has words for is told in those; anything else counts
  // as an incorrect password.
  const describe = (failure: unknown) =>
    explainUncheckedPassword(failure, t)?.message ?? t('profile.incorrectPassword');
  // An empty field hides the error of an earlier try, which would no longer fit what is in the
  // input.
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
        error={shownError}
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
