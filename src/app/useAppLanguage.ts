import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useLanguages } from '@/core/settings/useLanguages';
import { setPageLanguage } from '@/platform/pageLanguage';

export function useAppLanguage() {
  const { i18n } = useTranslation();
  const { selectedLanguage } = useLanguages();

  useEffect(() => {
    i18n.changeLanguage(selectedLanguage);
    setPageLanguage(selectedLanguage);
  }, [selectedLanguage, i18n]);
}
