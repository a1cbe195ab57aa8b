import type { ComponentType, PropsWithChildren } from 'react';

export type Level = 'fatal' | 'error' | 'warning' | 'log' | 'info' | 'debug';

export interface CrashReportOptions {
  dsn: string;
  environment: string;
  /** The part of the errors that is sent. */
  sampleRate: number;
  tracesSampleRate: number;
  ignoreErrors: (string | RegExp)[];
  /** Read when a report leaves. */
  tags(): Record<string, string | boolean | undefined>;
  /** Takes personal data out of what the library collects by itself. */
  clean<Value>(value: Value): Value;
}

export interface ReportDetails {
  level?: Level;
  tags?: Record<string, string>;
  extras?: Record<string, unknown>;
}

export interface Breadcrumb {
  category: string;
  type?: string;
  message?: string;
  data?: Record<string, unknown>;
  level?: Level;
}

/** A stretch of time that is measured. */
export interface Span {
  /** A part of it. */
  startChild(operation: string): Span;
  tag(tags: Record<string, string | number | boolean | undefined>): void;
  end(status?: 'internal_error'): void;
}

/** Until it is started, and without a DSN, nothing is sent or kept. */
export interface CrashReports {
  start(options: CrashReportOptions): void;
  /** An error object is sent once only: send a copy of one that may come again. */
  send(error: Error, details?: ReportDetails): void;
  breadcrumb(breadcrumb: Breadcrumb): void;
  startTransaction(name: string): Span;
  /** Errors that nobody caught go to this handler, and to no other. */
  onUncaught(handler: (error: unknown) => void): void;
  wrapRoot<Props extends Record<string, unknown>>(root: ComponentType<Props>): ComponentType<Props>;
  /** Notes what was touched before an error. */
  TouchBoundary: ComponentType<PropsWithChildren>;
}
