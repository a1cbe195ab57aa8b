/*
 * Tests the request for a reset mail from the typed address to the page that follows. The rule
 * behind it is that only a lost connection is told to the viewer; other failures look like a sent
 * mail and differ at most in the crash reports.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { pass } from '@/app/renderApp';
import { navigate } from '@/core/navigation/navigationRef';
import { fetchAppSettings } from '@/core/settings/actions';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeLinks } from '@/platform/links/fake';
import { app, startAuth } from '../renderAuth';

async function send(email: string) {
  fireEvent.changeText(screen.getByTestId('AuthForgotPassword__EmailInput'), email);
  fireEvent.press(screen.getByTestId('AuthForgotPassword__SendEmailButton'));
  await pass();
}

beforeEach(async () => {
  jest.useFakeTimers();
  await startAuth();
  act(() => navigate('AUTH', { screen: 'FORGOT_PASSWORD' }));
  await pass();
});
afterEach(() => jest.useRealTimers());

// Only the number of reports may differ between the cases. An unknown address counts 0, though the
// form hands that failure to captureError as well.
test.each([
  { name: 'sent', code: '', reports: 0 },
  { name: 'to an address without an account', code: 'auth/user-not-found', reports: 0 },
  { name: 'refused by the service', code: 'auth/internal-error', reports: 1 },
])('a mail $name reads the same', async ({ code, reports }) => {
  // Without a support address the confirmation has no contact link to press.
  app.store.dispatch(fetchAppSettings.success({ contactEmails: { support: 'help@example.com' } }));
  fakeIdentity.fail(code);
  await send('anna@example.com');
  // The full stop belongs to the same text element as the address, so the match includes it.
  expect(screen.getByText('anna@example.com.')).toBeTruthy();
  expect(fakeCrashReports.reports).toHaveLength(reports);
  fireEvent.press(screen.getByText('contact us'));
  expect(fakeLinks.opened.at(-1)).toBe('mailto:help@example.com');
});

test('without a connection the form stays and says so', async () => {
  // Fails one request only. The second send gets through, which is why resetMails holds one
  // address after two presses.
  fakeIdentity.fail('auth/network-request-failed');
  await send('anna@example.com');
  expect(screen.getByText(/^Network error/)).toBeTruthy();
  await send('anna@example.com');
  expect(fakeIdentity.resetMails).toEqual(['anna@example.com']);
  expect(screen.getByText('Check your email')).toBeTruthy();
});

// The second address ends in a space. This form passes the text on as typed, so the space makes it
// invalid.
test.each([
  ['', 'This field is required'],
  ['anna@example.com ', "Value that you've passed is not an email"],
])('"%s" isn’t sent', async (text, error) => {
  await send(text);
  expect(screen.getByText(error)).toBeTruthy();
  expect(fakeIdentity.resetMails).toEqual([]);
});
