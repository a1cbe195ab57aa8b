import { parsePhoneNumberFromString } from 'libphonenumber-js/min';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { selectAllowedOtpCountryCodes } from '@/core/settings/selectors';
import { useTextField } from '../shared/useTextField';
import { getOtpCountries, type OtpCountry } from './otpCountries';

const DEFAULT_COUNTRY = 'IN';

export type PhoneFieldState = ReturnType<typeof usePhoneField>;

/** The viewer types the number as at home; what is sent is the whole international one. */
export function usePhoneField() {
  const allowed = getOtpCountries(useSelector(selectAllowedOtpCountryCodes));
  const [chosen, setChosen] = useState<OtpCountry>();
  const home = chosen ?? allowed.find(({ code }) => code === DEFAULT_COUNTRY) ?? allowed[0];

  /** A whole number, plus included, may be pasted, and brings its own country. */
  function parse(digits: string) {
    const number = parsePhoneNumberFromString(digits, home?.code);
    const countries = allowed.filter(({ callingCode }) => callingCode === number?.countryCallingCode);
    const country =
      countries.find(({ code }) => code === home?.code) ??
      countries.find(({ code }) => code === number?.country) ??
      countries[0];
    return { number, country };
  }

  const { value, setValue, ...field } = useTextField((digits) => {
    const { number, country } = parse(digits);
    // Possible, not valid: new ranges of numbers are in use before the table knows them.
    return country && number?.isPossible() ? undefined : 'errors.invalidPhone';
  });
  const { number, country = home } = parse(value);

  return {
    ...field,
    country,
    setCountry(next: OtpCountry) {
      setChosen(next);
      if (number && value.startsWith('+')) setValue(number.nationalNumber);
    },
    digits: value,
    setDigits: (text: string) => setValue(text.replace(/(?!^\+)\D/g, '')),
    phoneNumber: number?.number ?? '',
  };
}
