/*
 * Tests a partner's sign-in through the rendered app: the button, the partner's pages in a fake
 * web view, the return with a ticket, and the page that waits for the account. The tests play the
 * partner by moving fakeWebView to an address, and the backend's failures with backend.fail. On
 * the one path, GET asks for the partner's page and POST exchanges the ticket, so the method
 * decides which step goes wrong.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, pass } from '@/app/renderApp';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { fetchAppSettings } from '@/core/settings/actions';
import { fakeDialog } from '@/platform/dialog/fake';
import { identity } from '@/platform/identity';
import { fakeProductEvents } from '@/platform/productEvents/fake';
import { fakeWebView } from '@/platform/webView/fake';
import { app, startAuth } from '../renderAuth';

const PATH = '/provider/sso/auth';
const home = { screen: 'HOME_TAB' };
const interests = { ...home, params: { screen: 'INTERESTS_SELECTOR' } };

const place = () => navigationRef.getRootState()?.routes.at(-1);
/**
 * The innermost page in focus, such as LOGIN, where place gives the top route of the root
 * navigator.
 */
const page = () => navigationRef.getCurrentRoute()?.name;
const exchanges = () =>
  backend.received.requests.filter(({ method, path }) => method === 'POST' && path === PATH);

async function press() {
  fireEvent.press(screen.getByTestId('SSO_PROVIDER'));
  await pass(1);
}

/** The partner sends the viewer back; a web view tells an address more than once, and whether it has a page. */
async function comeBack(ticketId: string) {
  // The ticketId comes twice and a fragment follows, so the exchange shows that the first value is
  // taken and that nothing of the rest sticks to it.
  const address = `https://example.com/back?ticketId=${ticketId}&channel=kelvora&ticketId=other#top`;
  // All three calls come in one act, with no chance to render in between. The web view page must
  // therefore remember at once that it is done, which it does in a ref, and ignore both the
  // repeated address and the failure.
  act(() => {
    fakeWebView.goTo(address);
    fakeWebView.goTo(address);
    fakeWebView.fail(new Error('No such page'));
  });
  await pass(1);
}

async function openPage(name: 'LOGIN' | 'REGISTER') {
  act(() => navigate('AUTH', { screen: name }));
  await pass();
}

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  fakeProductEvents.length = 0;
  await startAuth();
  act(() => void app.store.dispatch(fetchAppSettings.request()));
  await pass();
});
afterEach(() => jest.useRealTimers());

test.each([
  { from: 'LOGIN', ticketId: 'viewer-partner.1', params: home, method: 'sso', signUps: 0 },
  { from: 'REGISTER', ticketId: 'fresh.1', params: interests, method: undefined, signUps: 1 },
] as const)(
  'a partner’s customer signs in from $from, with one exchange',
  async ({ from, ticketId, params, method, signUps }) => {
    await openPage(from);
    await press();
    expect(fakeWebView.current()?.url).toMatch(/partner-login$/);
    // A ticket without a channel isn't the return yet, so the web view has to stay open.
    act(() => fakeWebView.goTo('https://example.com/back?ticketId=half'));
    expect(page()).toBe('SSO_WEBVIEW');

    await comeBack(ticketId);
    expect(place()).toMatchObject({ name: 'MAIN', params });
    // comeBack tells the address twice, so a single request shows that the second was ignored. A
    // ticket is good for one sign-in, and another exchange would spend it again.
    expect(exchanges()).toHaveLength(1);
    expect(exchanges()[0]?.query).toEqual({ provider: 'kelvora', ticketId });
    // Someone new gets no loginMethod but one sign-up event; for an existing account it is the
    // other way round.
    expect(app.store.getState().user.loginMethod).toBe(method);
    expect(fakeProductEvents).toHaveLength(signUps);
  },
);

// The two rows take the two ways out of the request for the page: an answer without a link, and an
// error. The first has no message from the backend, so the text is built from the provider's own
// key.
test.each([
  { name: 'no page', call: `GET ${PATH}`, body: {}, message: 'Failed to authenticate with ORVANE_SSO' },
  {
    name: 'a refusal',
    call: `GET ${PATH}`,
    status: 403,
    body: { message: 'Not here.' },
    message: 'Not here.',
  },
])('$name is told on the page where the viewer is', async ({ call, status = 200, body, message }) => {
  await openPage('LOGIN');
  backend.fail(call, { status, body, times: 1 });
  await press();
  expect(fakeDialog.current()).toMatchObject({ title: 'Authorization failed', message });
  act(() => fakeDialog.press('OK'));
  expect(page()).toBe('LOGIN');
  // The failure was set for one request, so this press shows that the button works again and that
  // no wait was left behind.
  await press();
  expect(page()).toBe('SSO_WEBVIEW');
});

test.each([
  {
    name: 'a refused ticket',
    answer: { status: 403, body: { message: 'Used already.' } },
    message: 'Used already.',
  },
  { name: 'a ticket without a token', answer: { status: 200, body: {} }, message: /with kelvora$/ },
])('$name ends the waiting on a fresh page', async ({ answer, message }) => {
  await openPage('REGISTER');
  await press();
  // The delay keeps the exchange open long enough to see the waiting text. comeBack lets one
  // second of the two pass, and the pass(2) below goes beyond the answer.
  backend.fail(`POST ${PATH}`, { ...answer, delay: 2000, times: 1 });
  await comeBack('viewer-partner.1');
  expect(screen.getByText('Signing up...')).toBeTruthy();
  await pass(2);
  expect(screen.queryByText('Signing up...')).toBeNull();
  expect(fakeDialog.current()?.message).toMatch(message);
  act(() => fakeDialog.press('OK'));
  // The page that SocialLogin names for the return when registering, so the viewer doesn't end on
  // the web view or on the page where they began.
  expect(page()).toBe('LOGIN_FORM');
});

test('an account that the backend turns away ends the waiting too', async () => {
  await openPage('LOGIN');
  await press();
  backend.fail('POST /users/register', { status: 503, times: 4 });
  await comeBack('fresh.1');
  expect(screen.getByText('Signing in...')).toBeTruthy();
  await pass(10);
  expect(screen.queryByText('Signing in...')).toBeNull();
  expect(screen.getByText(/^An error occurred while processing the operation/)).toBeTruthy();
  expect(identity.currentUser()?.isAnonymous).toBe(true);
  // The failed newcomer must leave no destination behind, or the next sign-in would be led there.
  expect(app.redirect.redirectState.type).toBeNull();
});

test('who leaves the page that waits isn’t signed in later', async () => {
  await openPage('LOGIN');
  await press();
  backend.fail(`POST ${PATH}`, { delay: 2000, times: 1 });
  await comeBack('viewer-partner.1');
  // Leaving takes the focus from the waiting page, whose cleanup ends the wait. About a second of
  // the delay is left, so the answer arrives with nobody waiting and must neither sign in nor
  // raise a dialog.
  act(() => navigationRef.goBack());
  await pass(3);
  expect(identity.currentUser()?.isAnonymous).toBe(true);
  expect(fakeDialog.current()).toBeUndefined();
});

test('a partner’s page that can’t be loaded, or isn’t wanted, leads back', async () => {
  await openPage('LOGIN');
  await press();
  // No return address has been seen yet, so this failure counts, unlike the one in comeBack: the
  // viewer is led back and told.
  act(() => fakeWebView.fail(new Error('No connection')));
  await pass(1);
  expect(page()).toBe('LOGIN');
  expect(fakeDialog.current()?.message).toBe('Failed to authenticate with ORVANE_SSO');
  act(() => fakeDialog.press('OK'));

  await press();
  // The arrow lies over the partner's page and puts the login page in its place, with no failure
  // involved.
  fireEvent.press(screen.getByRole('button', { name: 'Go back' }));
  await pass(1);
  expect(page()).toBe('LOGIN');
});
