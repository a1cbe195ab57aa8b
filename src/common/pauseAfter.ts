/** How long to wait, in milliseconds, before trying again what has failed so many times in a row: 2 s to a minute. */
export const pauseAfter = (failures: number) => Math.min(1000 * 2 ** failures, 60_000);
