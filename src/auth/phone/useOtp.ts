import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { getErrorMessage } from '@/auth/getErrorMessage';
import { CELL_COUNT_OTP } from '@/common/constants';
import { AuthErrorMessage } from '@/core/errors/errorCodes';
import type { SignInResult } from '@/platform/identity/types';
import { useRedirectOnAuthSuccess } from '../redirect/useRedirectOnAuthSuccess';
import { useAccountWait } from '../shared/useAccountWait';

type Confirm = (code: string) => Promise<SignInResult>;

/** Whoever sends the codes. The explanations report the failure and give what the viewer reads about it. */
interface OtpProvider {
  /** Gives what signs in with the code that was sent. */
  send: () => Promise<Confirm>;
  /** Says where a new account goes on to. */
  welcome: () => void;
  explainSending: (error: unknown) => string;
  explainConfirming: (error: unknown) => string;
}

export type OtpExchange = ReturnType<typeof useOtp>;

/** Has a code sent at once, and signs in with what the viewer types. */
export function useOtp({ send, welcome, explainSending, explainConfirming }: OtpProvider) {
  const { t } = useTranslation();
  const { startWaiting, stopWaiting, isTurnedAway, waitMessage, ...wait } = useAccountWait();
  const isBusy = wait.isBusy && !wait.isOverdue;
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
    const attempt = startWaiting();
    try {
      const result = await confirm.current?.(code);
      if (result?.isNewUser && !attempt.aborted) welcome();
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
