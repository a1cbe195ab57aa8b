import { Fragment } from 'react';
import type { Breadcrumb, CrashReportOptions, CrashReports, ReportDetails } from './types';

interface Report extends ReportDetails {
  name: string;
  message: string;
}

let sent = new WeakSet<Error>();
let handleUncaught: ((error: unknown) => void) | undefined;

/** What reached the service. Unlike the real one it also takes reports before it is started. */
export const fakeCrashReports = {
  options: undefined as CrashReportOptions | undefined,
  reports: [] as Report[],
  breadcrumbs: [] as Breadcrumb[],
  reset() {
    this.options = undefined;
    this.reports = [];
    this.breadcrumbs = [];
    sent = new WeakSet();
  },
  /** An error that nobody caught. */
  throwUncaught(error: unknown) {
    handleUncaught?.(error);
  },
};

export const crashReports: CrashReports = {
  start(options) {
    fakeCrashReports.options = options;
  },
  send(error, details) {
    if (sent.has(error)) return;
    sent.add(error);
    fakeCrashReports.reports.push({ ...details, name: error.name, message: error.message });
  },
  breadcrumb(breadcrumb) {
    fakeCrashReports.breadcrumbs.push(breadcrumb);
  },
  onUncaught(handler) {
    handleUncaught = handler;
  },
  wrapRoot: (root) => root,
  TouchBoundary: Fragment,
};
