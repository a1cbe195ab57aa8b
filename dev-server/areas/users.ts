/*
 * Manages accounts, their profiles and the tokens that sign them in. Registration turns the claims
 * of a signed-in viewer into a stored account and answers with a custom token; most other routes
 * then work on that account through a shared guard. Profile changes pass one table of writable
 * fields before they reach the account, which is changed in place in memory. Pairing and device
 * routes just answer, without storing anything.
 */
import type { Profile } from '../../src/core/user/records.ts';
import { defaultPlaybackSettings, seededLogins } from '../data/accounts.ts';
import { languageOf } from '../language.ts';
import { refuse } from '../refuse.ts';
import type { Account, Context, Request, Route, Routes, TokenClaims } from '../types.ts';

const ADULT = 21;
const NAME_LENGTH = 30;
const HOUR = 60 * 60;
const CUSTOM_TOKEN_AUDIENCE =
  'https://identitytoolkit.googleapis.com/google.identity.identitytoolkit.v1.IdentityToolkit';

const providers: Record<string, string> = {
  password: 'EMAIL_PASSWORD',
  phone: 'PHONE_NUMBER',
  'google.com': 'GOOGLE',
  'facebook.com': 'FACEBOOK',
  'apple.com': 'APPLE',
};

type AccountRoute = (account: Account, request: Request, context: Context) => ReturnType<Route>;

/**
 * Wraps a route so that it runs with an account at hand; a viewer without one gets a 404 before
 * the route's own checks.
 */
const forAccount =
  (route: AccountRoute): Route =>
  (request, context) =>
    request.viewer.account ? route(request.viewer.account, request, context) : refuse(404, 'user_not_found');

function isRecord(body: unknown): body is Record<string, unknown> {
  return typeof body === 'object' && body !== null && !Array.isArray(body);
}

const isTextList = (value: unknown) =>
  Array.isArray(value) && value.every((item) => typeof item === 'string');

/** What a client may write into a profile, and what counts as a proper value. */
const writable: Record<string, (value: unknown) => boolean> = {
  name: (value) => typeof value === 'string' && value.trim() !== '' && value.length <= NAME_LENGTH,
  language: (value) => typeof value === 'string',
  maturityRating: (value) => typeof value === 'number',
  // Null and the empty string are allowed because they take a PIN off. A number such as 1234
  // passes too, since the value is tested as text.
  pin: (value) => value === null || value === '' || /^\d{4}$/.test(String(value)),
  interests: isTextList,
  playbackSettings: isRecord,
};

/**
 * Returns undefined when the body is no object or a writable field has a bad value, so one bad
 * field rejects the whole change. Names outside the table are dropped silently: a client that
 * sends uuid or defaultProfile with a name changes just the name. An empty object is valid and
 * gives no fields.
 */
function readProfileFields(body: unknown): Partial<Profile> | undefined {
  if (!isRecord(body)) return undefined;
  const fields = Object.entries(body).filter(([name]) => name in writable);
  return fields.every(([name, value]) => writable[name]?.(value)) ? Object.fromEntries(fields) : undefined;
}

/**
 * The given fields come last and replace the defaults, so a caller has to check them first.
 */
function newProfile(fields: Partial<Profile>): Profile {
  return {
    uuid: crypto.randomUUID(),
    name: '',
    language: 'en',
    maturityRating: ADULT,
    interests: [],
    defaultProfile: false,
    playbackSettings: { ...defaultPlaybackSettings },
    ...fields,
  };
}

/** The identity emulator drops the number that a custom token came with; the account's id still tells it. */
const phoneOf = ({ sub, phone_number }: TokenClaims) =>
  phone_number ?? (/^phone-\d+$/.test(sub) ? sub.replace('phone-', '+') : undefined);

function newAccount(claims: TokenClaims, language: string): Account {
  const { sub, email } = claims;
  // The part of the email before the @ becomes the name, cut to the length that a client may
  // write: "sam" ends up as "Sam". Without an email the name is "Viewer".
  const name = email?.split('@')[0]?.slice(0, NAME_LENGTH) ?? 'Viewer';
  return {
    uid: sub,
    email,
    phoneNumber: phoneOf(claims),
    countryCode: 'GB',
    profiles: [
      newProfile({ name: name.charAt(0).toUpperCase() + name.slice(1), language, defaultProfile: true }),
    ],
  };
}

/**
 * Tokens need the URL-safe alphabet without padding. btoa throws on characters above U+00FF, so
 * the values must stay within that range.
 */
const toBase64Url = (value: unknown) =>
  btoa(JSON.stringify(value)).replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');

/** The identity emulator takes unsigned tokens. */
export function customToken(uid: string, claims: Record<string, unknown>, now: number) {
  // Token times are in seconds while the clock gives milliseconds: 5400999 becomes an iat of 5400
  // and an exp of 9000.
  const iat = Math.floor(now / 1000);
  const payload = { aud: CUSTOM_TOKEN_AUDIENCE, iat, exp: iat + HOUR, uid, claims };
  // The closing dot stays although the signature after it is empty, because a token has three
  // parts.
  return `${toBase64Url({ alg: 'none' })}.${toBase64Url(payload)}.`;
}

export const publicRoutes: Routes = {
  /** A partner's page that hands its customer over to the client. */
  'GET /static/partner': (_, { origin, now }) => {
    const token = customToken(seededLogins.partner.uid, {}, now());
    return { status: 302, headers: { location: `${origin}/?partnerAuthToken=${token}` } };
  },
};

/**
 * The current user's details leave out the profiles, subscription and partner name, which are
 * taken off before the rest becomes the body; the country travels in a header.
 */
export const routes: Routes = {
  'GET /user/current': forAccount(({ profiles, countryCode, subscription, partnerName, ...details }) => ({
    body: details,
    headers: { 'x-country': countryCode },
  })),

  'GET /users/provider': forAccount(({ partnerName }) =>
    partnerName ? { body: { name: partnerName } } : refuse(404, 'no_partner'),
  ),

  'POST /users/register': (request, { state, now, identity }) => {
    const { claims, isAnonymous } = request.viewer;
    if (!claims || isAnonymous) return refuse(403, 'anonymous_user');
    const uid = claims.sub;
    // An account that exists is kept as it is, so registering again loses no profiles and just
    // renews the claims and the token.
    state.accounts[uid] ??= newAccount(claims, languageOf(request));
    const stored = {
      userVerified: true,
      isPartnerUser: state.accounts[uid].isPartnerUser ?? false,
      authProvider: claims.authProvider ?? providers[claims.firebase?.sign_in_provider ?? ''],
    };
    // The same claims are stored with the identity service and put into the token, so both tell
    // the client the same.
    identity.storeClaims(uid, stored);
    return { body: customToken(uid, stored, now()) };
  },

  'GET /users/profile': forAccount(({ profiles }) => ({ body: profiles })),

  'POST /users/profile': forAccount((account, { body }) => {
    const fields = readProfileFields(body);
    // A new profile needs a name, whereas a change further down may leave it out.
    if (!fields?.name) return refuse(400, 'invalid_profile');
    // Without a plan the limit is one, which the default profile already fills.
    if (account.profiles.length >= (account.plan?.profileLimit ?? 1))
      return refuse(403, 'profile_limit_reached');
    const profile = newProfile(fields);
    account.profiles.push(profile);
    return { status: 201, body: profile };
  }),

  'PATCH /users/profile/:uuid': forAccount(({ profiles }, { params, body }) => {
    const profile = profiles.find(({ uuid }) => uuid === params.uuid);
    if (!profile) return refuse(404, 'profile_not_found');
    const fields = readProfileFields(body);
    if (!fields) return refuse(400, 'invalid_profile');
    // The profile found is the stored object itself, so this changes the account without writing
    // it back.
    Object.assign(profile, fields);
    // An emptied PIN is removed altogether, so that the profile looks like one that had none.
    if (!profile.pin) delete profile.pin;
    return { body: profile };
  }),

  'DELETE /users/profile/:uuid': forAccount((account, { params }) => {
    const profile = account.profiles.find(({ uuid }) => uuid === params.uuid);
    if (!profile) return refuse(404, 'profile_not_found');
    // The default profile stays, so an account is not left without profiles.
    if (profile.defaultProfile) return refuse(409, 'default_profile');
    account.profiles = account.profiles.filter((other) => other !== profile);
    return { status: 204 };
  }),

  // No television is ever switched on here: six digits pair, but for the code that tests take for a wrong one.
  'POST /users/pair': forAccount((_, { body }) =>
    isRecord(body) && /^(?!000000)\d{6}$/.test(String(body.code))
      ? { status: 204 }
      : refuse(404, 'code_not_found'),
  ),

  'GET /users/revoke-all-tokens': forAccount(({ uid }, _, { identity }) => {
    identity.revoke(uid);
    return { status: 204 };
  }),

  'POST /users/account-deletion/init': forAccount(({ uid }, { body }, { identity }) => {
    if (!isRecord(body) || !body.email) return refuse(400, 'email_required');
    identity.disable(uid);
    return { status: 204 };
  }),

  'POST /users/device': () => ({ status: 204 }),
  'DELETE /users/device/:token': () => ({ status: 204 }),
};
