import { checkExcludedSentryErrors } from '@/common/httpStatus';
import { CancelledError, HttpError } from '@/core/api/http';
import { navigationRef } from '@/core/navigation/navigationRef';
import { crashReports } from '@/platform/crashReports';
import type { Level } from '@/platform/crashReports/types';
import { cleanPersonalData } from './cleanPersonalData';

export const Severity = {
  Error: 'error',
  Fatal: 'fatal',
  Critical: 'critical',
  Warning: 'warning',
  Log: 'log',
  Info: 'info',
  Debug: 'debug',
} as const;
export type Severity = (typeof Severity)[keyof typeof Severity];

interface ReportOptions {
  tags?: Record<string, string>;
  extra?: Record<string, unknown>;
}

interface CaptureOptions extends ReportOptions {
  customMessage?: string;
}

/** What a viewer can cause, or can do nothing about. */
const FIREBASE_ERRORS_TO_IGNORE_IN_SENTRY = [
  'auth/email-already-in-use',
  'auth/email-already-exists',
  'auth/user-not-found',
  'auth/invalid-verification-code',
  'auth/invalid-phone-number',
  'auth/invalid-password',
  'auth/wrong-password',
  'auth/session-expired',
  'auth/code-expired',
  'auth/user-token-expired',
  'auth/user-disabled',
  'auth/no-current-user',
  'auth/popup-closed-by-user',
  'auth/too-many-requests',
  'auth/unknown',
  'auth/openssl-',
];

/**
 * Reports an error, unless it is part of normal use. The error keeps the name of its report, so that a later
 * report of the same error tells where it has been before.
 */
export function captureError(
  error: unknown,
  source: string,
  severity: Severity,
  { customMessage, tags, extra }: CaptureOptions = {},
) {
  if (!error || error instanceof CancelledError) return;
  const { code } = error as { code?: string };
  if (code && FIREBASE_ERRORS_TO_IGNORE_IN_SENTRY.includes(code)) return;
  const response = error instanceof HttpError ? error.response : undefined;
  if (checkExcludedSentryErrors(response?.status)) return;

  const errorCode = response?.data?.code;
  const ownName = error instanceof Error ? error.name : typeof error === 'string' && error;
  const name = [source, customMessage, severity, errorCode, ownName].filter(Boolean).join('/');
  rename(error, name);
  reportSentryError(copyError(error, name), severity, { tags, extra: { errorCode, ...extra } });
}

/** Sends whatever it is given, with the place in the app where it happened. */
export function reportSentryError(error: Error, severity: Severity, { tags, extra }: ReportOptions = {}) {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  crashReports.send(error, {
    level: toLevel(severity),
    tags: { ...tags, ...(route && { 'navigation.screen': route.name }) },
    extras: cleanPersonalData({
      navigationCurrentRouteState: toCleanJson(route),
      navigationRootState: toCleanJson(state),
      ...extra,
    }),
  });
}

/** The service ignores an object that it has seen, and the errors of requests hold their tokens. */
export function copyError(error: unknown, name?: string): Error {
  const original = (typeof error === 'string' ? { message: error } : error) as Partial<Error>;
  const copy = new Error(cleanPersonalData(original.message || describe(error)));
  copy.name = name ?? original.name ?? 'Error';
  if (original.stack) copy.stack = cleanPersonalData(original.stack);
  return copy;
}

/** What is thrown or handed on isn't always an error: a response, for one, has no message. */
function describe(error: unknown) {
  const { status } = error as { status?: number };
  return status ? `Request failed with status code ${status}` : 'Unknown error';
}

function rename(error: unknown, name: string) {
  if (!(error instanceof Error)) return;
  try {
    error.name = name;
  } catch {
    // Frozen errors and those of the browser's own interfaces keep their names.
  }
}

function toLevel(severity: Severity): Level {
  return severity === Severity.Critical ? 'fatal' : severity;
}

function toCleanJson(value: unknown) {
  try {
    return JSON.stringify(cleanPersonalData(value));
  } catch {
    return undefined; // A screen was given something that refers to itself.
  }
}
