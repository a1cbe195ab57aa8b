import { useCallback, useEffect, useState } from 'react';

interface Target {
  value: number;
  /** The television is there, but hasn't reported it yet. */
  isReached?: boolean;
}

/** A value of the television's. On its way to another it counts as there, so that a second press adds to the first. */
export function useTarget(reported: number, send: (value: number) => Promise<boolean>) {
  const [target, setTarget] = useState<Target>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: each report ends the wait for it
  useEffect(() => setTarget((held) => (held?.isReached ? undefined : held)), [reported]);

  const moveTo = useCallback(
    async (value: number) => {
      const own = { value };
      setTarget(own);
      const isReached = await send(value);
      setTarget((held) => (held !== own ? held : isReached ? { value, isReached } : undefined));
    },
    [send],
  );

  return [target?.value ?? reported, moveTo] as const;
}
