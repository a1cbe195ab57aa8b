import { useEffect } from 'react';
import { os } from '@/platform/os';
import { push } from '@/platform/push';
import { useFeedClient } from '../../store/ContextProvider';
import { useCXFeed } from '../startup/CXFeedContext';

/** The community's messages reach this device once its member is known there and wants them. */
export function useDeviceRegistration() {
  const client = useFeedClient();
  const { isInitiated, userUniqueId: deviceId } = useCXFeed();

  useEffect(() => {
    if (!isInitiated) return;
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
  }, [client, isInitiated, deviceId]);
}
