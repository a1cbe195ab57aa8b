import axios from 'axios';
import { checkExcludedSentryErrors } from '@/common/httpStatus';
import { crashReports } from '@/platform/crashReports';
import { captureError, copyError, Severity } from './captureError';

const SOURCE = 'api/response';

/** Reports a failed request as such, whatever its caller makes of it. */
export function responseErrorChain(error: unknown) {
  if (axios.isCancel(error)) return;
  const { response, config } = axios.isAxiosError(error) ? error : {};
  const status = response?.status;
  if (checkExcludedSentryErrors(status)) return;
  if (status === 500) captureError(error, SOURCE, Severity.Fatal);
  else if (status && config?.url) captureError(error, `${SOURCE}/default`, Severity.Error);
  else crashReports.send(copyError(error));
}
