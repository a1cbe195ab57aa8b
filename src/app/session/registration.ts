import { captureError, Severity } from '@/core/errors/captureError';
import { registerUser } from '@/core/user/accountService';
import { setRegistrationError, setUserVerified } from '@/core/user/actions';
import type { IdentityUser } from '@/core/user/records';
import { retryWithDelay } from '@/core/user/retryWithDelay';
import { identity } from '@/platform/identity';
import { productEvents } from '@/platform/productEvents';

type Dispatch = (action: { type: string }) => void;

const isStillHere = ({ uid }: IdentityUser) => identity.currentUser()?.uid === uid;

/**
 * Registers each account with the backend once in a run. It belongs to the account it was started for: when
 * another one has taken its place, it ends without a word.
 */
export class Registration {
  private accounts = new Map<string, 'running' | 'failed' | 'done'>();

  constructor(private readonly dispatch: Dispatch) {}

  /** The ID token may take a while to say so itself. */
  isDone({ uid }: IdentityUser) {
    return this.accounts.get(uid) === 'done';
  }

  async start(user: IdentityUser) {
    const before = this.accounts.get(user.uid);
    if (before === 'running') return;
    this.accounts.set(user.uid, 'running');
    this.dispatch(setRegistrationError(undefined));
    if (!before && user.phoneNumber && !user.email) productEvents.signUp('phoneNumber');
    try {
      await getTokenAndSignIn(user);
      this.accounts.set(user.uid, isStillHere(user) ? 'done' : 'failed');
      if (isStillHere(user)) this.dispatch(setUserVerified(true));
    } catch (error) {
      this.accounts.set(user.uid, 'failed');
      if (!isStillHere(user)) return;
      captureError(error, 'hooks/useFirebaseAuth/getTokenAndSignIn', Severity.Critical);
      const { message, code } = error as { message: string; code?: string };
      this.dispatch(setRegistrationError({ message, code }));
    }
  }
}

async function getTokenAndSignIn(user: IdentityUser) {
  const token = await retryWithDelay(async () => (isStillHere(user) ? registerUser() : ''));
  if (!isStillHere(user)) return;
  if (token) await identity.signInWithCustomToken(token);
  else await identity.idToken(true);
}
