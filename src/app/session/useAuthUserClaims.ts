import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { AuthenticationProvider } from '@/common/account';
import { setAuthClaims } from '@/core/user/actions';
import { identity } from '@/platform/identity';

export function useAuthUserClaims() {
  const dispatch = useDispatch();

  useEffect(
    () =>
      identity.onTokenChange(async (user) => {
        if (!user) return;
        try {
          const { isPartnerUser, authProvider } = (await identity.claims()) as {
            isPartnerUser?: boolean;
            authProvider?: string | string[];
          };
          if (identity.currentUser()?.uid !== user.uid) return;
          dispatch(
            setAuthClaims({
              isPartnerUser,
              isOrvaneSSOProvider: authProvider?.includes(AuthenticationProvider.ORVANE_SSO),
            }),
          );
        } catch (error) {
          console.warn('The claims of the ID token could not be read', error);
        }
      }),
    [dispatch],
  );
}
