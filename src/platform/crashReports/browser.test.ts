/** @jest-environment jsdom */
import { TextEncoder } from 'node:util';
import type { CrashReports } from './types';

/**
 * The real module, even where a mock is set up for it.
 */
const { crashReports } = jest.requireActual<{ crashReports: CrashReports }>('./index.web');

/**
 * Stands where `fetch` was, so its calls are the requests that went out.
 */
const sent = jest.fn<Promise<Response>, [string, RequestInit]>(async () => new Response('{}'));
// Browsers have both.
Object.assign(window, { fetch: sent, TextEncoder });

test('a crash is reported at once, also while the first page still loads, and takes no room from places', async () => {
  crashReports.start({
    dsn: 'https://public@example.com/1',
    environment: 'test',
    sampleRate: 1,
    tracesSampleRate: 0,
    ignoreErrors: [],
    tags: () => ({}),
    clean: (value) => value,
  });
  crashReports.send(new Error('It fell over'));
  const reason = new Error('Nobody caught it');
  // jsdom has no PromiseRejectionEvent, so a plain event carries the reason.
  window.dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason }));
  await new Promise((done) => setTimeout(done, 500));
  const reports = sent.mock.calls.map(([, { body }]) => String(body)).join();
  expect(reports).toContain('It fell over');
  expect(reports).toContain('Nobody caught it');
  // Browsers give the bodies of all `keepalive` requests one small common limit, and a report must
  // not use it up.
  expect(sent.mock.calls.filter(([, { keepalive }]) => keepalive)).toEqual([]);
});
