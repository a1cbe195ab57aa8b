import { os } from '@/platform/os';
import { push } from '@/platform/push';
import type { CXFeedClient } from '../client/CXFeedClient';

/** The community's messages for a member reach this device, if the viewer wants them. Gives the function that ends it. */
export function keepRegistered(client: CXFeedClient, deviceId: string) {
  const platformCode = os() === 'ios' ? 'ios' : 'an';
  let isWanted = false;
  const register = (token: string | undefined) => {
    if (isWanted && token) client.registerDevice({ token, deviceId, platformCode });
  };
  push
    .requestPermission()
    .then((isGranted) => {
      isWanted = isGranted;
      return isGranted ? push.getToken() : undefined;
    })
    .then(register)
    // The next visit tries again.
    .catch(() => {});
  return push.onTokenChange(register);
}
