/** They say nothing about what was asked: the line was slow, or there was too much at once. */
const PASSING = [408, 429];

/** The service has said no; asking again can't help. */
export function saysNo(status = 0) {
  return status >= 400 && status < 500 && !PASSING.includes(status);
}

/** Refusals are part of normal use and not reported; too many requests (429) are a fault of the client. */
export function checkExcludedSentryErrors(status?: number) {
  return status !== undefined && status >= 400 && status < 500 && status !== 429;
}
