/*
 * Turns the app's options into the library's for phones and browsers alike, so that breadcrumbs
 * and events pass through `clean` on their way out.
 */
import type { Breadcrumb, ErrorEvent } from '@sentry/browser';
import type { CrashReportOptions } from './types';

export function libraryOptions({ clean, tags, ...options }: CrashReportOptions) {
  return {
    ...options,
    beforeBreadcrumb: (breadcrumb: Breadcrumb) => clean(breadcrumb),
    beforeSend(event: ErrorEvent): ErrorEvent {
      const { message, exception, breadcrumbs, request, extra } = event;
      const cleaned = clean({ message, exception, breadcrumbs, request, extra });
      // `tags()` is called for each event and spread last, so its values win over equally named
      // tags given to `send`.
      return { ...event, ...cleaned, tags: { ...event.tags, ...tags() } };
    },
  };
}
