/*
 * Wraps the library's inactive spans as `Span`, so that phones and browsers measure through the
 * same three methods.
 */
import type { startInactiveSpan } from '@sentry/browser';
import type { Span } from './types';

interface Library {
  startInactiveSpan: typeof startInactiveSpan;
}

const FAILED = 2;

export function startSpan(library: Library, options: Parameters<typeof startInactiveSpan>[0]): Span {
  const span = library.startInactiveSpan(options);
  return {
    // The parent is named outright, because an inactive span never becomes the current one that a
    // child would otherwise join.
    startChild: (op) => startSpan(library, { name: op, op, parentSpan: span }),
    tag: (tags) => span.setAttributes(tags),
    end(status) {
      if (status) span.setStatus({ code: FAILED, message: status });
      span.end();
    },
  };
}
