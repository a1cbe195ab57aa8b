/*
 * Answers the client's calls in-process, as plain function calls. createBackend builds one state
 * object, and handle takes a call past it in a fixed order: match the route, read the body, take a
 * planned failure, find the viewer, record the request, then run the route. A planned failure can
 * delay, replace or drop the answer on the way. Routes, reset and the returned object share that
 * one state object, so whoever holds it sees what earlier calls changed.
 */
import * as analytics from './areas/analytics.ts';
import * as assets from './areas/assets.ts';
import * as collections from './areas/collections.ts';
import * as community from './areas/community.ts';
import * as control from './areas/control.ts';
import * as favorites from './areas/favorites.ts';
import * as files from './areas/files.ts';
import * as images from './areas/images.ts';
import * as pages from './areas/pages.ts';
import * as payments from './areas/payments.ts';
import * as phoneCodes from './areas/phoneCodes.ts';
import * as playback from './areas/playback.ts';
import * as search from './areas/search.ts';
import * as settings from './areas/settings.ts';
import * as users from './areas/users.ts';
import { type Body, readBody, readBytes } from './body.ts';
import * as pictures from './community/pictures.ts';
import { expireTokens } from './community/tokens.ts';
import { confirmPurchases } from './payments/purchases.ts';
import * as partner from './providers/partner.ts';
import * as social from './providers/social.ts';
import { createPushes } from './pushes.ts';
import { refuse } from './refuse.ts';
import { createRouteTable, matchesCall } from './routeTable.ts';
import { createState } from './state.ts';
import type { Answer, Failure, Identity, Request, State } from './types.ts';
import { findViewer } from './viewer.ts';

export interface Call {
  method: string;
  /** Whole, or from the origin on. */
  url: string;
  /** Names in lower case. */
  headers?: Record<string, string | undefined>;
  body?: Body;
}

export interface BackendOptions {
  now?: () => number;
  /** For calls whose address has none. */
  origin?: string;
  identity?: Identity;
  /** What viewers collected before the start; nothing when absent. */
  libraries?: (now: number) => State['libraries'];
}

export type Backend = ReturnType<typeof createBackend>;

const KEPT_REQUESTS = 2000;
/**
 * Tested after the /api prefix is gone. For files it needs a further part behind the first:
 * /files/a/b is left out, while /files/a is recorded.
 */
const NOT_RECORDED = /^\/(dev|images|files\/[^/]+)\//;

const findRoute = createRouteTable([
  analytics,
  assets,
  collections,
  community,
  control,
  favorites,
  files,
  images,
  pages,
  partner,
  payments,
  phoneCodes,
  pictures,
  playback,
  search,
  settings,
  social,
  users,
]);

/**
 * Does nothing, so that a route can call the identity in its context without asking whether one
 * was given.
 */
const withoutIdentity: Identity = { storeClaims() {}, disable() {}, revoke() {}, reset() {} };

/** Everything that the client talks to, as a function from a call to its answer. */
export function createBackend({
  // Looked up at each call, because tests replace the clock.
  now = () => Date.now(),
  origin = 'http://localhost:8080',
  identity = withoutIdentity,
  libraries = () => ({}),
}: BackendOptions = {}) {
  const start = () => createState(now(), libraries(now()));
  const state = start();
  const pushes = createPushes();

  function reset() {
    // Copies into the existing object instead of replacing it, because handle, the routes and the
    // caller hold on to that object. Only keys that createState returns are overwritten, so a new
    // field of the state must be set there to be reset.
    Object.assign(state, start());
    identity.reset();
  }

  function record({ method, path, query, headers, body, viewer }: Request) {
    const { requests } = state.received;
    requests.push({
      method,
      path,
      query: Object.fromEntries(query),
      headers,
      body,
      uid: viewer.uid,
      profileId: headers['x-profile-id'],
    });
    if (requests.length > KEPT_REQUESTS) requests.shift();
  }

  // The first failure that matches wins. With times at 2 it serves two calls and leaves the list
  // with the second; without times it stays until a reset and hides later ones for the same call.
  // Paths under /dev/ are exempt, so a planned failure can't block them.
  function takeFailure(method: string, path: string) {
    if (path.startsWith('/dev/')) return undefined;
    const failure = state.failures.find(({ call }) => matchesCall(call, method, path));
    if (failure?.times !== undefined) {
      failure.times -= 1;
      if (failure.times <= 0) state.failures.splice(state.failures.indexOf(failure), 1);
    }
    return failure;
  }

  /** Nothing when the connection is to break. */
  async function handle({ method, url, headers = {}, body: sent }: Call): Promise<Answer | undefined> {
    const address = new URL(url, origin);
    // The lookahead keeps the slash: /api/page/x becomes /page/x, while /apiary stays whole.
    const path = address.pathname.replace(/^\/api(?=\/)/, '');
    try {
      confirmPurchases(state, now());
      const match = findRoute(method, path);
      // Read before a failure is taken, so a call with malformed JSON gets its 400 without using
      // up a planned failure.
      const body = match?.takesFile ? readBytes(sent) : readBody(sent, headers['content-type']);
      const failure = takeFailure(method, path);
      if (failure?.expires) expireTokens(state.community, failure.expires);
      const viewer = (match?.findViewer ?? findViewer)(headers, state, now());
      const params = match?.params ?? {};
      const request = { method, path, params, query: address.searchParams, headers, body, viewer };
      // Comes before failures and refusals take effect, so calls that end in a break, a 404 or a
      // 401 are recorded too. Uploaded bytes are left out, or the kept requests would hold them in
      // memory.
      if (!NOT_RECORDED.test(path)) record(match?.takesFile ? { ...request, body: undefined } : request);

      if (failure?.delay) await new Promise((resolve) => setTimeout(resolve, failure.delay));
      if (failure?.noAnswer) return undefined;
      if (failure?.status) return { status: failure.status, body: failure.body };
      if (!match) return refuse(404, 'not_found');
      if (!match.isPublic && !viewer.uid) return refuse(401, 'unauthorized');
      const context = { state, now, origin: address.origin, identity, push: pushes.send, reset };
      const answer = await match.route(request, context);
      // Unlike noAnswer, which returns before the route runs, this lets the route do its work and
      // drops only the answer, as when a connection breaks too late.
      return failure?.lostAnswer ? undefined : answer;
    } catch (error) {
      if (error instanceof URIError || error instanceof SyntaxError) return refuse(400, 'bad_request');
      console.error(`${method} ${path}`, error);
      return refuse(500, 'internal_error');
    }
  }

  return {
    handle,
    now,
    reset,
    state,
    pushes,
    /** The next calls that match get this answer; several for one call take their turns. */
    fail(call: string, failure: Omit<Failure, 'call'>) {
      state.failures.push({ call, ...failure });
    },
    // A getter, because reset puts a new object in state.received; a plain property would go on
    // showing the old one.
    get received() {
      return state.received;
    },
  };
}
