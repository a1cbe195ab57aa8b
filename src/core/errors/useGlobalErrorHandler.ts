/*
 * Connects failed requests and uncaught errors to the crash reports, once for the life of the
 * module.
 */
import { useEffect } from 'react';
import { ErrorResponseStatus } from '@/common/constants';
import { api } from '@/core/api/api';
import { HttpError } from '@/core/api/http';
import { crashReports } from '@/platform/crashReports';
import { captureError, Severity } from './captureError';
import { responseErrorChain } from './responseErrorChain';

/**
 * Kept outside the hook, so that further mounts, also after an unmount, don't install again.
 */
let isInstalled = false;

/** From the first mount on, failed requests and errors that nobody caught are reported. */
export function useGlobalErrorHandler() {
  useEffect(() => {
    if (isInstalled) return;
    isInstalled = true;
    api().onFailure = reportFailedRequest;
    crashReports.onUncaught((error) => captureError(error, 'hooks/useGlobalErrorHandler', Severity.Error));
  }, []);
}

function reportFailedRequest(error: unknown) {
  const response = error instanceof HttpError ? error.response : undefined;
  // Refusals for the viewer's region are left out. Without a response the text is undefined, so
  // the failure is passed on.
  if (response?.statusText !== ErrorResponseStatus.NOT_AVAILABLE_IN_REGION) responseErrorChain(error);
}
