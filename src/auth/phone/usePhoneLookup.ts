/*
 * Asks the backend who sends the codes, then opens the page for the code with the answer as its
 * parameters. A failure is reported and shown, and remote config decides whether the viewer may go
 * on regardless.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { captureError, Severity } from '@/core/errors/captureError';
import { AuthScreenNames } from '@/core/navigation/screenNames';
import { RemoteConfigKey, selectRemoteConfigByKey } from '@/core/remoteConfig/selectors';
import { usePageSignal } from '../shared/usePageSignal';
import type { PhoneAuthParams } from './OtpProviderFactory';
import { getOtpProvider } from './otpService';

/** Finds out who sends codes to a number, and goes on to where the code is typed. */
export function usePhoneLookup({ isRegistering }: { isRegistering: boolean }) {
  const navigation = useNavigation();
  const fallback = useSelector(selectRemoteConfigByKey(RemoteConfigKey.FIREBASE_AUTH_FALLBACK_ENABLED));
  const [isBusy, setIsBusy] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  const page = usePageSignal();

  // The viewer may have left during the request, and a late answer must not pull them back.
  function enterCode(params: PhoneAuthParams) {
    if (!page.current.aborted) navigation.navigate(AuthScreenNames.phoneAuth, params);
  }

  async function lookUp(phoneNumber: string) {
    setIsBusy(true);
    setHasFailed(false);
    try {
      const { next } = await getOtpProvider(phoneNumber);
      enterCode({ phoneNumber, otpGenerationUrl: next, isRegistering });
    } catch (error) {
      // Without an otpGenerationUrl the identity provider sends the code. The error is set all the
      // same, and waits on this page for whoever comes back.
      if (fallback?.asBoolean()) enterCode({ phoneNumber, isRegistering });
      setHasFailed(true);
      captureError(error, isRegistering ? 'RegisterPhone/OnSubmit' : 'LoginPhone/OnSubmit', Severity.Error);
    }
    setIsBusy(false);
  }

  return { lookUp, isBusy, errorMessage: hasFailed ? 'errors.auth.failedToGetOtpProvider' : undefined };
}
