import { useState } from 'react';
import { useTextField } from '../shared/useTextField';
import { isPhoneNumber } from '../validators/validators';
import { type OtpCountry, otpCountries } from './otpCountries';

const DEFAULT_COUNTRY = otpCountries.find(({ code }) => code === 'IN') as OtpCountry;

export type PhoneFieldState = ReturnType<typeof usePhoneField>;

/** The viewer types the local digits; what is sent is the whole international number. */
export function usePhoneField() {
  const [country, setCountry] = useState(DEFAULT_COUNTRY);
  const toPhoneNumber = (digits: string) => `+${country.callingCode}${digits}`;
  const { value, setValue, error, check } = useTextField((digits) =>
    isPhoneNumber(toPhoneNumber(digits)) ? undefined : 'errors.invalidPhone',
  );

  return {
    country,
    setCountry,
    digits: value,
    setDigits: (text: string) => setValue(text.replace(/\D/g, '')),
    phoneNumber: toPhoneNumber(value),
    error,
    check,
  };
}
