/*
 * Binds the phone's Firebase Auth library to `createIdentity`, as one set of operations that all
 * serve the same `auth`. Credentials go through `toLibrary` on their way in and finished sign-ins
 * through `toResult` on their way out, so the library's own credential classes stay in here. Text
 * messages take another path: `sendCode` turns a stream of events into one promise for the
 * verification id.
 */
import {
  type AuthCredential,
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  EmailAuthProvider,
  FacebookAuthProvider,
  GoogleAuthProvider,
  getAdditionalUserInfo,
  getAuth,
  OAuthProvider,
  onIdTokenChanged,
  PhoneAuthProvider,
  reauthenticateWithCredential,
  sendPasswordResetEmail,
  signInAnonymously,
  signInWithCredential,
  signInWithCustomToken,
  signOut,
  type UserCredential,
  verifyPhoneNumber,
} from '@react-native-firebase/auth';
import { buildSettings } from '@/platform/buildSettings';
import { createIdentity } from './createIdentity';
import type { Credential } from './types';

const auth = getAuth();
// This has to come before any operation on `auth`, since the library can't change to the emulator
// once requests have gone out.
if (buildSettings.IDENTITY_EMULATOR_URL) connectAuthEmulator(auth, buildSettings.IDENTITY_EMULATOR_URL);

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

function toResult(result: UserCredential) {
  // Without additional info from the library the account counts as one that existed before.
  return { user: result.user, isNewUser: getAdditionalUserInfo(result)?.isNewUser ?? false };
}

function toLibrary(credential: Credential): AuthCredential {
  switch (credential.provider) {
    case 'email':
      return EmailAuthProvider.credential(credential.email, credential.password);
    // `sendCode` can give an empty id, which has to become null here.
    case 'phone':
      // Without an id the library takes what Android has just verified by itself.
      return PhoneAuthProvider.credential((credential.verificationId || null) as string, credential.code);
    case 'google':
      return GoogleAuthProvider.credential(credential.idToken);
    case 'facebook':
      return FacebookAuthProvider.credential(credential.token, credential.nonce);
    case 'apple':
      return new OAuthProvider('apple.com').credential({
        idToken: credential.idToken,
        rawNonce: credential.nonce,
      });
  }
}

/** The library's own phone sign-in can't be told to send another message. */
function sendCode(phoneNumber: string, forceNewSms: boolean) {
  return new Promise<string>((resolve, reject) => {
    verifyPhoneNumber(auth, phoneNumber, forceNewSms).on(
      'state_changed',
      ({ verificationId, state }) => {
        // A sent message brings an id, and "abc" resolves to "abc"; a number verified without one
        // resolves to an empty string. Events that follow change nothing, because a promise
        // settles once.
        if (verificationId || state === 'verified') resolve(verificationId ?? '');
      },
      reject,
    );
  });
}
