import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useEffectEvent } from '@/common/useEffectEvent';
import { selectIsOnline } from './selectors';
import { useIsInTouch } from './useIsInTouch';

/** Tries again when the connection comes back; what fails online isn't asked for without end. */
export function useRetryOnline(hasFailed: boolean, retry: () => void) {
  useRetryWhen(useSelector(selectIsOnline), hasFailed, retry);
}

/** For what is otherwise asked for once: tries again when the connection or the viewer comes back. */
export function useRetryOnReturn(hasFailed: boolean, retry: () => void) {
  useRetryWhen(useIsInTouch(), hasFailed, retry);
}

function useRetryWhen(isPossible: boolean, hasFailed: boolean, retry: () => void) {
  const tryAgain = useEffectEvent(() => {
    if (hasFailed) retry();
  });
  useEffect(() => {
    if (isPossible) tryAgain();
  }, [isPossible]);
}
