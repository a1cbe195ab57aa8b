import { getDefaultHeaders } from '@/core/api/headers';
import { HttpClient } from '@/core/api/http';
import { nonAuthApi } from '@/core/api/nonAuthApi';

interface OtpProviderResponse {
  /** Whole address of the next step; without one the identity provider sends the codes itself. */
  next?: string;
  customToken?: string;
}

/** The steps' addresses are whole, and may lie elsewhere than the backend. */
const steps = new HttpClient({ getHeaders: getDefaultHeaders });

/** Who sends the codes to a number. */
export async function getOtpProvider(phoneNumber: string) {
  if (!phoneNumber) throw new Error('Phone number is required');
  const { data } = await nonAuthApi().get<OtpProviderResponse>('/provider/otp/provider', {
    params: { phoneNumber },
  });
  return data;
}

/** Has a code sent, and gives the address that checks it. */
export async function customProviderGenerateOtp(url: string) {
  return (await steps.post<OtpProviderResponse>(url, {}, { isRepeatable: true })).data.next;
}

export async function customProviderVerifyOtp(url: string, code: string) {
  const { data } = await steps.post<OtpProviderResponse>(`${url}&otp=${encodeURIComponent(code)}`, {});
  return data.customToken;
}
