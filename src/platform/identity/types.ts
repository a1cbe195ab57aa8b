/** A plain copy: the library's own user object carries its tokens along. */
export interface User {
  uid: string;
  isAnonymous: boolean;
  email?: string;
  phoneNumber?: string;
  providerData: { providerId: string }[];
}

export interface SignInResult {
  user: User;
  /** The account was made by this very sign-in. */
  isNewUser: boolean;
}

/** Proof of an identity, made by `identity.credential`. */
export type Credential =
  | { provider: 'email'; email: string; password: string }
  | { provider: 'phone'; verificationId: string; code: string }
  | { provider: 'google'; idToken: string }
  | { provider: 'facebook'; token: string; nonce: string }
  | { provider: 'apple'; idToken: string; nonce: string };

/**
 * Every operation fails with an `IdentityError`. Those that need a user fail with "auth/no-current-user". A sign-in that
 * was given up by its signal, or overtaken by a sign-out or another account, fails with "auth/user-signed-out".
 */
export interface Identity {
  /** Nothing during the first moments of a run, also when a session was kept. */
  currentUser(): User | null;
  /** Called soon after it was added, then at every sign-in, sign-out and new token. */
  onTokenChange(listener: (user: User | null) => void): () => void;
  idToken(force?: boolean): Promise<string>;
  claims(force?: boolean): Promise<Record<string, unknown>>;

  /** Calls made while one is running share its outcome. */
  signInAnonymously(): Promise<SignInResult>;
  signInWithEmail(email: string, password: string, signal?: AbortSignal): Promise<SignInResult>;
  createAccount(email: string, password: string, signal?: AbortSignal): Promise<SignInResult>;
  sendPasswordReset(email: string): Promise<void>;
  signInWithCustomToken(token: string, signal?: AbortSignal): Promise<SignInResult>;
  signInWithCredential(credential: Credential, signal?: AbortSignal): Promise<SignInResult>;
  reauthenticate(credential: Credential): Promise<SignInResult>;
  signOut(): Promise<void>;

  /** Sends a code; `forceNewSms` sends another one although the last is still good. */
  signInWithPhone(
    phoneNumber: string,
    forceNewSms?: boolean,
  ): Promise<{
    /** The phone has proved its number without a code: any will do. */
    isVerified: boolean;
    confirm(code: string, signal?: AbortSignal): Promise<SignInResult>;
  }>;
  /** Sends a code and gives the id that `credential.phone` wants; an empty one when the phone needed no code. */
  verifyPhone(phoneNumber: string): Promise<string>;

  credential: {
    email(email: string, password: string): Credential;
    phone(verificationId: string, code: string): Credential;
    google(idToken: string): Credential;
    facebook(token: string, nonce: string): Credential;
    apple(idToken: string, nonce: string): Credential;
  };
}
