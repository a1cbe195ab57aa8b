// @ts-expect-error: the library's types leave its parts out.
import { _components, initializeApp } from 'firebase/app';
import {
  type AuthCredential,
  browserLocalPersistence,
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  EmailAuthProvider,
  GoogleAuthProvider,
  getAdditionalUserInfo,
  initializeAuth,
  inMemoryPersistence,
  OAuthProvider,
  onIdTokenChanged,
  type Persistence,
  PhoneAuthProvider,
  RecaptchaVerifier,
  reauthenticateWithCredential,
  sendPasswordResetEmail,
  signInAnonymously,
  signInWithCredential,
  signInWithCustomToken,
  signOut,
  type UserCredential,
  updateCurrentUser,
} from 'firebase/auth';
import { buildSettings } from '@/platform/buildSettings';
import { createIdentity } from './createIdentity';
import type { Credential } from './types';

// Safari's IndexedDB now and then never answers, and each request would wait there for the library's statistics.
_components.delete('heartbeat');

/**
 * The session of the app, in local storage and so still there after a restart of the browser.
 */
const auth = connect(browserLocalPersistence);
/** Signs in without letting anybody in: all windows share `auth`, and another one may be further by then. */
const entrance = connect(inMemoryPersistence, 'entrance');

/**
 * Sign-ins run on `entrance` and only hand their user on. `enter` is what puts a user into `auth`,
 * so a sign-in whose user never gets that far leaves the running session as it was.
 */
export const identity = createIdentity({
  currentUser: () => auth.currentUser,
  onTokenChange: (listener) => onIdTokenChanged(auth, listener),
  signInAnonymously: () => signInAnonymously(entrance).then(leaveEntrance),
  createAccount: (email, password) =>
    createUserWithEmailAndPassword(entrance, email, password).then(leaveEntrance),
  sendPasswordReset: (email) => sendPasswordResetEmail(auth, email),
  signInWithCustomToken: (token) => signInWithCustomToken(entrance, token).then(leaveEntrance),
  signInWithCredential: (credential) =>
    signInWithCredential(entrance, toLibrary(credential)).then(leaveEntrance),
  // The library accepts a user from another instance only if both have the same API key, which
  // `connect` sees to.
  enter: (user) => updateCurrentUser(auth, user),
  // Proves the given user again and brings in nobody new, so it needs no way through `entrance`.
  reauthenticate: (user, credential) =>
    reauthenticateWithCredential(user, toLibrary(credential)).then(toResult),
  signOut: () => signOut(auth),
  sendCode,
});

/**
 * The library has one auth for each app, so a second session needs an app with a name of its own;
 * without a name it is the default app.
 */
function connect(persistence: Persistence, name?: string) {
  const { IDENTITY_API_KEY, IDENTITY_PROJECT_ID, IDENTITY_EMULATOR_URL } = buildSettings;
  // The library refuses an empty API key, even where only the emulator is asked.
  const options = { apiKey: IDENTITY_API_KEY || 'emulator', projectId: IDENTITY_PROJECT_ID };
  const connected = initializeAuth(initializeApp(options, name), { persistence });
  if (IDENTITY_EMULATOR_URL) {
    // The library wants a full address with its protocol, so one like "/identity" is completed
    // from that of the page.
    const { href } = new URL(IDENTITY_EMULATOR_URL, window.location.href);
    connectAuthEmulator(connected, href, { disableWarnings: true });
    // Phone sign-in then does without a real reCAPTCHA. This has to stay within the emulator's
    // branch.
    connected.settings.appVerificationDisabledForTesting = true;
  }
  return connected;
}

function toResult(result: UserCredential) {
  return { user: result.user, isNewUser: getAdditionalUserInfo(result)?.isNewUser ?? false };
}

/**
 * Empties `entrance` for the next sign-in: an anonymous user left there would be given back by
 * `signInAnonymously` instead of a new one. The user in `result` remains usable after the
 * sign-out, but if the sign-out fails, so does the whole sign-in.
 */
async function leaveEntrance(result: UserCredential) {
  await signOut(entrance);
  return toResult(result);
}

function toLibrary(credential: Credential): AuthCredential {
  switch (credential.provider) {
    case 'email':
      return EmailAuthProvider.credential(credential.email, credential.password);
    case 'phone':
      return PhoneAuthProvider.credential(credential.verificationId, credential.code);
    case 'google':
      return GoogleAuthProvider.credential(credential.idToken);
    // The token is passed as an OpenID Connect token with its nonce, as for Apple; the library's
    // Facebook provider would take it for an access token on the web.
    case 'facebook':
      return openId('facebook.com', credential.token, credential.nonce);
    case 'apple':
      return openId('apple.com', credential.idToken, credential.nonce);
  }
}

function openId(providerId: string, idToken: string, rawNonce: string) {
  return new OAuthProvider(providerId).credential({ idToken, rawNonce });
}

/**
 * Asks for a message at each call, so it takes no flag to force one.
 */
async function sendCode(phoneNumber: string) {
  // A verifier serves one message: the next request with it would never end.
  const place = document.body.appendChild(document.createElement('div'));
  const verifier = new RecaptchaVerifier(auth, place, { size: 'invisible' });
  try {
    // Without `await` the `finally` block would clear the verifier while the request still needs
    // it.
    return await new PhoneAuthProvider(auth).verifyPhoneNumber(phoneNumber, verifier);
  } finally {
    verifier.clear();
    place.remove();
  }
}
