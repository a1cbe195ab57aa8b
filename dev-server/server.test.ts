/*
 * Starts the server as a child process on a free port and talks to it over HTTP, which also covers
 * printed output, broken connections, streams and the address it listens on. beforeAll sets server
 * and origin, which the helpers and tests rely on. One server with its state serves the whole run,
 * so a change outlasts its test unless it is reset or limited.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { SEEDED_PASSWORD, seededLogins } from './data/accounts.ts';
import { freePort } from './http/freePort.ts';
import { readToken } from './viewer.ts';

let server: ChildProcess;
let origin: string;

beforeAll(async () => {
  const port = await freePort();
  origin = `http://localhost:${port}`;
  const command = ['--require', 'tsx/cjs', `${__dirname}/server.ts`, '--built'];
  // The output is piped because the tests read from it when the server is ready and what it sends
  // to viewers; errors go straight to the output of the test run.
  server = spawn(process.execPath, command, {
    env: { ...process.env, PORT: String(port) },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  // The server counts as ready once it prints its address. An exit before that fails the setup at
  // once instead of at the timeout; a later exit changes nothing here, as the promise is already
  // settled.
  await new Promise<void>((ready, fail) => {
    server.stdout?.on('data', (text) => String(text).includes(origin) && ready());
    server.once('exit', () => fail(new Error('The server ended before it was ready')));
  });
}, 30_000);

afterAll(async () => {
  // This only sends the signal, so the exit is awaited before the run goes on.
  server.kill();
  await once(server, 'exit');
});

const post = (path: string, body: object, headers = {}) =>
  fetch(origin + path, {
    method: 'POST',
    headers: { 'content-type': 'application/json', ...headers },
    body: JSON.stringify(body),
  });

async function identify(operation: string, body: object) {
  const path = `/identitytoolkit.googleapis.com/v1/accounts:${operation}?key=any`;
  const answer = await post(path, { returnSecureToken: true, ...body });
  return (await answer.json()) as { idToken: string; error?: { message: string } };
}

const signIn = (email: string, password = SEEDED_PASSWORD) =>
  identify('signInWithPassword', { email, password });

it.each([
  ['a wrong password', seededLogins.solo.email, 'guessed', 'INVALID_PASSWORD'],
  ['an unknown address', 'nobody@example.com', SEEDED_PASSWORD, 'EMAIL_NOT_FOUND'],
  ['a disabled account', seededLogins.disabled.email, SEEDED_PASSWORD, 'USER_DISABLED'],
])('refuses %s as the real identity service does', async (_, email, password, message) => {
  expect((await signIn(email, password)).error).toMatchObject({ message });
});

it('signs phones in, which ask in their own way, and prints what is sent to their viewers', async () => {
  const ask = (call: string, body: object) =>
    post(`/www.googleapis.com/identitytoolkit/v3/relyingparty/${call}?key=any`, body);
  const { email } = seededLogins.solo;
  const answer = await ask('verifyPassword', { email, password: SEEDED_PASSWORD, returnSecureToken: true });
  expect(await answer.json()).toMatchObject({ email, idToken: expect.any(String) });

  let printed = '';
  // Listens before anything is asked for, so that no output is missed.
  server.stdout?.on('data', (text) => {
    printed += text;
  });
  await ask('getOobConfirmationCode', { requestType: 'PASSWORD_RESET', email });
  await ask('sendVerificationCode', { phoneNumber: '+15550100' });
  // Output comes in chunks, so it is gathered until the text message shows up. The mail was asked
  // for first and its answer awaited, so it is expected to be there by then.
  while (!printed.includes('Text message to +15550100')) await once(server.stdout!, 'data');
  expect(printed).toContain(`Mail to ${email}`);
});

it('carries a registration in every later token, until a reset', async () => {
  const { email } = seededLogins.newcomer;
  const isVerified = ({ idToken }: { idToken: string }) => readToken(`Bearer ${idToken}`)?.userVerified;
  const first = await signIn(email);
  expect(isVerified(first)).toBeUndefined();

  const answer = await post('/api/users/register', {}, { authorization: `Bearer ${first.idToken}` });
  // The registration answers with a custom token as plain text, which has to be exchanged for an
  // ID token before its claims can be read.
  expect(isVerified(await identify('signInWithCustomToken', { token: await answer.text() }))).toBe(true);
  expect(isVerified(await signIn(email))).toBe(true);

  await post('/dev/reset', {});
  expect(isVerified(await signIn(email))).toBeUndefined();
});

it('tells pages and phones to ask the address that the viewer came by', async () => {
  // The same machine under another host, so settings that always named localhost would fail here.
  const here = origin.replace('localhost', '127.0.0.1');
  const read = async (name: string) => (await fetch(`${here}/${name}`)).text();
  expect(await read('settings.js')).toContain(`"API_BASE_URL":"${here}/api"`);
  expect(await read('settings.env')).toMatch(`\nAPP_STATIC_URL=${here}/static\n`);
});

it('breaks the connection when no answer is to come', async () => {
  // With times at 1 the first request uses the failure up, and the second gets its 200. The call
  // is named without the /api that the requests carry.
  await post('/dev/failures', { call: 'GET /settings', noAnswer: true, times: 1 });
  await expect(fetch(`${origin}/api/settings`)).rejects.toThrow('fetch failed');
  expect((await fetch(`${origin}/api/settings`)).status).toBe(200);
});

it('sends push messages to the page that listens for them', async () => {
  const page = await fetch(`${origin}/dev/push?token=page-1`);
  const reader = page.body!.pipeThrough(new TextDecoderStream()).getReader();
  const send = async (token: string) =>
    (await post('/dev/push', { token, data: { title: 'Hello', post_id: 7 } })).json();
  expect(await send('page-2')).toEqual({ received: 0 });
  expect(await send('page-1')).toEqual({ received: 1 });
  let text = '';
  // One read need not bring the whole message, so the chunks are joined until the data begins.
  while (!text.includes('data:')) text += (await reader.read()).value;
  // The 7 was sent as a number and arrives as a text, as the data of a push message holds only
  // texts.
  expect(JSON.parse(text.split('data:')[1]!)).toMatchObject({ data: { title: 'Hello', post_id: '7' } });
  await reader.cancel();
});

it('answers this machine only', async () => {
  // Another address of the same machine, where it would be found if it listened everywhere.
  const elsewhere = origin.replace('localhost', '127.0.0.2');
  // A refused connection and two seconds of silence both reject, so either counts as out of reach.
  await expect(fetch(elsewhere, { signal: AbortSignal.timeout(2000) })).rejects.toThrow();
});
