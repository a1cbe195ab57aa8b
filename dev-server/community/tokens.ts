/*
 * Signs community members in and out with tokens that carry their own claims, so no issued token
 * is kept on the server. The routes write tokens through createTokens, and each token that comes
 * back passes through read, which yields its claims or undefined. The community state holds only
 * what cuts tokens off early: the current round of each kind, and the sessions that have ended. An
 * access token and its refresh token share one session, so ending it stops both.
 */
import type { FindViewer, Routes } from '../types.ts';
import { toLocal } from './addresses.ts';
import { bodyOf, forMember, give, refuse, textOf } from './answers.ts';
import type { Community, Member } from './records.ts';
import { toUser } from './toUser.ts';

/** What a client must name when it signs a member in. */
export const COMMUNITY_KEY = 'development';

const MINUTE = 60 * 1000;
/**
 * In milliseconds: 15 * 60,000 = 900,000 for access. The keys also define Kind, so a new kind
 * needs a lifetime here and a round in tokenRounds.
 */
const LIFETIMES = { access: 15 * MINUTE, refresh: 30 * 24 * 60 * MINUTE };
type Kind = keyof typeof LIFETIMES;

interface Token {
  kind: Kind;
  uuid: string;
  session: string;
  round: number;
  createdAt: number;
}

/** Says all by itself, so that members stay signed in when the server starts again; no two are the same. */
const write = (token: Token) =>
  btoa(encodeURIComponent(JSON.stringify({ ...token, id: crypto.randomUUID() })));

/**
 * Gives undefined instead of throwing, whichever of the three decoding steps fails. The Bearer
 * prefix is optional, because logout passes the bare token from the request's body.
 */
function read(authorization = '', kind: Kind, community: Community, now: number): Token | undefined {
  let token: Partial<Token> | null;
  try {
    token = JSON.parse(decodeURIComponent(atob(authorization.replace(/^Bearer /, ''))));
  } catch {
    return undefined;
  }
  // JSON may hold a plain null, hence the fallback to an empty object. Without createdAt, a token
  // counts from 1970 and has long expired.
  const { uuid, session, round = 0, createdAt = 0 } = token ?? {};
  // A token of round 0 fails once expireTokens has raised the round to 1. At exactly createdAt
  // plus the lifetime it is already over.
  const isValid =
    token?.kind === kind &&
    uuid !== undefined &&
    session !== undefined &&
    round >= community.tokenRounds[kind] &&
    now < createdAt + LIFETIMES[kind] &&
    !community.endedSessions.includes(session);
  return isValid ? { kind, uuid, session, round, createdAt } : undefined;
}

/**
 * Leaving out the session, or passing undefined, starts a new one; passing the old one carries the
 * sign-in on.
 */
export function createTokens(
  { tokenRounds }: Community,
  { uuid }: Member,
  now: number,
  session: string = crypto.randomUUID(),
) {
  const create = (kind: Kind) => write({ kind, uuid, session, round: tokenRounds[kind], createdAt: now });
  return { access_token: create('access'), refresh_token: create('refresh') };
}

/** As if enough time had passed for all tokens that exist by now. */
export function expireTokens({ tokenRounds }: Community, which: 'access' | 'all') {
  tokenRounds.access += 1;
  if (which === 'all') tokenRounds.refresh += 1;
}

export const findViewer: FindViewer = ({ authorization }, { community }, now) => {
  const token = read(authorization, 'access', community, now);
  const member = token && community.members[token.uuid];
  const library = { watchlist: [], watching: {}, ratings: {} };
  return { uid: member?.uuid, isAnonymous: false, member, library };
};

const described = { id: 1, name: 'Lanterna', purpose: 'For people who stay until the lights come on' };

export const routes: Routes = {
  'POST /sdk/initiate': (request, { state: { community }, origin, now }) => {
    const { uuid, user_name, image_url, is_guest } = bodyOf(request);
    if (request.headers['x-api-key'] !== COMMUNITY_KEY) return refuse(403, 'Unknown API key');
    if (!/^[a-z\d-]+$/i.test(textOf(uuid))) return refuse(400, 'uuid is required');
    const name = textOf(user_name);
    const known = community.members[textOf(uuid)];
    if (!known && !name) return refuse(400, 'user_name is required');

    // The counter moves only for a new member, since ?? skips its right side for a known one. A
    // known member is the stored object itself, so the next lines change it in place and an empty
    // name or image keeps the old value.
    const member = known ?? { id: ++community.lastId, uuid: textOf(uuid), name: '', imageUrl: '' };
    if (name) member.name = name;
    if (textOf(image_url)) member.imageUrl = toLocal(textOf(image_url), origin);
    community.members[member.uuid] = member;
    const user = { ...toUser(member, origin), is_guest: is_guest === true };
    return give({ ...createTokens(community, member, now()), community: described, user });
  },

  'GET /sdk/initiate': forMember((member, { headers }, { state: { community }, origin, now }) => {
    if (headers['x-api-key'] !== COMMUNITY_KEY) return refuse(403, 'Unknown API key');
    const { session } = read(headers.authorization, 'access', community, now()) ?? {};
    const tokens = createTokens(community, member, now(), session);
    return give({ ...tokens, community: described, user: toUser(member, origin) });
  }),

  'POST /user/refresh': ({ headers }, { state: { community }, now }) => {
    const token = read(headers.authorization, 'refresh', community, now());
    const member = token && community.members[token.uuid];
    if (!member) return refuse(401, 'Sign in again');
    return give(createTokens(community, member, now(), token.session));
  },

  'POST /user/logout': (request, { state: { community }, now }) => {
    const refreshToken = textOf(bodyOf(request).refresh_token);
    const token = read(refreshToken, 'refresh', community, now());
    if (!token) return refuse(401, 'Sign in again');
    community.endedSessions.push(token.session);
    const device = request.headers['x-device-id'];
    // Both id and uuid must match to drop a device, so one that another member has registered
    // since stays.
    community.devices = community.devices.filter(({ id, uuid }) => id !== device || uuid !== token.uuid);
    return give();
  },

  /** A device speaks for the member who registered it last. */
  'POST /user/device/push': forMember(({ uuid }, request, { state: { community } }) => {
    const id = request.headers['x-device-id'];
    const token = textOf(bodyOf(request).token);
    if (!id || !token) return refuse(400, 'token and x-device-id are required');
    // Clearing matches on either value keeps one entry per device and one per push token.
    community.devices = community.devices.filter((device) => device.id !== id && device.token !== token);
    community.devices.push({ id, token, uuid });
    return give({ data: { token } });
  }),
};
