/*
 * Builds the client through which the app talks to the community service: one FeedService, the
 * current member and the host's callbacks, shared by the closures below. The declared operations
 * become methods that go through service.ask; the others handle sign-in, tokens and what the
 * device keeps for a member. enter has to come before signIn, which reads the member that it sets.
 * After end, tokens and kept values are no longer written to the device.
 */
import { createQueue } from '@/common/createQueue';
import { parseJson } from '@/core/store/parseJson';
import { keptFiles } from '@/platform/keptFiles';
import { storage } from '@/platform/storage';
import type { CXCoreCallbacks, CXFeedClient, FeedMember, TemporaryPost } from './CXFeedClient';
import { isRefusal } from './CXFeedResponse';
import { FeedService, type Tokens } from './FeedService';
import { leaveCommunity, logouts } from './leaveCommunity';
import { requestBodyGenerator } from './modelConverter';
import { type Endpoint, type FeedOperations, operations } from './operations';
import type { InitiateUserRequest, ValidateUserRequest } from './requests';
import type { SignIn } from './served';
import { isSameMember, readSession, writeSession } from './session';
import { TokenValues } from './storageKeys';

const { IS_USER_ONBOARDING_DONE, SEEN_POST, TEMPORARY_POST } = TokenValues;

const NO_TOKENS: Tokens = { accessToken: '', refreshToken: '' };

/**
 * The presence of body decides, not its result: hidePost's gives undefined, and that stands.
 * Without a method data is undefined, so a GET carries its request in the path and params alone.
 */
function toCall<Request>({ method, path, query, body, once }: Endpoint<Request>, request: Request) {
  return {
    method,
    path: typeof path === 'string' ? path : path(request),
    params: query?.(request),
    data: method && (body ? body(request) : requestBodyGenerator(request)),
    once,
  };
}

/** What the device keeps for each member, by their uuids. */
const readAll = async <Value>(key: string) =>
  parseJson<Record<string, Value | undefined>>(await storage.getItem(key)) ?? {};

/** Those of posts that have arrived, or were never finished. */
async function removeStrayFiles() {
  // The entries of all members count, not just the current one's, so another member's unfinished
  // post keeps its files.
  const posts = Object.values(await readAll<{ post: TemporaryPost }>(TEMPORARY_POST));
  const attachments = posts.flatMap((kept) => kept?.post.attachments ?? []);
  const needed = attachments.flatMap(({ keptAs }) => keptAs ?? []);
  await keptFiles.clear(needed);
}

export function initMyClient(): CXFeedClient {
  const presence = new AbortController();
  const { signal } = presence;
  // The handlers read member and callbacks, which are declared further down, so they can run only
  // once those lines have been passed.
  const service = new FeedService({ signal, onRenewed: keepRenewed, onRefused: findOtherTokens });
  let member: FeedMember & Pick<InitiateUserRequest, 'userName' | 'imageUrl'> = {
    apiKey: '',
    userUniqueId: '',
  };
  let callbacks: CXCoreCallbacks | undefined;

  // Writes to the device only, for whoever is the member at that moment. service.tokens stays as
  // it is, which is why findOtherTokens sets both.
  async function keepTokens(tokens: Tokens) {
    if (!signal.aborted) await writeSession(member, tokens);
  }

  function keepRenewed(tokens: Tokens) {
    keepTokens(tokens);
    callbacks?.onAccessTokenExpiredAndRefreshed?.(tokens.accessToken, tokens.refreshToken);
  }

  // Resolves to whether new tokens were found. A member known by key and uuid is initiated again;
  // otherwise the host's callback has to supply them, and without one the answer is false.
  async function findOtherTokens() {
    const { apiKey: apikey, userUniqueId: uuid } = member;
    // Without a name: the member may have another one by now.
    if (apikey && uuid) return (await initiateUser({ apikey, uuid, userName: '' })).success;
    if (!callbacks?.onRefreshTokenExpired) return false;
    service.tokens = await callbacks.onRefreshTokenExpired();
    keepTokens(service.tokens);
    return true;
  }

  async function initiateUser(request: InitiateUserRequest) {
    const { apikey: apiKey = '', userName, uuid: userUniqueId = '', imageUrl } = request;
    const response = await service.initiate(request);
    if (response.success) {
      // Has to come before keepTokens, which writes the session of the current member. After a
      // failure both member and session stay as they were.
      member = { apiKey, userName, userUniqueId, imageUrl };
      await keepTokens(response.data);
    }
    return response;
  }

  // The tokens stay in the service whatever the answer is, and they aren't written to the device
  // here.
  function validateUser({ accessToken, refreshToken }: ValidateUserRequest) {
    service.tokens = { accessToken, refreshToken };
    const call = { path: '/sdk/initiate', headers: { 'x-api-key': member.apiKey } };
    return service.ask<SignIn>(call, 'Error while validating the user:');
  }

  /** Another member's tokens are none. */
  async function getTokens(): Promise<Tokens> {
    const session = await readSession();
    const { accessToken, refreshToken } = isSameMember(session, member) ? session : NO_TOKENS;
    return { accessToken, refreshToken };
  }

  async function read<Value>(key: string) {
    return (await readAll<Value>(key))[member.userUniqueId];
  }

  /** The feed goes on where the device can't keep something. */
  async function keep(key: string, value: unknown) {
    // JSON.stringify leaves out undefined, so keeping undefined removes the member's entry: { a:
    // 1, b: undefined } is written as {"a":1}. The entries of other members are carried over.
    const all = { ...(await readAll(key)), [member.userUniqueId]: value };
    // Checked after the read, because the client may have been ended while that was going on.
    if (!signal.aborted) await storage.setItem(key, JSON.stringify(all)).catch(() => {});
  }

  /** By path: a change waits for the one before it, which would win if it arrived later. */
  const changes = new Map<string, ReturnType<typeof createQueue>>();

  // Only equal paths share a queue: two likes of post p1 go one after the other, while an edit at
  // /feed/post/p1 doesn't wait for /feed/post/p1/like.
  function inTurn<Answer>(path: string, ask: () => Promise<Answer>) {
    const queue = changes.get(path) ?? createQueue();
    changes.set(path, queue);
    return queue(ask);
  }

  const calls = Object.entries<Endpoint<never>>(operations).map(([name, endpoint]) => [
    name,
    (request: never) => {
      // Path and body are built when the operation is called, not when its turn in the queue
      // comes.
      const call = toCall(endpoint, request);
      const ask = () => service.ask(call, endpoint.log, { brings: endpoint.brings });
      return call.method === 'PUT' ? inTurn(call.path, ask) : ask();
    },
  ]);

  const getTemporaryPost = async () => (await read<{ post: TemporaryPost }>(TEMPORARY_POST))?.post;

  return {
    ...(Object.fromEntries(calls) as FeedOperations),

    async enter(next) {
      // Set before anything is awaited, so calls made right after enter already see the new
      // member.
      member = next;
      // One that has been ended would end the next member's session.
      if (!signal.aborted) await leaveCommunity(next);
      removeStrayFiles().catch(() => {});
    },
    end: () => presence.abort(),

    // Tries the tokens kept for this member first. Only a refusal leads on to initiateUser;
    // another failure is returned as it is, and the kept session stays.
    async signIn(userName = '') {
      const tokens = await getTokens();
      if (tokens.accessToken && tokens.refreshToken) {
        const answer = await validateUser(tokens);
        if (!isRefusal(answer)) return answer;
      }
      return initiateUser({ apikey: member.apiKey, uuid: member.userUniqueId, userName });
    },
    initiateUser,
    validateUser,
    async registerDevice({ token, deviceId, platformCode }) {
      // The lookup works because logouts is keyed by the member's uuid, which logOut also sends as
      // the device id. Without an entry this goes on at once.
      await logouts.get(deviceId);
      return service.ask(
        {
          method: 'POST',
          path: '/user/device/push',
          headers: { 'x-device-id': deviceId, 'x-platform-code': platformCode },
          data: { token },
        },
        'Error while validate register device',
      );
    },
    // Ends whichever session the device holds, as no member is passed to spare. Success means that
    // it is gone from the device; the service's answer isn't waited for.
    async logoutUser() {
      await leaveCommunity();
      service.tokens = NO_TOKENS;
      return { success: true, data: {} };
    },

    setCXSDKCallbacks(next) {
      callbacks = next;
    },
    getTokens,
    setTokens: keepTokens,

    getIsUserOnboardingDone: async () => (await read<boolean>(IS_USER_ONBOARDING_DONE)) === true,
    setIsUserOnboardingDone: (isDone) => keep(IS_USER_ONBOARDING_DONE, isDone),

    getSeenPost: async () => (await read<string[]>(SEEN_POST)) ?? [],
    setSeenPost: (postIds) => keep(SEEN_POST, postIds),
    clearSeenPost: () => keep(SEEN_POST, undefined),

    getTemporaryPost,
    saveTemporaryPost: (post) => keep(TEMPORARY_POST, { post }),
    async deleteTemporaryPost({ tempId }) {
      if ((await getTemporaryPost())?.tempId === tempId) await keep(TEMPORARY_POST, undefined);
      // Comes after the entry is dropped, since files of a post that is still kept count as
      // needed. A post with another tempId stays, and so do its files.
      await removeStrayFiles().catch(() => {});
    },
  };
}
