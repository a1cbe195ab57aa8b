/*
 * Tests the development backend without a network: requests go as plain objects straight to its
 * handle method, and the answers are compared by status and body. Each test builds a backend
 * through setUp and works on the seeded accounts. Within a test the calls share that backend's
 * state, so their order is part of what is tested. Failures, the clock and the identity service
 * are set from outside where a test needs them.
 */
import { createBackend } from './backend.ts';
import { seededLogins } from './data/accounts.ts';
import { pageIds } from './data/pageIds.ts';

const { family, solo, noPlan, newcomer } = seededLogins;
const KIDS = 7;

/**
 * Builds a token of three parts divided by dots, like a JWT, with the claims in the second and
 * nothing in the third. An email left undefined drops out of the JSON.
 */
function bearer(uid: string, provider = 'password', email?: string) {
  const payload = { sub: uid, email, firebase: { sign_in_provider: provider } };
  return `Bearer e30.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.`;
}

/**
 * The type is taken from createBackend, so the options here follow any change there.
 */
function setUp(options?: Parameters<typeof createBackend>[0]) {
  const backend = createBackend(options);
  // Takes a call such as "GET /api/menu" and signs it as the family account unless told otherwise.
  // Apart from uid and body, whatever is passed becomes a header, and it is spread last, so it
  // replaces a default of the same name. Without a body, JSON.stringify gives undefined.
  const ask = async (call: string, { uid = family.uid, body, ...headers }: Record<string, unknown> = {}) => {
    const [method = '', url = ''] = call.split(' ');
    return backend.handle({
      method,
      url,
      headers: { authorization: bearer(String(uid)), 'content-type': 'application/json', ...headers },
      body: JSON.stringify(body),
    });
  };
  return { backend, ask };
}

describe('who asks', () => {
  it('wants a token for all but the public calls', async () => {
    const { ask } = setUp();
    // The key has to be present: an explicit undefined replaces the default token, while an empty
    // object would ask as the family account.
    const nobody = { authorization: undefined };
    expect(await ask('GET /api/users/profile', nobody)).toMatchObject({
      status: 401,
      body: { code: 'unauthorized' },
    });
    expect(await ask('GET /api/users/profile', { authorization: 'Bearer nonsense' })).toMatchObject({
      status: 401,
    });
    expect(await ask('GET /api/settings', nobody)).toMatchObject({ body: { appName: 'Lanterna' } });
  });

  it('keeps what each profile and each anonymous viewer collects apart', async () => {
    const { ask } = setUp();
    const watchlist = async (who: object) => (await ask('GET /api/favorites/watchlist', { ...who }))?.body;
    const anna = { 'x-profile-id': 'profile-anna' };
    await ask('PUT /api/favorites/watchlist', { ...anna, body: { assetUuid: 'tidewrack' } });

    expect(await watchlist(anna)).toEqual({ assetUuids: ['tidewrack'] });
    expect(await watchlist({ 'x-profile-id': 'profile-marek' })).toEqual({ assetUuids: [] });
    // Another account sends Anna's profile id. Lists kept by profile id alone would show her title
    // here.
    expect(await watchlist({ uid: solo.uid, ...anna })).toEqual({ assetUuids: [] });
    expect(await watchlist({ uid: 'somebody-anonymous' })).toEqual({ assetUuids: [] });
  });
});

describe('failures on purpose', () => {
  it('take their turns, then the route answers again', async () => {
    const { backend, ask } = setUp();
    // The two rules queue up in the order they were added: two answers with 500, one silence, then
    // the real route.
    backend.fail('DELETE /users/device/:token', { status: 500, body: { code: 'broken' }, times: 2 });
    backend.fail('DELETE /users/device/:token', { noAnswer: true, times: 1 });
    // The encoded slash keeps the token a single segment of the path.
    const drop = () => ask('DELETE /api/users/device/a%2Fb');

    expect(await drop()).toEqual({ status: 500, body: { code: 'broken' } });
    expect(await drop()).toMatchObject({ status: 500 });
    // No answer at all shows as undefined, which is different from an answer without a body.
    expect(await drop()).toBeUndefined();
    expect(await drop()).toEqual({ status: 204 });
  });

  it('can be asked for over HTTP, and a reset ends them', async () => {
    const { ask } = setUp();
    await ask('POST /dev/failures', { body: { call: 'GET /interests', status: 503 } });
    expect(await ask('GET /api/interests')).toMatchObject({ status: 503 });
    await ask('POST /dev/reset');
    // A plain success carries no status here, so its absence shows that the failure is gone.
    expect(await ask('GET /api/interests')).not.toHaveProperty('status');
  });
});

describe('profiles', () => {
  const lucy = { name: 'Lucy', language: 'en', maturityRating: KIDS };

  it('are created up to the limit of the plan', async () => {
    const { ask } = setUp();
    const create = (uid: string) => ask('POST /api/users/profile', { uid, body: lucy });
    // The solo account has room for one more profile, so the first call succeeds and the same call
    // again goes over the limit.
    expect(await create(solo.uid)).toMatchObject({ status: 201, body: { ...lucy, defaultProfile: false } });
    expect(await create(solo.uid)).toMatchObject({ status: 403 });
    expect(await create(noPlan.uid)).toMatchObject({ status: 403 });
  });

  // Each row breaks one rule, and its first entry serves the test's title. A name made of a single
  // space counts as empty.
  it.each([
    ['a PIN of three digits', { pin: '123' }],
    ['an empty name', { name: ' ' }],
    ['a name of 31 characters', { name: 'x'.repeat(31) }],
  ])('refuse %s', async (_, body) => {
    const { ask } = setUp();
    expect(await ask('PATCH /api/users/profile/profile-anna', { body })).toMatchObject({ status: 400 });
  });

  it('take changes to single fields, and none to which one is the default', async () => {
    const { ask } = setUp();
    // Sends what must not be taken over next to what may be: the id and the default mark stay as
    // they were, and an empty PIN leaves no pin in the answer.
    const body = { uuid: 'stolen', pin: '', defaultProfile: true };
    const answer = await ask('PATCH /api/users/profile/profile-marek', { body });
    expect(answer?.body).toMatchObject({ uuid: 'profile-marek', name: 'Marek', defaultProfile: false });
    expect(answer?.body).not.toHaveProperty('pin');
  });

  it('can be deleted, but for the default one and those of others', async () => {
    const { ask } = setUp();
    expect(await ask('DELETE /api/users/profile/profile-lucy')).toMatchObject({ status: 204 });
    expect(await ask('DELETE /api/users/profile/profile-anna')).toMatchObject({ status: 409 });
    // A profile of another account is answered as if it did not exist.
    expect(await ask('DELETE /api/users/profile/profile-tessa')).toMatchObject({ status: 404 });
    // Two remain after one deletion, so the refused calls removed nothing.
    expect((await ask('GET /api/users/profile'))?.body).toHaveLength(2);
  });
});

describe('registration', () => {
  it('makes an account with a default profile, once, and marks it as verified', async () => {
    const identity = { storeClaims: jest.fn(), disable() {}, revoke() {}, reset() {} };
    const { ask } = setUp({ identity, now: () => 5_000_000 });
    const authorization = bearer(newcomer.uid, 'password', newcomer.email);
    const claims = { userVerified: true, isPartnerUser: false, authProvider: 'EMAIL_PASSWORD' };
    expect(await ask('GET /api/user/current', { authorization })).toMatchObject({ status: 404 });

    const token = String((await ask('POST /api/users/register', { authorization, lang: 'pl' }))?.body);
    // Registers again without a language. The list below must still hold one profile, in Polish,
    // so the second call neither adds nor changes one.
    await ask('POST /api/users/register', { authorization });

    const [, payload = ''] = token.split('.');
    expect(JSON.parse(Buffer.from(payload, 'base64url').toString())).toMatchObject({
      uid: newcomer.uid,
      iat: 5000,
      claims,
    });
    // Checks that the claims were stored with these values, not how often.
    expect(identity.storeClaims).toHaveBeenCalledWith(newcomer.uid, claims);
    expect((await ask('GET /api/users/profile', { authorization }))?.body).toEqual([
      expect.objectContaining({ name: 'New', language: 'pl', defaultProfile: true }),
    ]);
  });

  it('is refused to anonymous viewers', async () => {
    const { ask } = setUp();
    const authorization = bearer('somebody', 'anonymous');
    expect(await ask('POST /api/users/register', { authorization })).toMatchObject({ status: 403 });
  });
});

// Interests move their pages up behind Home, in the order given: sport brings Live forward, series
// brings Shows. A kids profile gets its own three pages, and sport does not add Live to them.
it.each([
  ['no interests', 'profile-anna', '', ['Home', 'Films', 'Shows', 'Live', 'Kids']],
  ['interests', 'profile-anna', 'sport,series', ['Home', 'Live', 'Shows', 'Films', 'Kids']],
  ['a kids profile', 'profile-lucy', 'sport', ['Kids', 'Shows', 'Films']],
])('the menu follows %s', async (_, profile, interests, titles) => {
  const { ask } = setUp();
  const answer = await ask(`GET /api/menu?interests=${interests}`, { 'x-profile-id': profile });
  // Comparing whole arrays checks the order and the number of entries, while the other fields of
  // an entry are left open.
  expect(answer?.body).toEqual(titles.map((title) => expect.objectContaining({ title })));
});

it('speaks the language of the profile', async () => {
  const { ask } = setUp();
  // The language travels as a header, since ask passes on unknown keys that way.
  const answer = await ask('GET /api/menu', { lang: 'pl' });
  expect(answer?.body).toContainEqual({ title: 'Na żywo', uuid: pageIds.live });
});

it('keeps events and crashes for tests to read', async () => {
  const { backend } = setUp();
  const event = { schema: 'iglu:com.vestrel/application_ready/jsonschema/1-0-0', data: {} };
  const context = { schema: 'iglu:com.vestrel/client_context/jsonschema/1-0-0', data: { client_id: 'dev' } };
  // The event and its contexts are JSON strings inside the JSON body, each wrapped in a data
  // field, so the backend has to parse twice to get them out.
  const data = [{ e: 'ue', ue_pr: JSON.stringify({ data: event }), co: JSON.stringify({ data: [context] }) }];
  // Calls handle directly, because ask would add a token and these reports are sent without one.
  await backend.handle({
    method: 'POST',
    url: '/com.snowplowanalytics.snowplow/tp2',
    headers: { 'content-type': 'application/json; charset=UTF-8' },
    body: JSON.stringify({ data }),
  });
  const crash = { exception: { values: [{ type: 'TypeError' }] } };
  // One JSON value per line: a header for the envelope, then pairs of an item's header and its
  // content. Of the two items, the one of type event is kept as a crash and the client report is
  // passed over.
  const envelope = [
    { event_id: '1' },
    { type: 'event' },
    crash,
    { type: 'client_report' },
    { discarded: [] },
  ];
  await backend.handle({
    method: 'POST',
    url: '/api/1/envelope/?sentry_version=7',
    body: envelope.map((line) => JSON.stringify(line)).join('\n'),
  });
  // Exact comparisons, so a stray extra event or crash would fail the test.
  expect(backend.received.events).toEqual([{ event, contexts: [context] }]);
  expect(backend.received.crashes).toEqual([crash]);
});
