/** Refusals are part of normal use and not reported; too many requests (429) are a fault of the client. */
export function checkExcludedSentryErrors(status?: number) {
  return status !== undefined && status >= 400 && status < 500 && status !== 429;
}
