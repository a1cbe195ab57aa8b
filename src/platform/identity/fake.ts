import { createIdentity, type LibraryResult, type LibraryUser } from './createIdentity';
import { IdentityError } from './IdentityError';
import type { Credential } from './types';

interface Account {
  uid: string;
  email?: string;
  password?: string;
  phoneNumber?: string;
  /** How the account signs in, as the tokens call it: "anonymous", "password", "phone", "google.com". */
  provider: string;
  disabled?: boolean;
  claims?: Record<string, unknown>;
}

type Listener = (user: LibraryUser | null) => void;

let accounts: Account[] = [];
let current: Account | undefined;
let failures: (string | IdentityError)[] = [];
let waits: Promise<void>[] = [];
let created = 0;
/** Proved without a code, which the library remembers by itself. */
let provedNumber = '';
const listeners = new Set<Listener>();

export const fakeIdentity = {
  /** The code of every text message. */
  smsCode: '123456',
  /** Phones prove their number by themselves, and get no code. */
  needsNoCode: false,
  /** Who was sent a mail to choose another password. */
  resetMails: [] as string[],
  /** Whose sessions were ended. */
  revoked: [] as string[],

  /** Nobody is signed in and nobody is known, as after the installation. */
  reset() {
    accounts = [];
    current = undefined;
    failures = [];
    waits = [];
    created = 0;
    listeners.clear();
    this.needsNoCode = false;
    this.resetMails = [];
    this.revoked = [];
  },
  addAccount(account: Partial<Account>) {
    return add({ provider: 'password', ...account });
  },
  /** Signs in an account that was added, or makes one. */
  signIn(account: Partial<Account>) {
    enter(accounts.find(({ uid }) => uid === account.uid) ?? this.addAccount(account));
  },
  /** The next operations fail, one for each code or error. */
  fail(...reasons: typeof failures) {
    failures.push(...reasons);
  },
  /** The next operation gets no answer before the returned function is called. */
  hold() {
    let release = () => {};
    waits.push(
      new Promise((resolve) => {
        release = resolve;
      }),
    );
    return release;
  },
  /** What the backend tells the identity service about an account; its next token carries it. */
  storeClaims(uid: string, claims: Record<string, unknown>) {
    Object.assign(find({ uid }) ?? {}, { claims });
  },
  /** The session held here lives until its token runs out. */
  revoke(uid: string) {
    this.revoked.push(uid);
  },
  disable(uid: string) {
    Object.assign(find({ uid }) ?? {}, { disabled: true });
  },
};

export const identity = createIdentity({
  currentUser: () => (current ? toUser(current) : null),
  onTokenChange(listener) {
    listeners.add(listener);
    tell([listener]);
    return () => listeners.delete(listener);
  },
  async signInAnonymously() {
    await attempt();
    return enter(add({ provider: 'anonymous' }), true);
  },
  async createAccount(email, password) {
    await attempt();
    if (find({ email })) throw new IdentityError('auth/email-already-in-use');
    return enter(add({ email, password, provider: 'password' }), true);
  },
  async sendPasswordReset(email) {
    await attempt();
    fakeIdentity.resetMails.push(email);
  },
  async signInWithCustomToken(token) {
    await attempt();
    const [, payload = ''] = token.split('.');
    const { uid, claims } = JSON.parse(Buffer.from(payload, 'base64url').toString());
    const account = find({ uid });
    return enter(Object.assign(account ?? add({ uid, provider: 'custom' }), { claims }), !account);
  },
  async signInWithCredential(credential) {
    await attempt();
    const account = prove(credential);
    return enter(account ?? add(newAccount(credential)), !account);
  },
  async reauthenticate({ uid }, credential) {
    await attempt();
    const account = prove(credential);
    if (account?.uid !== uid) throw new IdentityError('auth/user-mismatch');
    return enter(account);
  },
  async signOut() {
    await attempt();
    current = undefined;
    tell(listeners);
  },
  async sendCode(phoneNumber) {
    await attempt();
    provedNumber = fakeIdentity.needsNoCode ? phoneNumber : '';
    return provedNumber ? '' : `verification of ${phoneNumber}`;
  },
});

async function attempt() {
  await waits.shift();
  const failure = failures.shift();
  if (failure) throw typeof failure === 'string' ? new IdentityError(failure) : failure;
}

function find(known: Partial<Account>) {
  const [[key, value] = []] = Object.entries(known);
  return accounts.find((account) => account[key as keyof Account] === value);
}

function add(account: Omit<Account, 'uid'> & { uid?: string }): Account {
  created += 1;
  const added = { uid: `${account.provider}-${created}`, ...account };
  accounts.push(added);
  return added;
}

/** The account that a credential belongs to; none when a phone or a partner's account is new here. */
function prove(credential: Credential) {
  const account = find(newAccount(credential));
  if (account?.disabled) throw new IdentityError('auth/user-disabled');
  if (credential.provider === 'email' && account?.password !== credential.password) {
    throw new IdentityError('auth/invalid-credential');
  }
  if (
    credential.provider === 'phone' &&
    credential.verificationId &&
    credential.code !== fakeIdentity.smsCode
  ) {
    throw new IdentityError('auth/invalid-verification-code');
  }
  return account;
}

/** Tokens of partners are taken for the e-mail address that they prove. */
function newAccount(credential: Credential): Omit<Account, 'uid'> {
  switch (credential.provider) {
    case 'email':
      return { email: credential.email, provider: 'password' };
    case 'phone':
      return {
        phoneNumber: credential.verificationId.replace('verification of ', '') || provedNumber,
        provider: 'phone',
      };
    case 'facebook':
      return { email: credential.token, provider: 'facebook.com' };
    default:
      return { email: credential.idToken, provider: `${credential.provider}.com` };
  }
}

function enter(account: Account, isNewUser = false): LibraryResult {
  if (account.disabled) throw new IdentityError('auth/user-disabled');
  current = account;
  tell(listeners);
  return { user: toUser(account), isNewUser };
}

/** Listeners hear of a change a little later, as from the real service. */
async function tell(whom: Iterable<Listener>) {
  await undefined;
  for (const listener of whom) if (listeners.has(listener)) listener(current ? toUser(current) : null);
}

function toUser(account: Account): LibraryUser {
  const { uid, email = null, phoneNumber = null, provider } = account;
  const isAnonymous = provider === 'anonymous';
  return {
    uid,
    email,
    phoneNumber,
    isAnonymous,
    providerData: isAnonymous ? [] : [{ providerId: provider }],
    async getIdToken() {
      await attempt();
      return toToken(claimsOf(account));
    },
    async getIdTokenResult() {
      await attempt();
      return { claims: claimsOf(account) };
    },
  };
}

function claimsOf({ uid, email, phoneNumber, provider, claims }: Account) {
  return { ...claims, sub: uid, email, phone_number: phoneNumber, firebase: { sign_in_provider: provider } };
}

function toToken(payload: object) {
  const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');
  return `${encode({ alg: 'none' })}.${encode(payload)}.`;
}
