import { parseJson } from '@/core/store/parseJson';
import { secureStorage } from '@/platform/storage';
import type { FeedMember } from './CXFeedClient';
import type { Tokens } from './FeedService';
import { TokenValues } from './storageKeys';

const { LOCAL_ACCESS_TOKEN, LOCAL_REFRESH_TOKEN, LOCAL_API_KEY, LOCAL_USER } = TokenValues;

/** A member's tokens, and whose they are; what is missing is an empty text. */
export interface Session extends FeedMember, Tokens {}

export const isSameMember = (one: FeedMember, other: FeedMember) =>
  one.apiKey === other.apiKey && one.userUniqueId === other.userUniqueId;

// Each tab can have another member, and all share the device's storage: a session is read and written in one go.

export async function readSession(): Promise<Session> {
  // One that can't be read any more counts as none.
  const read = (key: string) => secureStorage.getItem(key).catch(() => null);
  const [accessToken, refreshToken, apiKey, user] = await Promise.all([
    read(LOCAL_ACCESS_TOKEN),
    read(LOCAL_REFRESH_TOKEN),
    read(LOCAL_API_KEY),
    read(LOCAL_USER),
  ]);
  const { userUniqueId = '' } = parseJson<Partial<FeedMember>>(user) ?? {};
  return {
    accessToken: accessToken ?? '',
    refreshToken: refreshToken ?? '',
    apiKey: apiKey ?? '',
    userUniqueId,
  };
}

/** The feed goes on where the device can't keep it; half of one would pass for another member's. */
export async function writeSession(member: FeedMember, { accessToken, refreshToken }: Tokens) {
  await Promise.all([
    secureStorage.setItem(LOCAL_ACCESS_TOKEN, accessToken),
    secureStorage.setItem(LOCAL_REFRESH_TOKEN, refreshToken),
    secureStorage.setItem(LOCAL_API_KEY, member.apiKey),
    secureStorage.setItem(LOCAL_USER, JSON.stringify(member)),
  ]).catch(removeSession);
}

export async function removeSession() {
  const keys = [LOCAL_ACCESS_TOKEN, LOCAL_REFRESH_TOKEN, LOCAL_API_KEY, LOCAL_USER];
  await Promise.all(keys.map((key) => secureStorage.removeItem(key).catch(() => {})));
}
