import { useEffect, useState } from 'react';

/** Browsers fire timers that are longer at once. */
const LONGEST_TIMER = 2 ** 31 - 1;

/** Whether a poll is over; it turns true by itself. */
export function usePollEnd(expiryTime = 0) {
  const [, setChecks] = useState(0);
  const left = expiryTime - Date.now();

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      const rest = expiryTime - Date.now();
      if (rest > 0) timer = setTimeout(wait, Math.min(rest, LONGEST_TIMER));
      else setChecks((checks) => checks + 1);
    };
    if (expiryTime > Date.now()) wait();
    return () => clearTimeout(timer);
  }, [expiryTime]);

  return left <= 0;
}
