import { type CountryCode, getCountryCallingCode, isSupportedCountry } from 'libphonenumber-js/min';
import { type Country, countries } from '@/common/countries';

export interface OtpCountry {
  name: string;
  code: CountryCode;
  callingCode: string;
}

/** The general list is older than these. */
const laterCountries: readonly Country[] = [
  { name: 'Caribbean Netherlands', code: 'BQ' },
  { name: 'Curaçao', code: 'CW' },
  { name: 'Kosovo', code: 'XK' },
  { name: 'Saint Barthélemy', code: 'BL' },
  { name: 'Saint Martin', code: 'MF' },
  { name: 'Sint Maarten', code: 'SX' },
  { name: 'South Sudan', code: 'SS' },
];

/** Countries in which a phone can receive a code. */
const otpCountries: readonly OtpCountry[] = [...countries, ...laterCountries].flatMap(({ name, code }) =>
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
