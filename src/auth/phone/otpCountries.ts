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

/** Those that the service allows; it allows all when it names none. */
export const getOtpCountries = (allowedCodes: readonly string[] = []) =>
  otpCountries.filter(({ code }) => allowedCodes.length === 0 || allowedCodes.includes(code));

/** By name or calling code. */
export function findCountries(countries: readonly OtpCountry[], query: string) {
  const wanted = query.trim().replace(/^\+/, '').toLowerCase();
  return countries.filter(
    ({ name, callingCode }) => name.toLowerCase().includes(wanted) || callingCode.includes(wanted),
  );
}
