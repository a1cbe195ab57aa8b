import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ERROR_CODE_MISMATCH_ACCOUNT } from '@/auth/getErrorMessage';
import { useResendOtpTimeout } from '@/auth/phone/useResendOtpTimeout';
import { CELL_COUNT_OTP, CodeInputType } from '@/common/constants';
import { useSendActionObj } from '@/common/useSendAction';
import { HttpError } from '@/core/api/http';
import { captureError, Severity } from '@/core/errors/captureError';
import { AuthErrorCode, AuthErrorMessage } from '@/core/errors/errorCodes';
import { getFirebaseOtpErrorMessage } from '@/core/errors/otpErrorMessage';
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

interface TypedCode {
  confirm: (code: string) => Promise<unknown>;
  code: string;
}

const confirmCode = ({ confirm, code }: TypedCode) => confirm(code);

const reportSending = (error: unknown) =>
  captureError(error, 'hooks/useOtp/useFirebaseReauthenticate/sendOtp', Severity.Error);
const reportCode = (error: unknown) =>
  captureError(error, 'forgotPin/invalidPhoneReauthentication', Severity.Warning);

/** A text message's code; it is checked as soon as it is complete. */
export function ProfilePhoneConfirmation({
  phoneNumber,
  onConfirmationSuccess,
  onBackPress,
}: ProfilePhoneConfirmationProps) {
  const { t } = useTranslation();
  const [code, setCode] = useState('');
  const { resendOtpTimeout, setResendOtpTimeout } = useResendOtpTimeout();
  const confirming = useSendActionObj(confirmCode, { onDone: onConfirmationSuccess, onError: reportCode });
  const sending = useSendActionObj(sendConfirmationCode, {
    onDone({ confirm, isVerified }) {
      if (isVerified) confirming.sendAction({ confirm, code: '' });
    },
    onError: reportSending,
  });
  const confirm = sending.data?.confirm;
  const isLoading = sending.isLoading || confirming.isLoading;
  const error = sending.error ?? confirming.error;

  const explain = (failure: unknown) => {
    const { code: failureCode } = failure as { code?: string };
    if (failureCode === ERROR_CODE_MISMATCH_ACCOUNT) return t('profile.phoneMismatch');
    if (!(failure instanceof HttpError)) return getFirebaseOtpErrorMessage({ error: failure, t });
    const isCodeWrong = failure.response?.data?.code === AuthErrorCode.INVALID_CODE_CUSTOM_PROVIDER;
    return t(isCodeWrong ? AuthErrorMessage.BAD_VERIFICATION_CODE : AuthErrorMessage.DEFAULT_ERROR);
  };
  const shownError = !isLoading && error ? explain(error) : undefined;

  const send = () => {
    setCode('');
    setResendOtpTimeout();
    sending.sendAction(phoneNumber);
  };

  const change = (typed: string) => {
    setCode(typed);
    if (confirm && typed.length === CELL_COUNT_OTP) {
      confirming.sendAction({ confirm, code: typed });
    }
  };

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
