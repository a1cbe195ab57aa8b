import { useEffect, useState } from 'react';
import { MAX_CALLS_TIME } from '@/payment/polling';

const SECOND = 1000;

/** Seconds until a payment counts as unconfirmed; they stand still while the screen isn't in front. */
export function useInProgressCountdown(isRunning: boolean) {
  const [second, setSecond] = useState(MAX_CALLS_TIME);

  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setSecond((current) => Math.max(0, current - 1)), SECOND);
    return () => clearInterval(timer);
  }, [isRunning]);

  return second;
}
