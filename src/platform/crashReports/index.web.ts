import { Fragment } from 'react';
import { afterFirstPage } from '../afterFirstPage';
import { libraryOptions } from './libraryOptions';
import { startSpan } from './startSpan';
import type { CrashReportOptions, CrashReports, Span } from './types';

type Library = typeof import('@sentry/browser');

const notMeasured: Span = { startChild: () => notMeasured, tag() {}, end() {} };

let options: CrashReportOptions | undefined;
let library: Library | undefined;
let waiting: ((library: Library) => void)[] = [];

export const crashReports: CrashReports = {
  start(given) {
    if (!given.dsn) return;
    options = given;
    // The library hears of these itself, but only once it is there.
    window.addEventListener('unhandledrejection', ({ reason }) => !library && crashReports.send(reason));
    afterFirstPage().then(load);
  },
  send(error, { level, tags, extras } = {}) {
    whenLoaded(({ captureException }) => captureException(error, { level, tags, extra: extras }));
    // At once: whoever sees an error soon leaves the page or loads it anew.
    load();
  },
  breadcrumb(breadcrumb) {
    const timestamp = Date.now() / 1000;
    whenLoaded(({ addBreadcrumb }) => addBreadcrumb({ ...breadcrumb, timestamp }));
  },
  startTransaction: (name) => (library ? startSpan(library, { name, forceTransaction: true }) : notMeasured),
  onUncaught(handler) {
    window.addEventListener('error', ({ error }) => error && handler(error));
  },
  wrapRoot: (root) => root,
  // The library notes clicks by itself.
  TouchBoundary: Fragment,
};

function whenLoaded(run: (library: Library) => void) {
  if (library) run(library);
  else if (options) waiting.push(run);
}

async function load() {
  if (!options || library) return;
  try {
    const loaded = await import('@sentry/browser');
    if (library) return;
    start(loaded, options);
    library = loaded;
  } catch {
    return; // Offline: the next error tries again.
  }
  for (const run of waiting) run(library);
  waiting = [];
}

function start(loaded: Library, given: CrashReportOptions) {
  loaded.init({
    ...libraryOptions(given),
    // What may outlive a page is little, and the places in films need it.
    transportOptions: { fetchOptions: { keepalive: false } },
    integrations: (usual) => [
      // It reports errors of timers and listeners, which reach `onUncaught` too.
      ...usual.filter(({ name }) => name !== 'BrowserApiErrors'),
      loaded.globalHandlersIntegration({ onerror: false, onunhandledrejection: true }),
      // What is written to the console may be a whole request with its token, and a film's requests would leave room
      // for nothing else.
      loaded.breadcrumbsIntegration({ console: false, fetch: false }),
      // Else each change of the address sends a message, ahead of what the next screen asks for.
      loaded.browserSessionIntegration({ lifecycle: 'page' }),
    ],
  });
}
