import { ERROR_CODE_MISMATCH_ACCOUNT } from '@/auth/getErrorMessage';
import { customProviderGenerateOtp, customProviderVerifyOtp, getOtpProvider } from '@/auth/phone/otpService';
import { captureError, Severity } from '@/core/errors/captureError';
import { parseJwt } from '@/core/user/parseJwt';
import { identity } from '@/platform/identity';
import { IdentityError } from '@/platform/identity/IdentityError';

interface SentCode {
  /** Proves by the code that the owner is there. */
  confirm: (code: string) => Promise<unknown>;
  /** The phone has proved its number already: no code comes, and any will do. */
  isVerified?: boolean;
}

/** Sends a code to the account's phone. */
export async function sendConfirmationCode(phoneNumber: string): Promise<SentCode> {
  const generationUrl = await findCustomProvider(phoneNumber);
  if (!generationUrl) {
    const verificationId = await identity.verifyPhone(phoneNumber);
    return {
      isVerified: verificationId === '',
      confirm: (code) => identity.reauthenticate(identity.credential.phone(verificationId, code)),
    };
  }
  const verificationUrl = await customProviderGenerateOtp(generationUrl);
  if (!verificationUrl) throw new Error('No address to check the code at');
  return {
    async confirm(code) {
      const token = await customProviderVerifyOtp(verificationUrl, code);
      if (!token) throw new Error('The code was taken, but no token came back');
      // A number can have another account than the one that it stands in.
      if (parseJwt<{ uid?: string }>(token)?.uid !== identity.currentUser()?.uid) {
        throw new IdentityError(ERROR_CODE_MISMATCH_ACCOUNT);
      }
      await identity.signInWithCustomToken(token);
    },
  };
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
