/*
 * Reports a failed request by its status: excluded ones are dropped, 500 is fatal, others are
 * plain errors, and a failure without a status is sent as a copy.
 */
import { checkExcludedSentryErrors } from '@/common/httpStatus';
import { HttpError } from '@/core/api/http';
import { crashReports } from '@/platform/crashReports';
import { captureError, copyError, Severity } from './captureError';

const SOURCE = 'api/response';

/** Reports a failed request as such, whatever its caller makes of it. */
export function responseErrorChain(error: unknown) {
  const status = error instanceof HttpError ? error.response?.status : undefined;
  if (checkExcludedSentryErrors(status)) return;
  if (status === 500) captureError(error, SOURCE, Severity.Fatal);
  else if (status) captureError(error, `${SOURCE}/default`, Severity.Error);
  else crashReports.send(copyError(error));
}
