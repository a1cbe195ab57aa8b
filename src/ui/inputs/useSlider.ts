import { useEffect, useState } from 'react';

/** Where the slider is being dragged to; forgotten as soon as the film is somewhere else. */
export function useSlider(currentSecond: number) {
  const [temporarySecond, setTemporarySecond] = useState<number>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the change itself is what counts
  useEffect(() => setTemporarySecond(undefined), [currentSecond]);
  return { temporarySecond, setTemporarySecond };
}
