/** The second up to which the film goes on without loading more; 0 while there is nothing at its position. */
export function playableUntil({ buffered, currentTime }: HTMLVideoElement): number {
  for (let range = 0; range < buffered.length; range++) {
    if (buffered.start(range) <= currentTime && currentTime <= buffered.end(range))
      return buffered.end(range);
  }
  return 0;
}
