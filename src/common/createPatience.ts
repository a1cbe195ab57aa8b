/**
 * Aborts its signal after so many seconds. Those in which a phone sleeps don't count: a single long timer would find
 * itself over when the phone wakes up, before anything else has had a chance.
 */
export function createPatience(seconds: number) {
  const over = new AbortController();
  let left = seconds;
  const clock = setInterval(() => {
    left -= 1;
    if (left === 0) over.abort();
  }, 1000);
  return {
    signal: over.signal,
    renew() {
      left = seconds;
    },
    end: () => clearInterval(clock),
  };
}
