import { createQueue } from '@/common/createQueue';
import { storage } from '@/platform/storage';
import type { FeedMember } from './CXFeedClient';
import { hasFailed } from './CXFeedResponse';
import { FeedService } from './FeedService';
import { isSameMember, readSession, removeSession, type Session } from './session';
import { TokenValues } from './storageKeys';
import { untilAnswered } from './untilAnswered';

/** Each ends one session: of two that were asked for together the second finds nothing. */
const inOrder = createQueue();

/**
 * Ends the session that this device holds, unless it is that of the given member. It is gone from the device when
 * this resolves. The service learns of it afterwards, and sends no more messages for the former member here.
 */
export const leaveCommunity = (nextMember?: FeedMember) => inOrder(() => leave(nextMember));

async function leave(nextMember: FeedMember | undefined) {
  const session = await readSession();
  if (nextMember && isSameMember(session, nextMember)) return;
  await removeSession();
  await storage.removeMany([TokenValues.IS_USER_ONBOARDING_DONE, TokenValues.SEEN_POST]);
  // A session that a host began itself is the host's to end.
  if (session.refreshToken && session.apiKey && session.userUniqueId) endSession(session);
}

/** The last ones, by member: a device that is registered anew meanwhile would lose its registration to them. */
export const logouts = new Map<string, Promise<unknown>>();

const endSession = (session: Session) =>
  untilAnswered(async () => {
    // Who has come back wants the messages again.
    if (isSameMember(await readSession(), session)) return {};
    const logout = logOut(session);
    logouts.set(session.userUniqueId, logout);
    return logout;
  });

async function logOut({ apiKey: apikey, userUniqueId: uuid, accessToken, refreshToken }: Session) {
  const service = new FeedService({
    // Messages go on after the tokens have expired, and only a member who is signed in can end them.
    onRefused: async () => (await service.initiate({ apikey, uuid, userName: '' })).success,
  });
  service.tokens = { accessToken, refreshToken };
  const ask = () =>
    service.ask(
      {
        method: 'POST',
        path: '/user/logout',
        headers: { 'x-device-id': uuid },
        data: { refresh_token: service.tokens.refreshToken },
      },
      'Error while logging out user',
    );
  const outcome = await ask();
  const isRenewed = service.tokens.refreshToken !== refreshToken;
  return hasFailed(outcome) && isRenewed ? ask() : outcome;
}
