import { parseJson } from '@/core/store/parseJson';
import { keptFiles } from '@/platform/keptFiles';
import { secureStorage, storage } from '@/platform/storage';
import type { CXCoreCallbacks, CXFeedClient, FeedMember, TemporaryPost } from './CXFeedClient';
import { FeedService, type Tokens } from './FeedService';
import { leaveCommunity } from './leaveCommunity';
import { requestBodyGenerator } from './modelConverter';
import { type Endpoint, type FeedOperations, operations } from './operations';
import { readSecrets } from './readSecrets';
import type { InitiateUserRequest } from './requests';
import type { SignIn } from './served';
import { TokenValues } from './storageKeys';

const { LOCAL_ACCESS_TOKEN, LOCAL_REFRESH_TOKEN, LOCAL_USER, LOCAL_API_KEY } = TokenValues;
const { IS_USER_ONBOARDING_DONE, SEEN_POST, TEMPORARY_POST } = TokenValues;

function toCall<Request>({ method, path, query, body, once }: Endpoint<Request>, request: Request) {
  return {
    method,
    path: typeof path === 'string' ? path : path(request),
    params: query?.(request),
    data: method && (body ? body(request) : requestBodyGenerator(request)),
    once,
  };
}

/** By their authors' uuids, so that nobody's unsent post gives way to another member's. */
async function readTemporaryPosts() {
  const stored = await storage.getItem(TEMPORARY_POST);
  return parseJson<Record<string, { post: TemporaryPost }>>(stored) ?? {};
}

/** Those of posts that have arrived, or were never finished. */
async function removeStrayFiles() {
  const posts = Object.values(await readTemporaryPosts()).map(({ post }) => post);
  const needed = posts.flatMap(({ attachments }) => attachments.flatMap(({ keptAs }) => keptAs ?? []));
  await keptFiles.clear(needed);
}

export function initMyClient(): CXFeedClient {
  const presence = new AbortController();
  const { signal } = presence;
  const service = new FeedService({ signal, onRenewed: keepRenewed, onRefused: findOtherTokens });
  let member: FeedMember = { apiKey: '', userUniqueId: '' };
  let callbacks: CXCoreCallbacks | undefined;

  /** The feed goes on where the device can't keep something. */
  async function keep(store: Pick<typeof storage, 'setItem'>, key: string, value: string) {
    if (!signal.aborted) await store.setItem(key, value).catch(() => {});
  }

  async function keepTokens({ accessToken, refreshToken }: Tokens) {
    await Promise.all([
      keep(secureStorage, LOCAL_ACCESS_TOKEN, accessToken),
      keep(secureStorage, LOCAL_REFRESH_TOKEN, refreshToken),
    ]);
  }

  function keepRenewed(tokens: Tokens) {
    keepTokens(tokens);
    callbacks?.onAccessTokenExpiredAndRefreshed?.(tokens.accessToken, tokens.refreshToken);
  }

  async function findOtherTokens() {
    if (callbacks?.onRefreshTokenExpired) {
      service.tokens = await callbacks.onRefreshTokenExpired();
      keepTokens(service.tokens);
      return true;
    }
    const { apiKey: apikey, userUniqueId: uuid } = member;
    // Without a name: the member may have another one by now.
    return !!apikey && (await initiateUser({ apikey, uuid, userName: '' })).success;
  }

  async function initiateUser(request: InitiateUserRequest) {
    const { apikey = '', userName, uuid: userUniqueId, imageUrl } = request;
    keep(secureStorage, LOCAL_API_KEY, apikey);
    keep(secureStorage, LOCAL_USER, JSON.stringify({ apiKey: apikey, userName, userUniqueId, imageUrl }));
    const response = await service.ask<SignIn>(
      {
        method: 'POST',
        path: '/sdk/initiate',
        headers: { 'x-api-key': apikey },
        data: requestBodyGenerator(request),
      },
      'Error while initiating the user:',
      { isSignIn: true },
    );
    if (response.success) {
      service.tokens = response.data;
      await keepTokens(response.data);
    }
    return response;
  }

  async function changeTemporaryPost(post: TemporaryPost | undefined) {
    const posts = { ...(await readTemporaryPosts()), [member.userUniqueId]: post && { post } };
    await keep(storage, TEMPORARY_POST, JSON.stringify(posts));
  }

  const calls = Object.entries(operations).map(([name, endpoint]) => [
    name,
    (request: never) => service.ask(toCall(endpoint as Endpoint<never>, request), endpoint.log),
  ]);

  return {
    ...(Object.fromEntries(calls) as FeedOperations),

    async enter(next) {
      member = next;
      const [apiKey, user] = await readSecrets(LOCAL_API_KEY, LOCAL_USER);
      const { userUniqueId } = parseJson<Partial<FeedMember>>(user) ?? {};
      if (apiKey !== next.apiKey || userUniqueId !== next.userUniqueId) await leaveCommunity();
      removeStrayFiles().catch(() => {});
    },
    end: () => presence.abort(),

    initiateUser,
    validateUser({ accessToken, refreshToken }) {
      service.tokens = { accessToken, refreshToken };
      const call = { path: '/sdk/initiate', headers: { 'x-api-key': member.apiKey } };
      return service.ask(call, 'Error while validating the user:');
    },
    registerDevice: ({ token, deviceId, platformCode }) =>
      service.ask(
        {
          method: 'POST',
          path: '/user/device/push',
          headers: { 'x-device-id': deviceId, 'x-platform-code': platformCode },
          data: { token },
        },
        'Error while validate register device',
      ),
    async logoutUser() {
      await leaveCommunity();
      service.tokens = { accessToken: '', refreshToken: '' };
      return { success: true, data: {} };
    },

    setCXSDKCallbacks(next) {
      callbacks = next;
    },
    async getTokens() {
      const [accessToken, refreshToken] = await readSecrets(LOCAL_ACCESS_TOKEN, LOCAL_REFRESH_TOKEN);
      return { accessToken: accessToken ?? '', refreshToken: refreshToken ?? '' };
    },
    setTokens: keepTokens,

    getIsUserOnboardingDone: async () =>
      parseJson<boolean>(await storage.getItem(IS_USER_ONBOARDING_DONE)) === true,
    setIsUserOnboardingDone: (isDone) => keep(storage, IS_USER_ONBOARDING_DONE, JSON.stringify(isDone)),

    getSeenPost: async () => parseJson<string[]>(await storage.getItem(SEEN_POST)) ?? [],
    setSeenPost: (postIds) => keep(storage, SEEN_POST, JSON.stringify(postIds)),
    clearSeenPost: () => storage.removeItem(SEEN_POST),

    getTemporaryPost: async () => (await readTemporaryPosts())[member.userUniqueId]?.post,
    saveTemporaryPost: changeTemporaryPost,
    async deleteTemporaryPost() {
      await changeTemporaryPost(undefined);
      await removeStrayFiles().catch(() => {});
    },
  };
}
