import { useTranslation } from 'react-i18next';

/** The names come with the service's own texts. */
export function useInterestNames() {
  const { t } = useTranslation();
  return (interest: string) => t(`interest.${interest}`, { defaultValue: interest });
}
