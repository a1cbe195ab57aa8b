import { countries } from '@/common/countries';
import { callingCodes } from './callingCodes';

export interface OtpCountry {
  name: string;
  code: string;
  callingCode: string;
}

/** Countries in which a phone can receive a code. */
export const otpCountries: readonly OtpCountry[] = countries.flatMap((country) => {
  const callingCode = callingCodes[country.code];
  return callingCode ? { ...country, callingCode } : [];
});

/** By name or calling code, among those that the service allows; it allows all when it names none. */
export function findOtpCountries(query: string, allowedCodes: readonly string[] = []) {
  const wanted = query.trim().replace(/^\+/, '').toLowerCase();
  return otpCountries.filter(
    ({ name, code, callingCode }) =>
      (allowedCodes.length === 0 || allowedCodes.includes(code)) &&
      (name.toLowerCase().includes(wanted) || callingCode.includes(wanted)),
  );
}
