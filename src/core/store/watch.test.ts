/*
 * Runs `watch` in a real store, with the app and user reducers and a backend that the test answers
 * by hand. Requests go in as actions; the tests then compare what the backend was asked, which
 * answers were stored and which status entries remain. Fake timers let them step through waiting
 * times exactly.
 */
import { combineReducers, type UnknownAction } from 'redux';
import { createAction } from '@/core/store/createAction';
import { createSagaStore } from '@/core/store/createSagaStore';
import { setFirebaseUser } from '@/core/user/actions';
import { userReducer } from '@/core/user/reducer';
import { appReducer } from './appReducer';
import { createAsyncAction } from './asyncAction';
import { call, put } from './effects';
import { inOrder, latestPer, leading, newest, watch } from './watch';

const load = createAsyncAction<string, string>('LOAD');
const noted = createAction<string>('NOTED');

type Options = Partial<Parameters<typeof watch<ReturnType<typeof load.request>>>[1]>;

/** A store whose one request asks a backend that answers when the test says so. */
function start(options: Options) {
  const asked: string[] = [];
  // Keyed by the text asked, so asking the same text again replaces the earlier promise's handles.
  const answers = new Map<string, { resolve: (text: string) => void; reject: (error: Error) => void }>();
  const ask = (text: string) =>
    new Promise<string>((resolve, reject) => {
      asked.push(text);
      answers.set(text, { resolve, reject });
    });
  const stored = (state: string[] = [], action: UnknownAction) =>
    load.success.match(action) || noted.match(action) ? [...state, action.payload] : state;
  const store = createSagaStore(combineReducers({ app: appReducer, user: userReducer, stored }), [
    watch(load, {
      take: leading,
      id: (text) => text,
      report: 'test',
      // The answer is stored by the run itself; `watch` only looks after the status entry around
      // it.
      *run(text) {
        yield* put(load.success(yield* call(ask, text)));
      },
      ...options,
    }),
  ]);
  // Advancing by nothing still lets pending promise callbacks run, so the sagas have reacted
  // before a test looks.
  const settle = () => jest.advanceTimersByTimeAsync(0);
  return {
    asked,
    store,
    request: (text: string) => store.dispatch(load.request(text)),
    answer(text: string) {
      // A text that was never asked has no entry here, and answering it does nothing.
      answers.get(text)?.resolve(text);
      return settle();
    },
    fail(text: string) {
      answers.get(text)?.reject(new Error('no'));
      return settle();
    },
    stored: () => store.getState().stored,
    entries: () => store.getState().app.requestActions.map(({ id, status }) => `${id} ${status}`),
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a request is pending, then resolved; one that failed is rejected and can be asked again', async () => {
  const { request, answer, fail, entries, stored } = start({});
  request('a');
  expect(entries()).toEqual(['a pending']);
  await fail('a');
  expect(entries()).toEqual(['a rejected']);
  // The failed run has ended, so `leading` no longer sees a running request and lets this one
  // through.
  request('a');
  await answer('a');
  expect(entries()).toEqual(['a resolved']);
  expect(stored()).toEqual(['a']);
});

// `leading` drops `b` while `a` runs. By first letter, `a2` replaces `a` but leaves `b` alone.
// `newest` drops each repeat, and `b` replaces `a`.
test.each([
  { name: 'leading', take: leading, requests: ['a', 'b'], asked: ['a'], stored: ['a'] },
  {
    name: 'latest per id',
    take: latestPer((text: string) => text[0]),
    requests: ['a', 'a2', 'b'],
    asked: ['a', 'a2', 'b'],
    stored: ['a2', 'b'],
  },
  {
    name: 'newest',
    take: newest((text: string) => text),
    requests: ['a', 'a', 'b', 'b'],
    asked: ['a', 'b'],
    stored: ['b'],
  },
])('$name: which of several requests count', async ({ take, requests, asked, stored }) => {
  const run = start({ take });
  for (const text of requests) run.request(text);
  for (const text of requests) await run.answer(text);
  expect(run.asked).toEqual(asked);
  expect(run.stored()).toEqual(stored);
  // Replaced runs have removed their pending entries, and dropped requests never had one.
  expect(run.entries()).toEqual(stored.map((text) => `${text} resolved`));
});

test('in order: the next waits for the one before, but gives up one that never answers', async () => {
  // The constant key puts all requests in a single queue.
  const { request, answer, asked, stored } = start({ take: inOrder(() => 'one line', 10_000) });
  request('a');
  request('b');
  request('c');
  expect(asked).toEqual(['a']);
  await answer('a');
  expect(asked).toEqual(['a', 'b']);
  // The patience for `b` counts from its own start, after the answer to `a`: at 9,999 ms `c` still
  // waits, at 10,000 it is asked.
  await jest.advanceTimersByTimeAsync(9_999);
  expect(asked).toEqual(['a', 'b']);
  await jest.advanceTimersByTimeAsync(1);
  expect(asked).toEqual(['a', 'b', 'c']);
  // Too late: `b` was cancelled when `c` took its turn, so this answer is not stored.
  await answer('b');
  await answer('c');
  expect(stored()).toEqual(['a', 'c']);
});

test('an answer for a viewer who has left is not stored, and its request can be made again', async () => {
  const { store, request, answer, entries, stored } = start({});
  store.dispatch(setFirebaseUser({ uid: 'anna', isAnonymous: false, providerData: [] }));
  request('a');
  // The change of viewer ends the run at once, which removes its entry and frees the place for the
  // next request.
  store.dispatch(setFirebaseUser({ uid: 'ben', isAnonymous: false, providerData: [] }));
  await answer('a');
  expect(stored()).toEqual([]);
  expect(entries()).toEqual([]);
  request('a');
  await answer('a');
  expect(stored()).toEqual(['a']);
});
