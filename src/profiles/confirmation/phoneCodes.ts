import { ERROR_CODE_MISMATCH_ACCOUNT } from '@/auth/getErrorMessage';
import { customOtp } from '@/auth/phone/customOtp';
import { getOtpProvider } from '@/auth/phone/otpService';
import { captureError, Severity } from '@/core/errors/captureError';
import { getFirebaseOtpErrorMessage } from '@/core/errors/otpErrorMessage';
import { i18n } from '@/core/translation/i18n';
import { parseJwt } from '@/core/user/parseJwt';
import { identity } from '@/platform/identity';
import { IdentityError } from '@/platform/identity/IdentityError';

interface SentCode {
  /** Proves by the code that the owner is there. */
  confirm: (code: string) => Promise<unknown>;
  /** The phone has proved its number already: no code comes, and any will do. */
  isVerified?: boolean;
}

/** Sends a code to the account's phone. The failures of both steps say what the viewer reads about them. */
export async function sendConfirmationCode(phoneNumber: string): Promise<SentCode> {
  const otpGenerationUrl = await findCustomProvider(phoneNumber);
  return otpGenerationUrl ? sendCustomCode(otpGenerationUrl) : sendFirebaseCode(phoneNumber);
}

/** When nobody knows who sends the codes, the identity provider does. */
async function findCustomProvider(phoneNumber: string) {
  try {
    return (await getOtpProvider(phoneNumber)).next;
  } catch (error) {
    captureError(error, 'ProfilePhoneConfirmationProvider/getOtpProvider', Severity.Error);
    return undefined;
  }
}

async function sendCustomCode(otpGenerationUrl: string): Promise<SentCode> {
  const getToken = await customOtp.send(otpGenerationUrl).catch(failWith(customOtp.explainSending));

  async function confirm(code: string) {
    const token = await getToken(code);
    // A number can have another account than the one that it stands in.
    if (parseJwt<{ uid?: string }>(token)?.uid !== identity.currentUser()?.uid) {
      throw new IdentityError(ERROR_CODE_MISMATCH_ACCOUNT);
    }
    await identity.signInWithCustomToken(token);
  }
  return { confirm: (code) => confirm(code).catch(failWith(customOtp.explainConfirming)) };
}

async function sendFirebaseCode(phoneNumber: string): Promise<SentCode> {
  const explain = (source: string, severity: Severity) =>
    failWith((error) => {
      captureError(error, source, severity);
      return getFirebaseOtpErrorMessage({ error, t: i18n.t });
    });

  const verificationId = await identity
    .verifyPhone(phoneNumber)
    .catch(explain('hooks/useOtp/useFirebaseReauthenticate/sendOtp', Severity.Error));
  return {
    isVerified: verificationId === '',
    confirm: (code) =>
      identity
        .reauthenticate(identity.credential.phone(verificationId, code))
        .catch(explain('forgotPin/invalidPhoneReauthentication', Severity.Warning)),
  };
}

function failWith(explain: (error: unknown) => string) {
  return (error: unknown): never => {
    const explanation = explain(error);
    const isOtherAccount = (error as { code?: string }).code === ERROR_CODE_MISMATCH_ACCOUNT;
    throw new Error(isOtherAccount ? i18n.t('profile.phoneMismatch') : explanation);
  };
}
