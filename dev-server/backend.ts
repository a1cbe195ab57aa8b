import * as analytics from './areas/analytics.ts';
import * as assets from './areas/assets.ts';
import * as collections from './areas/collections.ts';
import * as control from './areas/control.ts';
import * as favorites from './areas/favorites.ts';
import * as images from './areas/images.ts';
import * as pages from './areas/pages.ts';
import * as payments from './areas/payments.ts';
import * as phoneCodes from './areas/phoneCodes.ts';
import * as playback from './areas/playback.ts';
import * as search from './areas/search.ts';
import * as settings from './areas/settings.ts';
import * as users from './areas/users.ts';
import { confirmPurchases } from './payments/purchases.ts';
import { refuse } from './refuse.ts';
import { createRouteTable, matchesCall } from './routeTable.ts';
import { createState } from './state.ts';
import type { Answer, Context, Failure, Identity, Request, State } from './types.ts';
import { findViewer } from './viewer.ts';

export interface Call {
  method: string;
  /** Whole, or from the origin on. */
  url: string;
  /** Names in lower case. */
  headers?: Record<string, string | undefined>;
  /** As it was sent. */
  body?: string;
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
const NOT_RECORDED = /^\/(dev|images)\//;

const findRoute = createRouteTable([
  analytics,
  assets,
  collections,
  control,
  favorites,
  images,
  pages,
  payments,
  phoneCodes,
  playback,
  search,
  settings,
  users,
]);

function readBody(body: string | undefined, type: string | undefined): unknown {
  return body && type?.includes('json') ? JSON.parse(body) : body;
}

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

  function reset() {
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

  function takeFailure(method: string, path: string) {
    const failure = state.failures.find(({ call }) => matchesCall(call, method, path));
    if (failure?.times !== undefined) {
      failure.times -= 1;
      if (failure.times <= 0) state.failures.splice(state.failures.indexOf(failure), 1);
    }
    return failure;
  }

  async function answer(request: Request, context: Context): Promise<Answer> {
    const match = findRoute(request.method, request.path);
    if (!match) return refuse(404, 'not_found');
    if (!match.isPublic && !request.viewer.uid) return refuse(401, 'unauthorized');
    return match.route({ ...request, params: match.params }, context);
  }

  /** Nothing when the connection is to break. */
  async function handle({ method, url, headers = {}, body: text }: Call): Promise<Answer | undefined> {
    const address = new URL(url, origin);
    const path = address.pathname.replace(/^\/api(?=\/)/, '');
    try {
      confirmPurchases(state, now());
      const viewer = findViewer(headers, state);
      const body = readBody(text, headers['content-type']);
      const request = { method, path, params: {}, query: address.searchParams, headers, body, viewer };
      if (!NOT_RECORDED.test(path)) record(request);

      const failure = takeFailure(method, path);
      if (failure?.delay) await new Promise((resolve) => setTimeout(resolve, failure.delay));
      if (failure?.noAnswer) return undefined;
      if (failure?.status) return { status: failure.status, body: failure.body };
      return await answer(request, { state, now, origin: address.origin, identity, reset });
    } catch (error) {
      if (error instanceof URIError || error instanceof SyntaxError) return refuse(400, 'bad_request');
      console.error(`${method} ${path}`, error);
      return refuse(500, 'internal_error');
    }
  }

  return {
    handle,
    reset,
    state,
    /** The next calls that match get this answer; several for one call take their turns. */
    fail(call: string, failure: Omit<Failure, 'call'>) {
      state.failures.push({ call, ...failure });
    },
    get received() {
      return state.received;
    },
  };
}
