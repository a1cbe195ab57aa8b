import { Fragment } from 'react';
import type { Breadcrumb, CrashReportOptions, CrashReports, ReportDetails, Span } from './types';

interface Report extends ReportDetails {
  name: string;
  message: string;
}

/** What was measured, in the order in which it began. */
interface Measurement {
  name: string;
  /** The transaction of a part. */
  within?: string;
  tags: Record<string, unknown>;
  /** Once it has ended. */
  end?: string;
}

let sent = new WeakSet<Error>();
let handleUncaught: ((error: unknown) => void) | undefined;

/** What reached the service. Unlike the real one it also takes reports before it is started. */
export const fakeCrashReports = {
  options: undefined as CrashReportOptions | undefined,
  reports: [] as Report[],
  breadcrumbs: [] as Breadcrumb[],
  measurements: [] as Measurement[],
  reset() {
    this.options = undefined;
    this.reports = [];
    this.breadcrumbs = [];
    this.measurements = [];
    sent = new WeakSet();
  },
  /** An error that nobody caught. */
  throwUncaught(error: unknown) {
    handleUncaught?.(error);
  },
};

function startSpan(name: string, within?: string): Span {
  const measurement: Measurement = { name, within, tags: {} };
  fakeCrashReports.measurements.push(measurement);
  return {
    startChild: (operation) => startSpan(operation, name),
    tag: (tags) => void Object.assign(measurement.tags, tags),
    end(status) {
      measurement.end = status ?? 'ok';
    },
  };
}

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
  startTransaction: (name) => startSpan(name),
  onUncaught(handler) {
    handleUncaught = handler;
  },
  wrapRoot: (root) => root,
  TouchBoundary: Fragment,
};
