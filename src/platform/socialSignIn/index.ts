/*
 * Signs a viewer in through the native libraries of Google, Facebook and Apple, and turns the
 * token they give into a credential. Each provider is an object of the same shape, and
 * socialSignIn picks one by name from a table. initialize has to run before a Google or Facebook
 * sign-in, because it hands those libraries their setup. A missing token comes out as undefined.
 */
import { appleAuth, appleAuthAndroid } from '@invertase/react-native-apple-authentication';
import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { AccessToken, AuthenticationToken, LoginManager, Settings } from 'react-native-fbsdk-next';
import { buildSettings } from '@/platform/buildSettings';
import { identity } from '@/platform/identity';
import type { Credential } from '@/platform/identity/types';
import { os } from '@/platform/os';
import { sha256, uuid } from '@/platform/random';
import type { SocialProvider, SocialSignIn } from './types';

interface Provider {
  isSet(): boolean;
  signIn(): Promise<Credential | undefined>;
  signOut(): Promise<void>;
}

const google: Provider = {
  isSet: () => !!buildSettings.GOOGLE_AUTH_WEB_CLIENT_ID,
  async signIn() {
    try {
      // Rejects where Play services can't be used; the catch turns that into undefined, the same
      // result as for a viewer who backs out.
      await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    } catch {
      console.log('Play service not available');
      return undefined;
    }
    // Stands outside the try, so that a failure of the sign-in itself reaches the caller.
    const { data } = await GoogleSignin.signIn();
    return data?.idToken ? identity.credential.google(data.idToken) : undefined;
  },
  async signOut() {
    if (GoogleSignin.hasPreviousSignIn()) await GoogleSignin.signOut();
  },
};

const FACEBOOK_AUTH_PERMISSIONS = ['public_profile', 'email'];

/** An iPhone's limited login gives a token of another kind. */
const getFacebookToken = async () =>
  (await AuthenticationToken.getAuthenticationTokenIOS())?.authenticationToken ??
  (await AccessToken.getCurrentAccessToken())?.accessToken;

const facebook: Provider = {
  isSet: () => !!buildSettings.FACEBOOK_APP_ID,
  async signIn() {
    // Facebook gets only the digest, while the credential carries the nonce itself. Whoever checks
    // the token can then hash the nonce and compare; swapping the two would break that match.
    const nonce = uuid();
    const digest = await sha256(nonce);
    const { isCancelled } = await LoginManager.logInWithPermissions(
      FACEBOOK_AUTH_PERMISSIONS,
      'limited',
      digest,
    );
    // After a cancelled login no token is looked up, as one left from an earlier login would pass
    // for a new one.
    const token = isCancelled ? undefined : await getFacebookToken();
    return token ? identity.credential.facebook(token, nonce) : undefined;
  },
  async signOut() {
    if (await getFacebookToken()) LoginManager.logOut();
  },
};

async function askAppleOnIphone() {
  const { identityToken, nonce } = await appleAuth.performRequest({
    requestedOperation: appleAuth.Operation.LOGIN,
    requestedScopes: [appleAuth.Scope.EMAIL],
  });
  return { idToken: identityToken, nonce };
}

/** A page of Apple's in a web view. */
async function askAppleOnAndroid() {
  // Has to come before signIn, which works with what was configured last.
  appleAuthAndroid.configure({
    clientId: buildSettings.APPLE_AUTH_CLIENT_ID,
    redirectUri: buildSettings.APPLE_AUTH_REDIRECT_URL,
    scope: appleAuthAndroid.Scope.EMAIL,
    responseType: appleAuthAndroid.ResponseType.ALL,
    // Else its top lies under the status bar.
    fullScreen: false,
  });
  const { id_token, nonce } = await appleAuthAndroid.signIn();
  return { idToken: id_token, nonce };
}

const apple: Provider = {
  // An iPhone needs no settings. Android needs both: with a client id but no redirect address this
  // is false.
  isSet: () =>
    os() === 'ios' || !!(buildSettings.APPLE_AUTH_CLIENT_ID && buildSettings.APPLE_AUTH_REDIRECT_URL),
  async signIn() {
    const { idToken, nonce } = await (os() === 'ios' ? askAppleOnIphone() : askAppleOnAndroid());
    return idToken && nonce ? identity.credential.apple(idToken, nonce) : undefined;
  },
  /** It keeps no account of its own. */
  async signOut() {},
};

const providers: Record<SocialProvider, Provider> = { FACEBOOK: facebook, GOOGLE: google, APPLE: apple };

export const socialSignIn: SocialSignIn = {
  initialize() {
    if (google.isSet()) GoogleSignin.configure({ webClientId: buildSettings.GOOGLE_AUTH_WEB_CLIENT_ID });
    if (facebook.isSet()) Settings.initializeSDK();
  },
  isAvailable: (provider): provider is SocialProvider =>
    provider in providers && providers[provider as SocialProvider].isSet(),
  signIn: (provider) => providers[provider].signIn(),
  // A library that was never set up stops the app when it is asked.
  signOut: async (provider) => (providers[provider].isSet() ? providers[provider].signOut() : undefined),
};
