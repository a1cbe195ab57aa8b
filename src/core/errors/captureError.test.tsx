/*
 * Checks what reaches the crash reports: which errors are dropped, how the others are named, and
 * that personal data is gone from them. Errors go in through captureError, the global hook or the
 * library's own callbacks, and the fake service is read afterwards. That service and the fake
 * identity are reset before each test, but the hook's note of being installed is not.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, renderHook } from '@testing-library/react-native';
import { api } from '@/core/api/api';
import { CancelledError, HttpError, setTransport } from '@/core/api/http';
import { navigationRef } from '@/core/navigation/navigationRef';
import { fakeBuildSettings } from '@/platform/buildSettings/fake';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { libraryOptions } from '@/platform/crashReports/libraryOptions';
import { fakeIdentity } from '@/platform/identity/fake';
import { captureError, Severity } from './captureError';
import { cleanPersonalData } from './cleanPersonalData';
import { initMetrics } from './initMetrics';
import { useGlobalErrorHandler } from './useGlobalErrorHandler';

const names = () => fakeCrashReports.reports.map(({ name }) => name);

function refusal(status: number, data?: object) {
  const request = { method: 'GET', url: '/page' };
  const response = { status, statusText: '', data, headers: {}, request };
  return new HttpError(`Request failed with status code ${status}`, request, response);
}

beforeEach(() => {
  fakeCrashReports.reset();
  fakeIdentity.reset();
});

// A name is joined from the source, the severity, the code in the answer and the error's own name,
// leaving out what is empty: 503 with 'busy' gives page/error/busy/HttpError. A plain record's
// name isn't used, since only Error instances and texts supply one. The frozen error can't be
// renamed, yet the copy that is sent can.
test.each([
  ['nothing', undefined, []],
  ['a cancelled request', new CancelledError(), []],
  ['an answer 404', refusal(404), []],
  ['an answer 403', refusal(403), []],
  ['an answer 429', refusal(429), ['page/error/HttpError']],
  ['an answer 503 with a code', refusal(503, { code: 'busy' }), ['page/error/busy/HttpError']],
  ['a wrong password', { code: 'auth/wrong-password' }, []],
  ['an unlisted identity error', { code: 'auth/openssl-1' }, ['page/error']],
  ['a text', 'lost', ['page/error/lost']],
  ['a record with a name', { name: 'Own', message: 'no' }, ['page/error']],
  ['a frozen error', Object.freeze(new TypeError('no')), ['page/error/TypeError']],
  ["a browser's own error", new DOMException('no', 'AbortError'), ['page/error/AbortError']],
])('%s', (_, error, reported) => {
  captureError(error, 'page', Severity.Error);
  expect(names()).toEqual(reported);
});

test('a failed request is reported as such, then by its caller under a name that ends with the first', async () => {
  renderHook(useGlobalErrorHandler);
  // The second mount finds the hook installed and returns early.
  renderHook(useGlobalErrorHandler);
  fakeIdentity.signIn({});
  let answer = new Response(null, { status: 500 });
  setTransport(async () => answer);
  const load = () =>
    api()
      .get('/page')
      .catch((error) => captureError(error, 'saga/fetchPageSaga', Severity.Error));

  await load();
  const [first = '', second] = names();
  expect(names()).toHaveLength(2);
  // The first report renamed the error to api/response/fatal/HttpError, and the second takes that
  // as the error's own name: saga/fetchPageSaga/error/api/response/fatal/HttpError.
  expect(second).toBe(`saga/fetchPageSaga/error/${first}`);
  expect(fakeCrashReports.reports[0]?.level).toBe('fatal');

  fakeCrashReports.reset();
  // The status text keeps the hook from reporting. captureError doesn't look at that text, so for
  // the caller's report the status itself has to be excluded.
  answer = new Response(null, { status: 451, statusText: 'Asset is not available in users region' });
  await load();
  expect(names()).toEqual([]);
});

test('an error that nobody caught is reported', () => {
  // Module state outlives a test: after the one above this mount installs nothing, while in a run
  // of its own it installs the handler.
  renderHook(useGlobalErrorHandler);
  fakeCrashReports.throwUncaught(new RangeError('no'));
  expect(names()).toEqual(['hooks/useGlobalErrorHandler/error/RangeError']);
});

test('reports carry who is signed in when they leave; a development build sends none', () => {
  fakeBuildSettings.set({ NODE_ENV: 'development' });
  const log = jest.spyOn(console, 'log').mockImplementation();
  initMetrics();
  expect(log).toHaveBeenCalled();
  log.mockRestore();
  expect(fakeCrashReports.options).toBeUndefined();

  fakeBuildSettings.set({ ENVIRONMENT: '' });
  initMetrics();
  // Signing in after the start shows that tags() asks for the user when it is called, not when
  // reporting began.
  fakeIdentity.signIn({ uid: 'anna' });
  expect(fakeCrashReports.options?.environment).toBe('development');
  expect(fakeCrashReports.options?.tags()).toEqual({
    'firebase.isAnonymous': false,
    'firebase.userUuid': 'anna',
  });
  fakeBuildSettings.set();
});

describe('no report tells who the viewer is', () => {
  // Long enough to pass the 64 characters from which cleanPersonalData takes a run for a token.
  const token = `eyJhbGciOiJub25lIn0.${'x'.repeat(80)}.`;
  // Covers the ways of cleaning: keys that are dropped, a record under such a key that stays
  // without its inner phone, an address that loses its query, a token within a path, and contact
  // data within a sentence.
  const personal = {
    email: 'anna@example.com',
    phone: { phone: '+48600700800', country: 'PL' },
    pin: '2580',
    path: '/auth/login?phoneNumber=%2B48600700800&partnerAuthToken=abc',
    url: `https://example.com/users/device/${token}`,
    note: 'anna@example.com called from +48600700800',
  };
  const secrets = /anna|600700800|2580|abc|eyJ|xxx|secret/;
  const Stack = createNativeStackNavigator();

  test('from the place in the app, the extras, the message', () => {
    render(
      <NavigationContainer
        ref={navigationRef}
        initialState={{ routes: [{ name: 'LOGIN', params: personal }] }}
      >
        <Stack.Navigator>
          <Stack.Screen name="LOGIN">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>,
    );
    const error = new Error(`Refused ${personal.path}`);
    captureError(error, 'login', Severity.Critical, { tags: { code: 'L_1' }, extra: { payload: personal } });

    const [report] = fakeCrashReports.reports;
    expect(report).toMatchObject({ level: 'fatal', tags: { code: 'L_1', 'navigation.screen': 'LOGIN' } });
    expect(report?.extras?.navigationRootState).toContain('"phone":{"country":"PL"}');
    expect(report?.extras?.navigationRootState).toContain('"path":"/auth/login"');
    expect(JSON.stringify(report)).not.toMatch(secrets);
    // Cleaning has to work on a copy, since these are the params that the screen itself was given.
    expect(personal.email).toBe('anna@example.com');
  });

  test('from what the library collects by itself', () => {
    const { beforeBreadcrumb, beforeSend } = libraryOptions({
      dsn: 'https://key@example.com/1',
      environment: 'test',
      sampleRate: 1,
      tracesSampleRate: 0,
      ignoreErrors: [],
      clean: cleanPersonalData,
      tags: () => ({ user: 'u1' }),
    });
    const breadcrumb = beforeBreadcrumb({ category: 'fetch', data: personal });
    const event = beforeSend({
      type: undefined,
      tags: { code: 'L_1' },
      request: { url: personal.path },
      exception: { values: [{ type: 'Error', value: personal.note }] },
    });
    // The tags from the function join those of the event and don't replace them.
    expect(event.tags).toEqual({ code: 'L_1', user: 'u1' });
    expect(JSON.stringify([breadcrumb, event])).not.toMatch(secrets);
  });
});

test('what refers to itself is reported all the same', () => {
  const loop: Record<string, unknown> = { name: 'loop' };
  loop.self = loop;
  // The cleaner notes each copy before filling it, so the loop ends at the copy already made
  // instead of recursing until the stack overflows.
  captureError(new Error('no'), 'page', Severity.Error, { extra: { loop } });
  expect(names()).toEqual(['page/error/Error']);
});
