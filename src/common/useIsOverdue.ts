import { useEffect, useState } from 'react';

/** Whether something has been waited for longer than the milliseconds. */
export function useIsOverdue(isWaiting: boolean, patience: number) {
  const [isOverdue, setIsOverdue] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setIsOverdue(true), patience);
    return () => {
      clearTimeout(timer);
      setIsOverdue(false);
    };
  }, [isWaiting, patience]);
  return isOverdue;
}
