import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { CELL_COUNT_OTP } from '@/common/constants';
import { AuthErrorMessage } from '@/core/errors/errorCodes';
import { getErrorMessage } from '@/payment/errors';
import { useRedirectOnAuthSuccess } from '../redirect/useRedirectOnAuthSuccess';
import { useAccountWait } from '../shared/useAccountWait';

type Confirm = (code: string) => Promise<void>;

/** Whoever sends the codes. The explanations report the failure and give what the viewer reads about it. */
interface OtpProvider {
  /** Gives what signs in with the code that was sent. */
  send: () => Promise<Confirm>;
  explainSending: (error: unknown) => string;
  explainConfirming: (error: unknown) => string;
}

export type OtpExchange = ReturnType<typeof useOtp>;

/** Has a code sent at once, and signs in with what the viewer types. */
export function useOtp({ send, explainSending, explainConfirming }: OtpProvider) {
  const { t } = useTranslation();
  const { startWaiting, stopWaiting, isBusy, isTurnedAway, waitMessage } = useAccountWait();
  const [step, setStep] = useState<'sending' | 'sent' | 'resending' | 'resent' | 'failed'>('sending');
  const [error, setError] = useState<string>();
  const confirm = useRef<Confirm>(undefined);
  const isStarted = useRef(false);

  useRedirectOnAuthSuccess();

  async function sendOtp(nextStep: 'sent' | 'resent') {
    setError(undefined);
    try {
      confirm.current = await send();
      setStep(nextStep);
    } catch (failure) {
      setError(explainSending(failure));
      setStep('failed');
    }
  }

  useEffect(() => {
    if (isStarted.current) return;
    isStarted.current = true;
    sendOtp('sent');
  });

  async function confirmOtp(code: string) {
    if (isBusy || step === 'resending') return;
    if (code.length !== CELL_COUNT_OTP) {
      setError(t(AuthErrorMessage.VERIFICATION_CODE_TOO_SHORT));
      return;
    }
    setError(undefined);
    startWaiting();
    try {
      await confirm.current?.(code);
    } catch (failure) {
      stopWaiting();
      setError(explainConfirming(failure));
    }
  }

  return {
    step,
    resendOtp() {
      setStep('resending');
      sendOtp('resent');
    },
    confirmOtp,
    isConfirmingOtp: isBusy,
    errorMessage: error ?? (isTurnedAway ? getErrorMessage(undefined) : undefined),
    waitMessage,
  };
}
