/*
 * Checks the HTTP client by what reaches the backend and what its caller gets back. Failures are
 * announced with `backend.fail` before the request, and the outcome shows how the client sorts
 * them: refusals keep their response, while lost, broken or overdue answers have none. Other tests
 * cover cancelling at different moments and the shared renewal after a 401. One test puts its own
 * transport in place of the backend.
 */
import { connectBackend } from '../../../dev-server/testAdapter';
import { HttpClient, setTransport } from './http';

const backend = connectBackend();
const client = new HttpClient({ baseUrl: 'http://localhost:8080/api' });
const lastRequest = () => backend.received.requests.at(-1);

beforeEach(() => backend.reset());

test('a request carries its parameters and its body, a removal too', async () => {
  backend.fail('DELETE /page', { status: 200, body: { removed: 1 } });
  // The value holds signs that would split a query if they weren't encoded. Zero is a value and is
  // sent as "0"; only undefined and null are left out.
  const params = { id: 'a&b=ż, 1', skip: 0, none: undefined };
  const { data } = await client.delete('/page', { params, data: { assetUuid: 'tidewrack' } });
  expect(data).toEqual({ removed: 1 });
  expect(lastRequest()).toMatchObject({
    query: { id: 'a&b=ż, 1', skip: '0' },
    body: { assetUuid: 'tidewrack' },
  });
  expect(lastRequest()?.query).not.toHaveProperty('none');
});

test.each([
  [
    'a refusal',
    { status: 503, body: { code: 'busy' } },
    'Request failed with status code 503',
    { code: 'busy' },
  ],
  [
    "a proxy's page",
    { status: 502, body: '<h1>No</h1>' },
    'Request failed with status code 502',
    '<h1>No</h1>',
  ],
  ['a lost connection', { noAnswer: true }, 'Network Error', undefined],
  ['an answer that broke off', { status: 200, body: '{"rows": [1, 2' }, 'Network Error', undefined],
])('%s', async (_, failure, message, data) => {
  const onFailure = jest.fn();
  backend.fail('GET /page', failure);
  const asking = Object.assign(new HttpClient(), { onFailure });
  const error = await asking.get('/page').catch((reason) => reason);
  expect(error).toMatchObject({ name: 'HttpError', message });
  expect(error.response?.data).toEqual(data);
  // Called once, and with the very error that the caller gets.
  expect(onFailure.mock.calls).toEqual([[error]]);
});

test('who no longer waits is told at once, and what still waits for its headers is never sent', async () => {
  const cancelled = { name: 'CancelledError' };
  backend.fail('GET /page', { delay: 300 });
  const sent = new AbortController();
  const answer = client.get('/page', { signal: sent.signal });
  // Lets the request get past the wait for its headers and reach the backend, so that the abort
  // meets it while the answer is pending.
  await new Promise(process.nextTick);
  sent.abort();
  await expect(answer).rejects.toMatchObject(cancelled);
  expect(backend.received.requests).toHaveLength(1);

  const waiting = new AbortController();
  const getHeaders = async () => {
    // Aborted while the headers are being gathered: the client looks at the signal after that
    // wait, so the count of received requests stays at 1.
    waiting.abort();
    return {};
  };
  const request = new HttpClient({ getHeaders }).get('/page', { signal: waiting.signal });
  await expect(request).rejects.toMatchObject(cancelled);
  expect(backend.received.requests).toHaveLength(1);
});

test('a form is sent as one', async () => {
  // Only what was sent matters here, not how it was answered.
  await client.post('/page', new URLSearchParams({ activity_id: 'a b' })).catch(() => {});
  expect(lastRequest()).toMatchObject({
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    body: 'activity_id=a+b',
  });
});

test('a read without an answer ends, and a page in place of an answer is a failure', async () => {
  jest.useFakeTimers();
  backend.fail('GET /page', { delay: 60_000 });
  // The expectation is attached before the time moves, so the rejection finds someone waiting for
  // it. Reads give up after 30 seconds, half of this delay.
  const hung = expect(client.get('/page')).rejects.toMatchObject({ message: 'Network Error' });
  await jest.advanceTimersByTimeAsync(30_000);
  await hung;
  jest.useRealTimers();
  backend.reset();

  // The status is 200 and blanks precede the page, yet its beginning gives it away. A write must
  // not pass for done when a page answered in place of the backend.
  backend.fail('PUT /page', { status: 200, body: '\n<!DOCTYPE html><title>Welcome to our hotel</title>' });
  await expect(client.put('/page', {})).rejects.toMatchObject({ message: 'Unexpected answer' });
});

test('requests that are refused together share one renewal, and are repeated once', async () => {
  let token = 'old';
  const renewAccess = jest.fn(async () => {
    // Keeps the renewal open for a moment, so that the second refused request can join it.
    await new Promise(process.nextTick);
    token = 'new';
    return true;
  });
  const renewing = new HttpClient({
    baseUrl: 'http://localhost:8080/api',
    // Read anew for each sending, so the repeated request carries the new token.
    getHeaders: () => ({ 'x-token': token }),
    renewAccess,
  });
  const refuse = (times: number) => backend.fail('GET /page', { status: 401, times });

  // Both requests start with no renewal counted and both get a 401. The first starts the renewal,
  // the other shares it, and the two repeats get the 200 below.
  refuse(2);
  backend.fail('GET /page', { status: 200, body: { rows: 1 } });
  const answers = await Promise.all([renewing.get('/page'), renewing.get('/page')]);
  expect(answers.map(({ data }) => data)).toEqual([{ rows: 1 }, { rows: 1 }]);
  expect(renewAccess).toHaveBeenCalledTimes(1);
  expect(lastRequest()?.headers['x-token']).toBe('new');

  backend.reset();
  // One 401 for the first sending and one for its repeat: the second goes to the caller, though
  // the renewal succeeded again. Without that limit a token that is refused for good would be
  // renewed endlessly.
  refuse(2);
  await expect(renewing.get('/page')).rejects.toMatchObject({ response: { status: 401 } });
  expect(backend.received.requests).toHaveLength(2);
});

test('an answer that Android takes for whole when it is stopped is none', async () => {
  const leaving = new AbortController();
  setTransport(async () => {
    leaving.abort();
    // An empty answer with status 200 would count as a success. The client looks at the signal
    // once the text is read, and so reports the cancelling instead.
    return new Response('');
  });
  const answer = client.get('/page', { signal: leaving.signal });
  await expect(answer).rejects.toMatchObject({ name: 'CancelledError' });
});
