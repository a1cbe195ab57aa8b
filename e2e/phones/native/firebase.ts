/*
 * Answers for Firebase's native modules. Sign-in is real: it asks the identity service over HTTP,
 * keeps the user and token in a closure, and tells the app by events. Remote config knows only the
 * defaults it is given, and the rest is fixed. `useEmulator` must come before the first sign-in,
 * since it sets where the requests go.
 */
import { emit } from './events.ts';
import { type Loose, later, machine, obeying } from './machine.ts';

const APP = '[DEFAULT]';
/**
 * Has one slash because `ask` adds the next one before the host name. Once `useEmulator` has
 * replaced it, that host name is merely the start of the path.
 */
let identityService = 'https:/';

/** Phones have other names for it than browsers. */
async function ask(call: string, question: object) {
  const { status, text } = await machine.fetch({
    method: 'POST',
    url: `${identityService}/www.googleapis.com/identitytoolkit/v3/relyingparty/${call}?key=development`,
    headers: [['Content-Type', 'application/json']],
    body: JSON.stringify(question),
  });
  // Parsed before the status is checked, since the reason for a failure is in the body as well.
  // Failures must therefore be JSON, too.
  const data = JSON.parse(text);
  if (status !== 200) throw Object.assign(new Error(data.error.message), { code: 'unknown' });
  return data;
}

/** Firebase's sign-in over the development server's identity service. Its tokens outlive the walk. */
function identity(): Record<string, Loose> {
  let user: Loose = null;
  let idToken = '';

  // Also the answer to adding a listener, which thus hears the present user, or null, without
  // waiting for a change. `user` is read when the timer fires, not when this is called.
  const tell = () =>
    later(() => {
      emit('rnfb_auth_state_changed', { appName: APP, user });
      emit('rnfb_auth_id_token_changed', { appName: APP, user });
    });

  // The first request gives a token, the second the account that belongs to it. An account without
  // an email counts as anonymous and new, with no provider data.
  async function open(call: string, question: object) {
    const tokens = await ask(call, { ...question, returnSecureToken: true });
    const { users } = await ask('getAccountInfo', { idToken: tokens.idToken });
    const [{ localId, email = null, emailVerified = false }] = users;
    const providerData = email ? [{ providerId: 'password', uid: email, email }] : [];
    // Set only after both requests succeeded, so a failed sign-in leaves the former user and
    // token.
    idToken = tokens.idToken;
    user = { uid: localId, email, emailVerified, isAnonymous: !email, providerId: 'firebase', providerData };
    tell();
    return { user, additionalUserInfo: { isNewUser: !email } };
  }

  return {
    configureAuthDomain() {},
    useEmulator(_app: string, host: string, port: number) {
      // The first is what Android's emulators call this machine.
      identityService = `http://${host.replace('10.0.2.2', 'localhost')}:${port}`;
    },
    getConstants: () => ({ APP_LANGUAGE: {}, APP_USER: {} }),
    addAuthStateListener: tell,
    addIdTokenListener: tell,
    signInAnonymously: () => open('signupNewUser', {}),
    signInWithCredential: (_app: string, _provider: string, email: string, password: string) =>
      open('verifyPassword', { email, password }),
    getIdToken: async () => idToken,
  };
}

export function firebaseModules(): Record<string, Loose> {
  const values: Record<string, object> = {};
  // Holds `values` itself, not a copy, so defaults set later show up in `getConstants` and in each
  // result.
  const configuration = { lastFetchTime: 0, lastFetchStatus: 'success', values };
  const configured = async () => ({ result: null, constants: configuration });
  return {
    NativeRNFBTurboApp: obeying({
      getConstants: () => ({
        NATIVE_FIREBASE_APPS: [{ appConfig: { name: APP }, options: {} }],
        FIREBASE_RAW_JSON: '{}',
      }),
    }),
    NativeRNFBTurboAuth: identity(),
    NativeRNFBTurboConfig: {
      getConstants: () => configuration,
      setDefaults(_app: string, defaults: object) {
        // A default of { limit: 5 } is kept as limit: { value: 5, source: 'default' }.
        for (const [key, value] of Object.entries(defaults)) values[key] = { value, source: 'default' };
        return configured();
      },
      fetch: configured,
      activate: configured,
    },
    NativeRNFBTurboAnalytics: { getConstants: () => ({}), logEvent: async () => null },
    NativeRNFBTurboMessaging: {
      getConstants: () => ({ isRegisteredForRemoteNotifications: true }),
      signalBackgroundMessageHandlerSet() {},
      getInitialNotification: async () => null,
      getToken: async () => 'push-token',
    },
  };
}
