import { type CountryCode, getCountryCallingCode, isSupportedCountry } from 'libphonenumber-js/min';
import { countries } from '@/common/countries';

export interface OtpCountry {
  name: string;
  code: CountryCode;
  callingCode: string;
}

/** Countries in which a phone can receive a code. */
const otpCountries: readonly OtpCountry[] = countries.flatMap(({ name, code }) =>
  isSupportedCountry(code) ? { name, code, callingCode: getCountryCallingCode(code) } : [],
);

/** By name or calling code, among those that the service allows; it allows all when it names none. */
export function findOtpCountries(query: string, allowedCodes: readonly string[] = []) {
  const wanted = query.trim().replace(/^\+/, '').toLowerCase();
  return otpCountries.filter(
    ({ name, code, callingCode }) =>
      (allowedCodes.length === 0 || allowedCodes.includes(code)) &&
      (name.toLowerCase().includes(wanted) || callingCode.includes(wanted)),
  );
}
