import { useCallback, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useResetNavigation } from '@/core/navigation/useResetNavigation';
import { viewerChanged } from '@/core/user/actions';
import { identity } from '@/platform/identity';
import { storage } from '@/platform/storage';

/** Signs the account out of this device, which starts anew: anonymous, and on the home page. */
export function useSignOut() {
  const dispatch = useDispatch();
  const { resetToHomePage } = useResetNavigation();
  const [isSigningOut, setIsSigningOut] = useState(false);
  const isRunning = useRef(false);

  const leaveAccount = useCallback(async () => {
    await identity.signOut();
    dispatch(viewerChanged('account'));
    resetToHomePage();
    // Without a connection the session does it later; what the account has left here goes at once.
    await identity.signInAnonymously().catch(() => {});
    await storage.clear();
  }, [dispatch, resetToHomePage]);

  /** Doesn't wait for the end: `isSigningOut` tells. */
  const signOut = useCallback(async () => {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsSigningOut(true);
    leaveAccount()
      .catch(() => {}) // The account is still signed in, and the button can be pressed again.
      .finally(() => {
        isRunning.current = false;
        setIsSigningOut(false);
      });
  }, [leaveAccount]);

  return { signOut, isSigningOut };
}
