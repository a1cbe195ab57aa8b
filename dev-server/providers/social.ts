/*
 * Shows the account page of an identity provider and sends the choice back in the fragment of
 * redirect_uri. Each choice carries a ready id_token, cancelling carries the error access_denied
 * instead, and both return the caller's state. The accounts are made anew for each page, so the
 * new viewers differ from one page to the next.
 */
import { seededLogins } from '../data/accounts.ts';
import { refuse } from '../refuse.ts';
import type { Routes } from '../types.ts';
import { accountsPage } from './page.ts';

/**
 * Without an email the token has no address at all; a missing isEmailVerified is taken as false by
 * idToken.
 */
interface SocialAccount {
  title: string;
  note: string;
  email?: string;
  isEmailVerified?: boolean;
}

/**
 * The keys are what may stand for :provider in the address; a name that isn't listed is refused
 * with 400.
 */
const names: Record<string, string | undefined> = { google: 'Google', facebook: 'Facebook', apple: 'Apple' };

/** The identity provider joins an account to the one with the same address only when the address is verified. */
const accounts = (): SocialAccount[] => [
  {
    title: seededLogins.solo.email,
    note: 'Has an account',
    email: seededLogins.solo.email,
    isEmailVerified: true,
  },
  {
    title: seededLogins.family.email,
    note: 'Has an account with three profiles',
    email: seededLogins.family.email,
    isEmailVerified: true,
  },
  {
    title: 'Somebody new',
    note: 'Registers, each time anew',
    email: `viewer-${crypto.randomUUID().slice(0, 8)}@example.com`,
    isEmailVerified: true,
  },
  { title: 'Somebody new without an address', note: 'Registers, each time anew' },
  {
    title: seededLogins.noPlan.email,
    note: 'An address that nobody has verified',
    email: seededLogins.noPlan.email,
  },
  {
    title: seededLogins.disabled.email,
    note: 'A closed account',
    email: seededLogins.disabled.email,
    isEmailVerified: true,
  },
];

const toBase64Url = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** The identity emulator takes it unsigned. */
function idToken({ email, isEmailVerified = false }: SocialAccount, nonce: string) {
  // The address serves as the subject, so choosing the same account again gives the same identity.
  // Without one the subject is random, and JSON.stringify leaves the undefined email out.
  const claims = { sub: email ?? crypto.randomUUID(), email, email_verified: isEmailVerified, nonce };
  return `${toBase64Url({ alg: 'none' })}.${toBase64Url(claims)}.`;
}

export const publicRoutes: Routes = {
  /** What a provider shows in its own window; it answers in the fragment of the address that it was given. */
  'GET /static/providers/:provider': ({ params, query }, { origin }) => {
    const name = names[params.provider ?? ''];
    const returnAddress = query.get('redirect_uri') ?? '';
    // The slash closes the origin: without it, an origin on port 30 would also fit an address on
    // port 3000.
    if (!name || !returnAddress.startsWith(`${origin}/`)) return refuse(400, 'invalid_request');
    // The caller's nonce travels inside the token, its state beside it; a missing one becomes an
    // empty text.
    const answer = (values: Record<string, string>) =>
      `${returnAddress}#${new URLSearchParams({ ...values, state: query.get('state') ?? '' })}`;
    const choices = accounts().map((account) => ({
      ...account,
      address: answer({ id_token: idToken(account, query.get('nonce') ?? '') }),
    }));
    return {
      body: accountsPage(name, choices, answer({ error: 'access_denied' })),
      headers: { 'content-type': 'text/html' },
    };
  },
};
