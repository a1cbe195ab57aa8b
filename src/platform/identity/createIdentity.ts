import { IdentityError } from './IdentityError';
import type { Credential, Identity, SignInResult, User } from './types';

export interface LibraryUser {
  uid: string;
  isAnonymous: boolean;
  email: string | null;
  phoneNumber: string | null;
  providerData: readonly { providerId: string }[];
  getIdToken(force?: boolean): Promise<string>;
  getIdTokenResult(force?: boolean): Promise<{ claims: Record<string, unknown> }>;
}

export interface LibraryResult<User extends LibraryUser = LibraryUser> {
  user: User;
  isNewUser: boolean;
}

/** What a platform's own library does, by the names of the interface that is built on it. */
export interface IdentityLibrary<CurrentUser extends LibraryUser> {
  currentUser(): CurrentUser | null;
  onTokenChange(listener: (user: LibraryUser | null) => void): () => void;
  signInAnonymously(): Promise<LibraryResult<CurrentUser>>;
  createAccount(email: string, password: string): Promise<LibraryResult<CurrentUser>>;
  sendPasswordReset(email: string): Promise<void>;
  signInWithCustomToken(token: string): Promise<LibraryResult<CurrentUser>>;
  signInWithCredential(credential: Credential): Promise<LibraryResult<CurrentUser>>;
  /** Where other windows let people in too, a sign-in waits for this; elsewhere its user is current at once. */
  enter?(user: CurrentUser): Promise<void>;
  reauthenticate(user: CurrentUser, credential: Credential): Promise<LibraryResult>;
  signOut(): Promise<void>;
  /** Gives the id of the verification that the code belongs to; an empty one when the phone needed no code. */
  sendCode(phoneNumber: string, forceNewSms: boolean): Promise<string>;
}

/** A sign-in that isn't over yet. */
interface Arrival {
  /** The viewer has signed out since, or has given it up. */
  isLate: boolean;
  /** The library has been asked, and makes its user current, late or not. Only on phones. */
  isInside?: boolean;
  outcome?: Promise<SignInResult>;
}

const OVERTAKEN = 'auth/user-signed-out';

const credential: Identity['credential'] = {
  email: (email, password) => ({ provider: 'email', email, password }),
  phone: (verificationId, code) => ({ provider: 'phone', verificationId, code }),
  google: (idToken) => ({ provider: 'google', idToken }),
  facebook: (token, nonce) => ({ provider: 'facebook', token, nonce }),
  apple: (idToken, nonce) => ({ provider: 'apple', idToken, nonce }),
};

export function createIdentity<CurrentUser extends LibraryUser>(
  library: IdentityLibrary<CurrentUser>,
): Identity {
  type Start = () => Promise<LibraryResult<CurrentUser>>;
  let anonymous: Promise<SignInResult> | undefined;
  const arrivals = new Set<Arrival>();

  function requireUser() {
    const user = library.currentUser();
    if (!user) throw new IdentityError('auth/no-current-user');
    return user;
  }

  /** Anonymous viewers make way for everybody. */
  function findAccount() {
    const user = library.currentUser();
    return user?.isAnonymous ? undefined : user?.uid;
  }

  /** Whoever signs in takes no place but the one that was found. */
  function refuseUnless(isWelcome: boolean) {
    if (!isWelcome) throw new IdentityError(OVERTAKEN);
  }

  /** In browsers one signs in outside, since other windows let people in too, and enters if the place is still free. */
  async function signInOutside(start: Start, arrival: Arrival, enter: (user: CurrentUser) => Promise<void>) {
    const before = findAccount();
    refuseUnless(!arrival.isLate);
    const result = await start();
    refuseUnless(!arrival.isLate && [undefined, before, result.user.uid].includes(findAccount()));
    await enter(result.user);
    return result;
  }

  /** On phones the last answer would win: each waits for the ones before, and who comes late leaves again. */
  async function signInInTurn(start: Start, arrival: Arrival) {
    const before = findAccount();
    await Promise.allSettled([anonymous, ...[...arrivals].map(({ outcome }) => outcome)]);
    refuseUnless(!arrival.isLate && [undefined, before].includes(findAccount()));
    arrival.isInside = true;
    const result = await start();
    if (arrival.isLate) await library.signOut();
    refuseUnless(!arrival.isLate);
    return result;
  }

  function signIn(start: Start, signal?: AbortSignal) {
    const arrival: Arrival = { isLate: signal?.aborted ?? false };
    signal?.addEventListener('abort', () => {
      arrival.isLate = true;
    });
    const { enter } = library;
    arrival.outcome = guard(async () =>
      toResult(await (enter ? signInOutside(start, arrival, enter) : signInInTurn(start, arrival))),
    ).finally(() => arrivals.delete(arrival));
    arrivals.add(arrival);
    return arrival.outcome;
  }

  /** Its answer would replace the account of a sign-in that is under way. */
  async function signInAnonymously(): Promise<SignInResult> {
    const running = [...arrivals].filter(({ isLate }) => !isLate);
    await Promise.allSettled(running.map(({ outcome }) => outcome));
    const isNewUser = !library.currentUser();
    if (isNewUser) {
      const { user } = await library.signInAnonymously();
      if (!library.currentUser()) await library.enter?.(user);
    }
    return { user: toUser(requireUser()), isNewUser };
  }

  const identity: Identity = {
    currentUser: () => toUser(library.currentUser()),
    onTokenChange: (listener) =>
      library.onTokenChange((user) => {
        // Who comes late is current for a moment, and leaves again.
        const isSomebodyLate = [...arrivals].some(({ isLate, isInside }) => isLate && isInside);
        if (!user || user.isAnonymous || !isSomebodyLate) listener(toUser(user));
      }),
    idToken: (force) => guard(() => requireUser().getIdToken(force)),
    claims: (force) => guard(async () => (await requireUser().getIdTokenResult(force)).claims),

    signInAnonymously() {
      anonymous ??= guard(signInAnonymously).finally(() => {
        anonymous = undefined;
      });
      return anonymous;
    },
    signInWithEmail: (email, password, signal) =>
      identity.signInWithCredential(credential.email(email, password), signal),
    createAccount: (email, password, signal) => signIn(() => library.createAccount(email, password), signal),
    sendPasswordReset: (email) => guard(() => library.sendPasswordReset(email)),
    signInWithCustomToken: (token, signal) => signIn(() => library.signInWithCustomToken(token), signal),
    signInWithCredential: (proof, signal) =>
      signIn(() => library.signInWithCredential(proof), signal).catch(namePassword(proof)),
    reauthenticate: (proof) =>
      guard(async () => toResult(await library.reauthenticate(requireUser(), proof))).catch(
        namePassword(proof),
      ),
    signOut() {
      for (const arrival of arrivals) arrival.isLate = true;
      return guard(() => library.signOut());
    },

    async signInWithPhone(phoneNumber, forceNewSms = false) {
      const verificationId = await guard(() => library.sendCode(phoneNumber, forceNewSms));
      return {
        isVerified: verificationId === '',
        confirm: (code, signal) =>
          identity.signInWithCredential(credential.phone(verificationId, code), signal),
      };
    },
    verifyPhone: (phoneNumber) => guard(() => library.sendCode(phoneNumber, false)),

    credential,
  };
  return identity;
}

function toUser(user: LibraryUser): User;
function toUser(user: LibraryUser | null): User | null;
function toUser(user: LibraryUser | null): User | null {
  return (
    user && {
      uid: user.uid,
      isAnonymous: user.isAnonymous,
      email: user.email ?? undefined,
      phoneNumber: user.phoneNumber ?? undefined,
      providerData: user.providerData.map(({ providerId }) => ({ providerId })),
    }
  );
}

function toResult({ user, isNewUser }: LibraryResult): SignInResult {
  return { user: toUser(user), isNewUser };
}

/** Hands on only code and messages of a failure. */
async function guard<Result>(run: () => Result | Promise<Result>): Promise<Result> {
  try {
    return await run();
  } catch (error) {
    const { code = 'auth/internal-error', message, nativeErrorMessage } = error as Partial<IdentityError>;
    throw new IdentityError(code, message, nativeErrorMessage);
  }
}

/** Newer projects don't tell a wrong password from an unknown account: both are an invalid credential. */
function namePassword({ provider }: Credential) {
  return (error: IdentityError): never => {
    if (provider !== 'email' || error.code !== 'auth/invalid-credential') throw error;
    throw new IdentityError('auth/wrong-password', error.message);
  };
}
