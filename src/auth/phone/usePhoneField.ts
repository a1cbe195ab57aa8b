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
  const [chosen, setCountry] = useState<OtpCountry>();
  const country = chosen ?? allowed.find(({ code }) => code === DEFAULT_COUNTRY) ?? allowed[0];

  const parse = (digits: string) => parsePhoneNumberFromString(digits, country?.code);
  const { value, setValue, error, check } = useTextField((digits) =>
    // Possible, not valid: new ranges of numbers are in use before the table knows them.
    parse(digits)?.isPossible() ? undefined : 'errors.invalidPhone',
  );

  return {
    country,
    setCountry,
    digits: value,
    // A whole number, plus included, may be pasted.
    setDigits: (text: string) => setValue(text.replace(/(?!^\+)\D/g, '')),
    phoneNumber: parse(value)?.number ?? '',
    error,
    check,
  };
}
