/*
 * Runs the user service against a fake backend and a fake identity provider. Both are reset before
 * each test and a family viewer is signed in; a test then makes the backend or the provider answer
 * badly and checks the result, the session or the request that was sent.
 */
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { connectBackend } from '../../../dev-server/testAdapter';
import { getUserData, updateProfile } from './service';

const backend = connectBackend();

beforeEach(() => {
  backend.reset();
  fakeCrashReports.reset();
  fakeIdentity.reset();
  fakeIdentity.signIn({ uid: 'viewer-family' });
});

test('the user record comes with the country of the request', async () => {
  const { data, country } = await getUserData();
  expect(data).toMatchObject({ uid: 'viewer-family', email: 'family@example.com' });
  expect(country).toBe('GB');
});

// The object as email and the bare text as quality are dropped, '5' is read as 5, and the null
// becomes false. `toEqual` ignores fields that are undefined.
test('of an odd user record counts what can be read, and a null forbids casting', async () => {
  const plan = { uuid: 'plan', quality: '1080', profileLimit: '5', casting: null };
  backend.fail('GET /user/current', { status: 200, body: { uid: 'viewer-family', email: {}, plan } });
  const { data } = await getUserData();
  expect(data).toEqual({ uid: 'viewer-family', plan: { uuid: 'plan', profileLimit: 5, casting: false } });
});

// `answer` is what the backend replies, `code` an error of the identity provider, and `login`
// replaces the family viewer. Only a final refusal of a member may end the session; passing
// troubles must not.
test.each([
  { name: 'a refused account', answer: { status: 403 }, staysIn: false },
  { name: 'a refused region', answer: { status: 451 }, staysIn: false },
  {
    name: 'nobody, after a sign-out',
    login: { provider: 'anonymous' },
    answer: { status: 403 },
    staysIn: true,
  },
  { name: 'too many requests', answer: { status: 429 }, staysIn: true },
  { name: 'a failing server', answer: { status: 500 }, staysIn: true },
  { name: 'a lost connection', answer: { noAnswer: true }, staysIn: true },
  {
    name: "a public network's page",
    answer: { status: 200, body: '<p>Accept the terms</p>' },
    staysIn: true,
  },
  { name: 'a disabled account', code: 'auth/user-disabled', staysIn: false },
  { name: 'an unreachable identity provider', code: 'auth/network-request-failed', staysIn: true },
])('$name: still signed in: $staysIn', async ({ login, answer, code, staysIn }) => {
  if (login) fakeIdentity.signIn(login);
  if (answer) backend.fail('GET /user/current', answer);
  if (code) fakeIdentity.fail(code);
  await expect(getUserData()).rejects.toBeDefined();
  // The call rejects in every row, so the session alone tells the cases apart. `getUserData`
  // starts the sign-out without waiting for it.
  expect(identity.currentUser() !== null).toBe(staysIn);
});

test('an id can’t lead to another address', async () => {
  await expect(updateProfile({ uuid: '../provider?x=1', name: 'Eve' })).rejects.toBeDefined();
  // Slash, question mark and equals sign arrive escaped, so the id stays one path segment and adds
  // no query.
  expect(backend.received.requests.at(-1)?.path).toBe('/users/profile/..%2Fprovider%3Fx%3D1');
});
