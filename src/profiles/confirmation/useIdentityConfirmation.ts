import { useSelector } from 'react-redux';
import { selectUserDetails, selectUserProviderData } from '@/core/user/selectors';

export const ProfileIdentityConfirmationMethods = { PASSWORD: 'password', PHONE: 'phone' } as const;
export type ProfileIdentityConfirmationMethods =
  (typeof ProfileIdentityConfirmationMethods)[keyof typeof ProfileIdentityConfirmationMethods];

const { PASSWORD, PHONE } = ProfileIdentityConfirmationMethods;

/** How the account's owner can prove to be the one who holds the device. */
export function useIdentityConfirmation() {
  const { email, phoneNumber } = useSelector(selectUserDetails) ?? {};
  const providers = useSelector(selectUserProviderData);
  const hasPassword = !!email && providers?.some(({ providerId }) => providerId === 'password');

  const userAvailableConfirmationMethods: ProfileIdentityConfirmationMethods[] = [];
  if (hasPassword) userAvailableConfirmationMethods.push(PASSWORD);
  if (phoneNumber) userAvailableConfirmationMethods.push(PHONE);
  return { userAvailableConfirmationMethods, email, phoneNumber };
}
