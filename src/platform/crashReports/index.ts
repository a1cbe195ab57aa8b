import * as Sentry from '@sentry/react-native';
import { libraryOptions } from './libraryOptions';
import { startSpan } from './startSpan';
import type { CrashReports } from './types';

export const crashReports: CrashReports = {
  start(options) {
    if (!options.dsn) return;
    Sentry.init({
      ...libraryOptions(options),
      enableAutoPerformanceTracing: false,
      // Recorded natively, so they would pass by beforeBreadcrumb with their whole address.
      enableNetworkBreadcrumbs: false,
      // What is written to the console may be a whole request with its token.
      integrations: [Sentry.breadcrumbsIntegration({ console: false })],
    });
  },
  send(error, { level, tags, extras } = {}) {
    Sentry.captureException(error, { level, tags, extra: extras });
  },
  breadcrumb: Sentry.addBreadcrumb,
  startTransaction: (name) => startSpan(Sentry, { name, forceTransaction: true }),
  onUncaught: (handler) => ErrorUtils.setGlobalHandler(handler),
  wrapRoot: (root) => Sentry.wrap(root),
  TouchBoundary: Sentry.TouchEventBoundary,
};
