import { useCallback, useRef, useState } from 'react';
import { wait } from '@/common/wait';
import { captureError, Severity } from '@/core/errors/captureError';
import { useRedirectStateContext } from '@/core/navigation/redirectState';
import { deleteNotificationToken } from '@/core/user/deviceService';
import { identity } from '@/platform/identity';
import { keptFiles } from '@/platform/keptFiles';
import { push } from '@/platform/push';
import { storage } from '@/platform/storage';
import { socialAuthSignOut } from './socialAuthSignOut';

/** Milliseconds. Whoever doesn't answer keeps nobody signed in. */
const PATIENCE = 3000;

/** Ends the account's messages on this device, which only the account itself can do. */
async function forgetDevice() {
  const tooLate = wait(PATIENCE);
  try {
    const token = await Promise.race([push.getToken(), tooLate]);
    if (token) await Promise.race([deleteNotificationToken(token), tooLate]);
  } catch (error) {
    captureError(error, 'hooks/useSignOut', Severity.Warning);
  }
}

/** Signs the account out of this device, which starts anew: anonymous, and on the home page. */
export function useSignOut() {
  const { clearRedirectState } = useRedirectStateContext();
  const [isSigningOut, setIsSigningOut] = useState(false);
  const isRunning = useRef(false);

  const leaveAccount = useCallback(async () => {
    await forgetDevice();
    await identity.signOut();
    socialAuthSignOut();
    clearRedirectState();
    // Without a connection the session does it later; what the account has left here goes at once.
    await identity.signInAnonymously().catch(() => {});
    await Promise.all([storage.clear(), keptFiles.clear()]);
  }, [clearRedirectState]);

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
