import { parseJson } from '@/core/store/parseJson';
import { secureStorage, storage } from '@/platform/storage';
import { FeedService } from './FeedService';
import { readSecrets } from './readSecrets';
import { TokenValues } from './storageKeys';

const { LOCAL_ACCESS_TOKEN, LOCAL_REFRESH_TOKEN, LOCAL_API_KEY, LOCAL_USER } = TokenValues;

/**
 * Ends the session that this device holds, unless it is that of the given member. It is gone from the device when
 * this resolves. The service learns of it afterwards, if it can be reached, and sends no more messages for the
 * former member here.
 */
export async function leaveCommunity(currentMember?: string) {
  const [accessToken, refreshToken, user] = await readSecrets(
    LOCAL_ACCESS_TOKEN,
    LOCAL_REFRESH_TOKEN,
    LOCAL_USER,
  );
  const deviceId = parseJson<{ userUniqueId?: string }>(user)?.userUniqueId ?? '';
  if (currentMember && deviceId === currentMember) return;
  await Promise.all([
    ...[LOCAL_ACCESS_TOKEN, LOCAL_REFRESH_TOKEN, LOCAL_API_KEY, LOCAL_USER].map(secureStorage.removeItem),
    storage.removeMany([TokenValues.IS_USER_ONBOARDING_DONE, TokenValues.SEEN_POST]),
  ]);
  if (!refreshToken) return;
  const service = new FeedService();
  service.tokens = { accessToken: accessToken ?? '', refreshToken };
  const call = {
    method: 'POST',
    path: '/user/logout',
    headers: { 'x-device-id': deviceId },
    data: { refresh_token: refreshToken },
  };
  service.ask(call, 'Error while logging out user');
}
