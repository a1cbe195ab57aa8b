/*
 * Counts down from 60 to 0 once a second, and starts over when asked.
 */
import { useCallback, useEffect, useState } from 'react';

const PAUSE = 60;

/** Seconds until another code may be asked for. */
export function useResendOtpTimeout() {
  const [resendOtpTimeout, setSecondsLeft] = useState(PAUSE);
  const isOver = resendOtpTimeout === 0;

  // Depends on isOver, not on the seconds, so one interval serves a whole countdown.
  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => setSecondsLeft((seconds) => Math.max(0, seconds - 1)), 1000);
    return () => clearInterval(timer);
  }, [isOver]);

  const setResendOtpTimeout = useCallback(() => setSecondsLeft(PAUSE), []);
  return { resendOtpTimeout, setResendOtpTimeout };
}
