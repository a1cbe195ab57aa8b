/*
 * Confirms the owner by a code sent to the account's phone number. `confirm` drives the form:
 * while it is unset there is a button to send a code, and once a code is sent it holds the
 * function that checks it and the input appears. Sending and checking both run through one
 * `sendAction`, so they share the loading state and the error. A countdown holds back the button
 * for a new code.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useResendOtpTimeout } from '@/auth/phone/useResendOtpTimeout';
import { CELL_COUNT_OTP, CodeInputType } from '@/common/constants';
import { useSendActionObj } from '@/common/useSendAction';
import { Button } from '@/ui/buttons/Button';
import { CodeInput } from '@/ui/inputs/CodeInput';
import { ErrorText } from '@/ui/inputs/ErrorText';
import { StyledText } from '@/ui/theme/StyledText';
import { ConfirmationFrame } from './ConfirmationFrame';
import { sendConfirmationCode } from './phoneCodes';

interface ProfilePhoneConfirmationProps {
  phoneNumber: string;
  onConfirmationSuccess: () => void;
  onBackPress?: () => void;
}

const looks = {
  error: { textAlign: 'center' },
  button: { marginTop: 12 },
  note: { marginTop: 12, fontSize: 12, lineHeight: 18, textAlign: 'center', opacity: 0.7 },
} as const;

/** True once the owner has proved to be there. */
type Step = () => Promise<boolean>;

/**
 * The action given to `useSendActionObj` is simply to run the step it is handed, which lets two
 * different steps share one hook.
 */
const take = (step: Step) => step();

/** A text message's code; it is checked as soon as it is complete. */
export function ProfilePhoneConfirmation({
  phoneNumber,
  onConfirmationSuccess,
  onBackPress,
}: ProfilePhoneConfirmationProps) {
  const { t } = useTranslation();
  const [code, setCode] = useState('');
  const { resendOtpTimeout, setResendOtpTimeout } = useResendOtpTimeout();
  const [confirm, setConfirm] = useState<(code: string) => Promise<unknown>>();
  const { sendAction, isLoading, error } = useSendActionObj(take, {
    // Sending usually ends with false, which means that the code is still to come; success is told
    // on true alone.
    onDone: (isConfirmed) => isConfirmed && onConfirmationSuccess(),
  });
  // The message is shown as it is, so whatever a step throws has to carry words meant for the
  // viewer.
  const shownError = error instanceof Error ? error.message : undefined;

  // Serves the first code and later ones. What belongs to the previous code is dropped first, so
  // the input goes away until the new one has been sent.
  const send = () => {
    setCode('');
    setConfirm(undefined);
    setResendOtpTimeout();
    sendAction(async () => {
      const sentCode = await sendConfirmationCode(phoneNumber);
      // A number that is already verified gets no code to type, so it is confirmed right here.
      // Otherwise `confirm` is kept for later; it is wrapped in a function because React would
      // call a bare one as an updater and store its result.
      if (sentCode.isVerified) await sentCode.confirm('');
      else setConfirm(() => sentCode.confirm);
      return !!sentCode.isVerified;
    });
  };

  const change = (typed: string) => {
    setCode(typed);
    // Shorter input is just kept. With '123456' the sixth digit starts the check, without a
    // button.
    if (confirm && typed.length === CELL_COUNT_OTP) {
      // What `confirm` resolves to doesn't matter; that it didn't reject is the proof. A rejection
      // becomes `error` and shows at the input.
      sendAction(() => confirm(typed).then(() => true));
    }
  };

  // Three states: no code sent yet, with the send button; code sent and the countdown above 0,
  // with the input and the remaining time; countdown at 0, with the input and a plain button for a
  // new code.
  return (
    <ConfirmationFrame
      title={t('profile.confirmWithPhone')}
      text={t(confirm ? 'profile.phoneOTPSent' : 'profile.phoneNote', { phoneNumber })}
      onBackPress={onBackPress}
      backTestID="AuthConfirmationPhone__BackButton"
    >
      {confirm ? (
        <CodeInput
          autofocus
          type={CodeInputType.PIN_MANAGE}
          cellCount={CELL_COUNT_OTP}
          value={code}
          setValue={change}
          error={shownError}
          accessibilityLabel={t('profile.confirmWithPhone')}
          testID="AuthConfirmationPhone__PhoneCodeInput"
        />
      ) : (
        <ErrorText style={looks.error}>{shownError}</ErrorText>
      )}
      {confirm && resendOtpTimeout > 0 ? (
        <StyledText style={looks.note}>{t('profile.requestTime', { resendOtpTimeout })}</StyledText>
      ) : (
        <Button
          variant={confirm ? 'transparent' : undefined}
          onPress={send}
          loading={isLoading}
          outerContainerStyles={looks.button}
          testID={
            confirm
              ? 'AuthConfirmationPhone__ResendOTPButton'
              : 'AuthConfirmationPhone__SendConfirmationCodeButton'
          }
        >
          {t(confirm ? 'profile.resendOTP' : 'profile.sendOTP')}
        </Button>
      )}
    </ConfirmationFrame>
  );
}
