import { useEffect, useEffectEvent } from 'react';
import { network } from '@/platform/network';

/** Tries again when the connection comes back; what fails online isn't asked for without end. */
export function useReconnect(hasFailed: boolean, retry: () => void) {
  const tryAgain = useEffectEvent(retry);
  useEffect(() => {
    if (!hasFailed) return;
    let wasOffline = false;
    return network.subscribe((connected) => {
      if (connected && wasOffline) tryAgain();
      wasOffline ||= connected === false;
    });
  }, [hasFailed]);
}
