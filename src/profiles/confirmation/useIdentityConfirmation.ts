/*
 * Works out which ways of confirming identity are open to the account, from the details and linked
 * sign-in providers in the store, and returns them with the email, phone number and social
 * provider name they were derived from.
 */
import { useSelector } from 'react-redux';
import { getSocialProviderName } from '@/common/account';
import { selectUserDetails, selectUserProviderData } from '@/core/user/selectors';
import { socialSignIn } from '@/platform/socialSignIn';

export const ProfileIdentityConfirmationMethods = {
  PASSWORD: 'password',
  PHONE: 'phone',
  SOCIAL: 'social',
} as const;
export type ProfileIdentityConfirmationMethods =
  (typeof ProfileIdentityConfirmationMethods)[keyof typeof ProfileIdentityConfirmationMethods];

const { PASSWORD, PHONE, SOCIAL } = ProfileIdentityConfirmationMethods;

/** How the account's owner can prove to be the one who holds the device. */
export function useIdentityConfirmation() {
  const { email, phoneNumber } = useSelector(selectUserDetails) ?? {};
  const providers = useSelector(selectUserProviderData) ?? [];
  const hasPassword = !!email && providers.some(({ providerId }) => providerId === 'password');
  // The first linked provider, in the account's order, whose name passes the availability check;
  // with none it is undefined, which keeps SOCIAL out.
  const currentSocialProvider = providers
    .map(({ providerId }) => getSocialProviderName(providerId))
    .find(socialSignIn.isAvailable);

  // The pushes fix the order: an account with a password and a phone number gets ['password',
  // 'phone'], and one with nothing usable an empty list.
  const userAvailableConfirmationMethods: ProfileIdentityConfirmationMethods[] = [];
  if (hasPassword) userAvailableConfirmationMethods.push(PASSWORD);
  if (phoneNumber) userAvailableConfirmationMethods.push(PHONE);
  if (currentSocialProvider) userAvailableConfirmationMethods.push(SOCIAL);
  return { userAvailableConfirmationMethods, email, phoneNumber, currentSocialProvider };
}
