import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import { selectIsOnline } from './selectors';

/** Tries again when the connection comes back; what fails online isn't asked for without end. */
export function useRetryOnline(hasFailed: boolean, retry: () => void) {
  const isOnline = useSelector(selectIsOnline);
  const tryAgain = useEffectEvent(() => {
    if (hasFailed) retry();
  });
  useEffect(() => {
    if (isOnline) tryAgain();
  }, [isOnline]);
}
