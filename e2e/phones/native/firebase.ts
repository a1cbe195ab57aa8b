import { type Loose, later, machine, obeying } from './machine.ts';

type Emit = (name: string, body: unknown) => void;

const APP = '[DEFAULT]';
const ACCOUNTS = 'identitytoolkit.googleapis.com/v1/accounts:';

async function ask(path: string, question: object) {
  const { status, text } = await machine.fetch({
    method: 'POST',
    url: `${machine.origin}/${path}?key=development`,
    headers: [['Content-Type', 'application/json']],
    body: JSON.stringify(question),
  });
  const data = JSON.parse(text);
  if (status !== 200) throw Object.assign(new Error(data.error.message), { code: 'unknown' });
  return data;
}

/** Firebase's sign-in over the development server's identity service. Its tokens outlive the walk. */
function identity(emit: Emit): Record<string, Loose> {
  let user: Loose = null;
  let idToken = '';

  const tell = () =>
    later(() => {
      emit('rnfb_auth_state_changed', { appName: APP, user });
      emit('rnfb_auth_id_token_changed', { appName: APP, user });
    });

  async function open(path: string, question: object) {
    const tokens = await ask(path, { ...question, returnSecureToken: true });
    const { users } = await ask(`${ACCOUNTS}lookup`, { idToken: tokens.idToken });
    const [{ localId, email = null, emailVerified = false }] = users;
    const providerData = email ? [{ providerId: 'password', uid: email, email }] : [];
    idToken = tokens.idToken;
    user = { uid: localId, email, emailVerified, isAnonymous: !email, providerId: 'firebase', providerData };
    tell();
    return { user, additionalUserInfo: { isNewUser: !email } };
  }

  return {
    configureAuthDomain() {},
    useEmulator() {},
    getConstants: () => ({ APP_LANGUAGE: {}, APP_USER: {} }),
    addAuthStateListener: tell,
    addIdTokenListener: tell,
    signInAnonymously: () => open(`${ACCOUNTS}signUp`, {}),
    signInWithCredential: (_app: string, _provider: string, email: string, password: string) =>
      open(`${ACCOUNTS}signInWithPassword`, { email, password }),
    getIdToken: async () => idToken,
  };
}

export function firebaseModules(emit: Emit): Record<string, Loose> {
  const configuration = { lastFetchTime: 0, lastFetchStatus: 'success', values: {} };
  const configured = async () => ({ result: null, constants: configuration });
  return {
    NativeRNFBTurboApp: obeying({
      getConstants: () => ({
        NATIVE_FIREBASE_APPS: [{ appConfig: { name: APP }, options: {} }],
        FIREBASE_RAW_JSON: '{}',
      }),
    }),
    NativeRNFBTurboAuth: identity(emit),
    NativeRNFBTurboConfig: {
      getConstants: () => configuration,
      setDefaults: configured,
      fetch: configured,
      activate: configured,
    },
    // The methods of these are looked for by name.
    NativeRNFBTurboAnalytics: { getConstants: () => ({}), logEvent: async () => null },
    NativeRNFBTurboMessaging: {
      getConstants: () => ({ isRegisteredForRemoteNotifications: true }),
      signalBackgroundMessageHandlerSet() {},
      getInitialNotification: async () => null,
      getToken: async () => 'push-token',
    },
  };
}
