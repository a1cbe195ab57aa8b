/*
 * Keeps i18next and the page's language in step with the selected one, on mount and after each
 * change of it. loadTexts is handed to the retry hook.
 */
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useLanguages } from '@/core/settings/useLanguages';
import { useRetryOnReturn } from '@/core/settings/useRetryOnline';
import { loadTexts } from '@/core/translation/i18n';
import { setPageLanguage } from '@/platform/pageLanguage';

export function useAppLanguage() {
  const { i18n } = useTranslation();
  const { selectedLanguage } = useLanguages();

  useEffect(() => {
    i18n.changeLanguage(selectedLanguage);
    setPageLanguage(selectedLanguage);
  }, [selectedLanguage, i18n]);
  useRetryOnReturn(true, loadTexts);
}
