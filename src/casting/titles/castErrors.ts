/*
 * Passes casting errors on to error capture as warnings, tagged with code and message.
 * handleChromecastError first drops those that normal use brings about, while reportCastError
 * reports whatever it is given.
 */
import { captureError, Severity } from '@/core/errors/captureError';
import type { CastError } from '@/platform/cast';

/** Messages of normal use: something was replaced, or the television has gone meanwhile. */
const CHROMECAST_ERRORS_MESSAGES_OMIT: readonly string[] = [
  'CANCELED',
  'No remoteMediaClient!',
  'Media control channel status code 2103',
  'No cast session!',
  'Duplicate request while the previous one is pending',
  'No media session is available',
  'Invalid request',
];

export function reportCastError(error: unknown, source: string) {
  const { code, message } = error as CastError;
  captureError(error, source, Severity.Warning, {
    tags: { code: String(code), message, chromecast: 'true' },
  });
}

export function handleChromecastError(error: unknown) {
  // The whole message has to match: a longer text that merely contains a listed one is still
  // reported.
  if (!CHROMECAST_ERRORS_MESSAGES_OMIT.includes((error as CastError).message)) {
    reportCastError(error, 'chromecast');
  }
}
