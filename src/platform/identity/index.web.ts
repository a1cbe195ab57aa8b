import { initializeApp } from 'firebase/app';
import {
  type AuthCredential,
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  EmailAuthProvider,
  GoogleAuthProvider,
  getAdditionalUserInfo,
  indexedDBLocalPersistence,
  initializeAuth,
  OAuthProvider,
  onIdTokenChanged,
  PhoneAuthProvider,
  RecaptchaVerifier,
  reauthenticateWithCredential,
  sendPasswordResetEmail,
  signInAnonymously,
  signInWithCredential,
  signInWithCustomToken,
  signOut,
  type UserCredential,
} from 'firebase/auth';
import { buildSettings } from '@/platform/buildSettings';
import { createIdentity } from './createIdentity';
import type { Credential } from './types';

const auth = connect();

export const identity = createIdentity({
  currentUser: () => auth.currentUser,
  onTokenChange: (listener) => onIdTokenChanged(auth, listener),
  signInAnonymously: () => signInAnonymously(auth).then(toResult),
  createAccount: (email, password) => createUserWithEmailAndPassword(auth, email, password).then(toResult),
  sendPasswordReset: (email) => sendPasswordResetEmail(auth, email),
  signInWithCustomToken: (token) => signInWithCustomToken(auth, token).then(toResult),
  signInWithCredential: (credential) => signInWithCredential(auth, toLibrary(credential)).then(toResult),
  reauthenticate: (user, credential) =>
    reauthenticateWithCredential(user, toLibrary(credential)).then(toResult),
  signOut: () => signOut(auth),
  sendCode,
});

function connect() {
  const { IDENTITY_API_KEY, IDENTITY_PROJECT_ID, IDENTITY_EMULATOR_URL } = buildSettings;
  const app = initializeApp({ apiKey: IDENTITY_API_KEY || 'emulator', projectId: IDENTITY_PROJECT_ID });
  const connected = initializeAuth(app, { persistence: indexedDBLocalPersistence });
  if (IDENTITY_EMULATOR_URL) {
    const { href } = new URL(IDENTITY_EMULATOR_URL, window.location.href);
    connectAuthEmulator(connected, href, { disableWarnings: true });
    connected.settings.appVerificationDisabledForTesting = true;
  }
  return connected;
}

function toResult(result: UserCredential) {
  return { user: result.user, isNewUser: getAdditionalUserInfo(result)?.isNewUser ?? false };
}

function toLibrary(credential: Credential): AuthCredential {
  switch (credential.provider) {
    case 'email':
      return EmailAuthProvider.credential(credential.email, credential.password);
    case 'phone':
      return PhoneAuthProvider.credential(credential.verificationId, credential.code);
    case 'google':
      return GoogleAuthProvider.credential(credential.idToken);
    case 'facebook':
      return openId('facebook.com', credential.token, credential.nonce);
    case 'apple':
      return openId('apple.com', credential.idToken, credential.nonce);
  }
}

function openId(providerId: string, idToken: string, rawNonce: string) {
  return new OAuthProvider(providerId).credential({ idToken, rawNonce });
}

async function sendCode(phoneNumber: string) {
  // A verifier serves one message: the next request with it would never end.
  const place = document.body.appendChild(document.createElement('div'));
  const verifier = new RecaptchaVerifier(auth, place, { size: 'invisible' });
  try {
    return await new PhoneAuthProvider(auth).verifyPhoneNumber(phoneNumber, verifier);
  } finally {
    verifier.clear();
    place.remove();
  }
}
