import type { Profile, Subscription, UserDetails } from '../src/core/user/records.ts';
import type { StoredFile } from './areas/files.ts';
import type { Community, Member } from './community/records.ts';
import type { PushMessage } from './pushes.ts';

/** One account as the backend knows it. The password lives in the identity emulator. */
export interface Account extends UserDetails {
  profiles: Profile[];
  countryCode: string;
  /** None for an account that pays nothing here. */
  subscription?: Subscription;
  partnerName?: string;
}

/** What one profile has collected. An anonymous viewer has a library too, kept under the identity uid. */
export interface Library {
  watchlist: string[];
  watching: Record<string, WatchingItem>;
  ratings: Record<string, 'LIKE' | 'DISLIKE'>;
}

export interface WatchingItem {
  assetUuid: string;
  rootId?: string;
  parentId?: string;
  currentSecond: number;
  finished: boolean;
  event: string;
  createdAt: string;
}

/** A price that is paid on one of the payment pages, a new card for what is paid already, or a prepaid PIN. */
export interface Purchase {
  id: string;
  uid: string;
  priceUuid?: string;
  pin?: string;
  /** What is due today, in hundredths of the currency's unit. */
  amount: number;
  status: 'open' | 'declined' | 'processing' | 'confirmed';
  confirmsAt?: number;
  /** Last digits */
  card?: string;
}

/** Everything that changes while the server runs; plain data, so that a reset is a fresh copy. */
export interface State {
  accounts: Record<string, Account>;
  libraries: Record<string, Library>;
  purchases: Record<string, Purchase>;
  /** The last digits of each account's card. */
  cards: Record<string, string>;
  redeemedPins: string[];
  community: Community;
  files: Record<string, StoredFile>;
  failures: Failure[];
  received: Received;
}

/** An answer on purpose for calls that match, ahead of the route's own. */
export interface Failure {
  /** Reads like the key of a route: 'GET /asset/v2/:assetId'. In '* /community/*' the stars are any method and path. */
  call: string;
  /** Without a status the route answers as always, only later if there is a delay. */
  status?: number;
  body?: unknown;
  /** Milliseconds. */
  delay?: number;
  /** The connection breaks before anything is done. */
  noAnswer?: boolean;
  /** The work is done, then the connection breaks without an answer. */
  lostAnswer?: boolean;
  /** From this call on the community's tokens that exist by now are too old; with 'all' those that renew them too. */
  expires?: 'access' | 'all';
  /** How many calls it is for; all of them when absent. */
  times?: number;
}

export interface ReceivedRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string | undefined>;
  body: unknown;
  uid?: string;
  profileId?: string;
}

export interface SelfDescribing {
  schema: string;
  data: Record<string, unknown>;
}

/** What clients have sent since the last reset, for tests to read. */
export interface Received {
  requests: ReceivedRequest[];
  events: { event: SelfDescribing; contexts: SelfDescribing[] }[];
  crashes: Record<string, unknown>[];
  productEvents: { name: string; params?: Record<string, unknown> }[];
}

/** What the client's token says. */
export interface TokenClaims {
  /** The identity user's uid. */
  sub: string;
  email?: string;
  phone_number?: string;
  firebase?: { sign_in_provider?: string };
  [claim: string]: unknown;
}

/** Who asks, worked out from the bearer token and "x-profile-id" before a route runs. */
export interface Viewer {
  uid?: string;
  isAnonymous: boolean;
  claims?: TokenClaims;
  account?: Account;
  profile?: Profile;
  /** Made on first use, so that reading it is always safe. */
  library: Library;
  /** In calls to the community, which has tokens of its own. */
  member?: Member;
}

export type FindViewer = (headers: Request['headers'], state: State, now: number) => Viewer;

export interface Request {
  method: string;
  /** The path below /api, or below the origin for what lies beside it (/images, /static); still encoded. */
  path: string;
  /** Decoded values of the route's ":name" parts. */
  params: Record<string, string>;
  query: URLSearchParams;
  /** Names in lower case. */
  headers: Record<string, string | undefined>;
  body: unknown;
  viewer: Viewer;
}

export interface Answer {
  /** 200 when absent. */
  status?: number;
  /** A text and bytes are sent as they are, anything else as JSON, nothing as an empty body. */
  body?: unknown;
  headers?: Record<string, string>;
}

export interface Context {
  state: State;
  now(): number;
  /** The address that the viewer came by, for absolute addresses in answers. */
  origin: string;
  identity: Identity;
  /** Sends a message to the pages that listen, or to those with these tokens only, and says how many there were. */
  push(message: PushMessage, tokens?: string[]): number;
  /** Back to how the server started. */
  reset(): void;
}

/** What the backend asks of the identity provider. */
export interface Identity {
  /** Keeps claims on an account, so that its later tokens carry them. */
  storeClaims(uid: string, claims: Record<string, unknown>): void;
  disable(uid: string): void;
  /** Ends the sessions that the account has by now. */
  revoke(uid: string): void;
  reset(): void;
}

export type Route = (request: Request, context: Context) => Answer | Promise<Answer>;

/**
 * 'GET /asset/v2/:assetId' to its route. An area exports `routes`, which need a bearer token, and `publicRoutes`,
 * which don't (pictures, for one).
 */
export type Routes = Record<string, Route>;
