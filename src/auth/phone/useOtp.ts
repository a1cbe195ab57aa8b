import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { getErrorMessage } from '@/auth/getErrorMessage';
import { CELL_COUNT_OTP } from '@/common/constants';
import { AuthErrorMessage } from '@/core/errors/errorCodes';
import type { SignInResult } from '@/platform/identity/types';
import { useRedirectOnAuthSuccess } from '../redirect/useRedirectOnAuthSuccess';
import { useAccountWait } from '../shared/useAccountWait';
import { usePageSignal } from '../shared/usePageSignal';

interface SentCode {
  /** Signs in with it. */
  confirm: (code: string, signal: AbortSignal) => Promise<SignInResult>;
  /** The phone has proved its number already: no code comes, and any will do. */
  isVerified?: boolean;
}

/** Whoever sends the codes. The explanations report the failure and give what the viewer reads about it. */
interface OtpProvider {
  send: () => Promise<SentCode>;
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
  const [step, setStep] = useState<'sending' | 'sent' | 'resending' | 'resent' | 'verified' | 'failed'>(
    'sending',
  );
  const [error, setError] = useState<string>();
  const sentCode = useRef<SentCode>(undefined);
  const page = usePageSignal();
  const isStarted = useRef(false);

  useRedirectOnAuthSuccess();

  async function sendOtp(nextStep: 'sent' | 'resent') {
    setError(undefined);
    try {
      sentCode.current = await send();
    } catch (failure) {
      setError(explainSending(failure));
      setStep('failed');
      return;
    }
    const { isVerified } = sentCode.current;
    setStep(isVerified ? 'verified' : nextStep);
    if (isVerified && !page.current.aborted) signIn('');
  }

  useEffect(() => {
    if (isStarted.current) return;
    isStarted.current = true;
    sendOtp('sent');
  });

  async function signIn(code: string) {
    setError(undefined);
    const attempt = startWaiting();
    try {
      const result = await sentCode.current?.confirm(code, attempt);
      if (result?.isNewUser) welcome();
    } catch (failure) {
      if (attempt.aborted) return;
      stopWaiting();
      setError(explainConfirming(failure));
    }
  }

  function confirmOtp(code: string) {
    if (isBusy || step === 'resending') return;
    if (code.length === CELL_COUNT_OTP) signIn(code);
    else setError(t(AuthErrorMessage.VERIFICATION_CODE_TOO_SHORT));
  }

  // Without a code to type, the viewer can only wait, or go back.
  const stepWithoutCode = wait.isBusy ? 'sending' : 'failed';

  return {
    step: step === 'verified' ? stepWithoutCode : step,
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
