import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { countries } from './countries';

/** Names a country, given by its code, in the viewer's language. */
export function useCountryName() {
  const { t } = useTranslation();
  return useCallback(
    (code: string | undefined) => {
      const country = countries.find((each) => each.code === code);
      return country && t(`languagesCodes.${country.code}`, country.name);
    },
    [t],
  );
}
