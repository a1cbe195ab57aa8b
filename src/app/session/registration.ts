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
  private running = new Set<string>();
  private done = new Set<string>();

  constructor(private readonly dispatch: Dispatch) {}

  /** The ID token may take a while to say so itself. */
  isDone({ uid }: IdentityUser) {
    return this.done.has(uid);
  }

  async start(user: IdentityUser) {
    if (this.running.has(user.uid)) return;
    this.running.add(user.uid);
    this.dispatch(setRegistrationError(undefined));
    if (user.phoneNumber && !user.email) productEvents.signUp('phoneNumber');
    try {
      await getTokenAndSignIn(user);
      if (!isStillHere(user)) return;
      this.done.add(user.uid);
      this.dispatch(setUserVerified(true));
    } catch (error) {
      if (!isStillHere(user)) return;
      captureError(error, 'hooks/useFirebaseAuth/getTokenAndSignIn', Severity.Critical);
      const { message, code } = error as { message: string; code?: string };
      this.dispatch(setRegistrationError({ message, code }));
    } finally {
      this.running.delete(user.uid);
    }
  }
}

async function getTokenAndSignIn(user: IdentityUser) {
  const token = await retryWithDelay(async () => (isStillHere(user) ? registerUser() : ''));
  if (!isStillHere(user)) return;
  if (token) await identity.signInWithCustomToken(token);
  else await identity.idToken(true);
}
