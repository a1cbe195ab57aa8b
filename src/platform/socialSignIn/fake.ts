import { identity } from '@/platform/identity/fake';
import { type SocialProvider, type SocialSignIn, socialProviders } from './types';

type Answer = string | undefined | Error;

let answers: Answer[] = [];
let wait: Promise<void> | undefined;

export const fakeSocialSignIn = {
  /** Whose button can't be offered. */
  missing: [] as SocialProvider[],
  /** Who was signed out, in this order. */
  signedOut: [] as SocialProvider[],

  reset() {
    answers = [];
    wait = undefined;
    this.missing = [];
    this.signedOut = [];
  },
  /** The next sign-ins give the account with this address, nothing, or a failure. */
  answer(...next: Answer[]) {
    answers.push(...next);
  },
  /** The next sign-in gives nothing before the returned function is called. */
  hold() {
    let release = () => {};
    wait = new Promise((resolve) => {
      release = resolve;
    });
    return release;
  },
};

export const socialSignIn: SocialSignIn = {
  initialize() {},
  isAvailable: (provider): provider is SocialProvider =>
    socialProviders.some((known) => known === provider && !fakeSocialSignIn.missing.includes(known)),
  async signIn(provider) {
    await wait;
    const answer = answers.shift();
    if (answer instanceof Error) throw answer;
    if (!answer) return undefined;
    const { google, facebook, apple } = identity.credential;
    return { GOOGLE: google, FACEBOOK: facebook, APPLE: apple }[provider](answer, 'nonce');
  },
  async signOut(provider) {
    fakeSocialSignIn.signedOut.push(provider);
  },
};
