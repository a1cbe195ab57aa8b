/*
 * Starts crash reporting with its sampling, its ignored messages, the cleaner for personal data
 * and a source of user tags. In a development build it logs a line and stops before the start. The
 * user is looked up only when the tags are asked for, so initMetrics can run before anybody has
 * signed in.
 */
import { buildSettings } from '@/platform/buildSettings';
import { crashReports } from '@/platform/crashReports';
import { identity } from '@/platform/identity';
import { cleanPersonalData } from './cleanPersonalData';

/** Messages that nobody can act on; a text matches anywhere in the message. */
const sentryIgnoreErrors = [
  /403/,
  /Api error for \/favorites\/watchlist\//,
  /Error .\(main\)/,
  'Request failed with status code 404',
  /Request failed with status code 400/i,
  /Network error/i,
  /code-expired/i,
  /No remoteMediaClient!/,
  /Specified time is not a number/,
  /Unable to auto-initialize connection/,
  /n-app-updated\/start-update\/error\/Error/,
  / Error Ha\(\[native code\]\)/,
  'Duplicate request while the previous one is pending',
  /No media session is available/,
  /Non-Error exception captured with keys: code, debugMessage, message, name/i,
  /No cast session!/,
  /Invalid request/,
  /Media control channel status code 2100/,
  /timeout exceeded/i,
  /CANCELED/,
  /Sign-in in progress/,
  'Notifications are not allowed for this application',
  'The Internet connection appears to be offline.',
  /No session/,
];

export function initMetrics() {
  const { NODE_ENV, ENVIRONMENT, CRASH_REPORT_DSN } = buildSettings;
  if (NODE_ENV === 'development') {
    console.log('Error reporting is not loaded in a development build.');
    return;
  }
  // For the environment || matters rather than ??: an empty ENVIRONMENT becomes 'development' too.
  crashReports.start({
    dsn: CRASH_REPORT_DSN,
    environment: ENVIRONMENT || 'development',
    sampleRate: 0.6,
    tracesSampleRate: 0.1,
    ignoreErrors: sentryIgnoreErrors,
    clean: cleanPersonalData,
    // With nobody signed in both tags are present but undefined.
    tags() {
      const user = identity.currentUser();
      return { 'firebase.isAnonymous': user?.isAnonymous, 'firebase.userUuid': user?.uid };
    },
  });
}
