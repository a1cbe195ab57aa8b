/*
 * Fits customOtp to useOtp: the typed code is exchanged for a token, and the token signs in.
 */
import { useRedirectStateContext } from '@/core/navigation/redirectState';
import { identity } from '@/platform/identity';
import { customOtp } from './customOtp';
import { useOtp } from './useOtp';

/** Codes that another service sends; the backend knows where it is. */
export function useCustomOtpProvider(otpGenerationUrl: string) {
  const { setRedirectStateHandler } = useRedirectStateContext();

  return useOtp({
    ...customOtp,
    // Has to stand after the spread, whose own send it replaces; the two explanations are kept as
    // they come.
    async send() {
      const getToken = await customOtp.send(otpGenerationUrl);
      return {
        confirm: async (code, signal) => identity.signInWithCustomToken(await getToken(code), signal),
      };
    },
    welcome: () => setRedirectStateHandler({ type: 'register' }),
  });
}
