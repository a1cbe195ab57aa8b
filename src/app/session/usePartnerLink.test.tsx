import { act } from '@testing-library/react-native';
import { selectFirebaseUserId, selectLoginMethod } from '@/core/user/selectors';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeLinks } from '@/platform/links/fake';
import { seededLogins } from '../../../dev-server/data/accounts';
import { openApp, pass } from '../renderApp';

const { uid } = seededLogins.partner;

function linkFor(customer: string) {
  const payload = Buffer.from(JSON.stringify({ uid: customer, claims: { userVerified: true } }));
  return `http://localhost:8080/?partnerAuthToken=x.${payload.toString('base64url')}.`;
}
const wrap = (link: string) => `http://localhost:8080/?link=${encodeURIComponent(link)}`;

async function open(login?: 'solo') {
  const store = await openApp(login);
  return {
    async receive(url: string) {
      act(() => fakeLinks.receive(url));
      await pass(1);
    },
    who: () => [selectFirebaseUserId(store.getState()), selectLoginMethod(store.getState())],
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  fakeLinks.launchUrl = null;
});

test.each([
  ['short', linkFor(uid)],
  ['long', wrap(linkFor(uid))],
])('a partner’s %s link signs its customer in when it starts the app', async (_, link) => {
  fakeLinks.launchUrl = link;
  const { who } = await open();
  expect(who()).toEqual([uid, 'partner']);
});

test.each([
  'https://localhost:8080/?',
  'http://localhost:8080.pages.example/?',
  'http://localhost:8080@pages.example/?',
  'com.partner.app://localhost:8080/?',
  'http://localhost:8080/#',
  'http://localhost:8080/#?',
])('a link to %s signs nobody in', async (address) => {
  const { receive, who } = await open();
  const before = who();
  const link = linkFor(uid).replace('http://localhost:8080/?', address);
  await receive(link);
  await receive(wrap(link));
  expect(who()).toEqual(before);
});

test('who is signed in is asked before a link changes the account', async () => {
  const { receive, who } = await open('solo');
  const before = who();
  await receive(linkFor(uid));
  act(() => fakeDialog.press('Cancel'));
  await pass(1);
  expect(who()).toEqual(before);

  await receive(linkFor(uid));
  act(() => fakeDialog.press('Sign in'));
  await pass(1);
  expect(who()).toEqual([uid, 'partner']);

  await receive(linkFor(uid));
  expect(fakeDialog.current()).toBeUndefined();
});

test('a refused token changes nothing, and its report tells nothing of it', async () => {
  const { receive, who } = await open();
  const before = who();
  fakeIdentity.fail('auth/invalid-custom-token');
  await receive(linkFor(uid));
  expect(who()).toEqual(before);
  expect(fakeCrashReports.reports.at(-1)).toMatchObject({
    tags: { code: 'L_CUSTOM_TOKEN_SIGN_IN_ERROR', url: 'http://localhost:8080/' },
  });
  expect(JSON.stringify(fakeCrashReports.reports)).not.toContain(linkFor(uid).slice(-40));
});
