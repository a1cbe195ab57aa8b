import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { CustomAuthenticationProviders } from '@/common/constants';
import { selectCustomAuthenticationProviders } from '@/core/settings/selectors';

const TABS = {
  [CustomAuthenticationProviders.EMAIL_PASSWORD]: {
    value: 'email',
    label: 'common.placeholders.emailAddress',
    testId: 'AuthPage__EmailTab',
  },
  [CustomAuthenticationProviders.PHONE_NUMBER]: {
    value: 'phoneNumber',
    label: 'common.placeholders.phoneNumber',
    testId: 'AuthPage__PhoneNumberTab',
  },
} as const;

/** What a form is found by. */
export type AuthTab = (typeof TABS)[keyof typeof TABS]['value'];

/** Gives what makes the tabs, one for each way to sign in that needs a form. */
export function useAuthTabs() {
  const { t } = useTranslation();
  const providers = useSelector(selectCustomAuthenticationProviders);
  return useCallback(
    () => providers.map((provider) => ({ ...TABS[provider], label: t(TABS[provider].label) })),
    [providers, t],
  );
}
