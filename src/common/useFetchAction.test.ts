/*
 * Tests the fetch hook with loaders whose promises are settled by hand, so that runs can end in
 * any order. The tests follow the state through a refresh and a failure, then check which runs are
 * silenced by a later refresh, a new loader or an unmount, and what a throwing callback does.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useFetchActionObj } from './useFetchAction';

/** A loader whose runs are answered by hand, in any order. */
function manualLoader() {
  // Runs are numbered in the order in which the loader was called, so index 0 is its first call.
  const runs: { resolve: (data: string) => void; reject: (error: unknown) => void }[] = [];
  const loader = () =>
    new Promise<string>((resolve, reject) => {
      runs.push({ resolve, reject });
    });
  // The async act lets the promise callbacks and the state updates they cause finish before the
  // next check. An index without a run is ignored silently.
  const answer = (run: number, data: string) => act(async () => runs[run]?.resolve(data));
  const fail = (run: number, error: unknown) => act(async () => runs[run]?.reject(error));
  return { loader, runs, answer, fail };
}

test('loads on mount and keeps the old data while it refreshes', async () => {
  const { loader, answer, fail } = manualLoader();
  // Renders are recorded because the mount effect has already set the loading flag when renderHook
  // returns; the state before it shows nowhere else.
  const renders: unknown[] = [];
  const { result } = renderHook(() => {
    const { refresh, ...state } = useFetchActionObj(loader);
    renders.push(state);
    return { refresh, state };
  });
  const { refresh } = result.current;

  expect(renders[0]).toEqual({ isLoading: false });
  // The state may hold a data member that is undefined here; toEqual treats it as absent.
  expect(result.current.state).toEqual({ isLoading: true });
  await answer(0, 'first');
  expect(result.current.state).toEqual({ data: 'first', isLoading: false });
  act(refresh);
  expect(result.current.state).toEqual({ data: 'first', isLoading: true });
  await fail(1, 'lost');
  // A failure replaces the whole state, so the data kept during the refresh is gone.
  expect(result.current.state).toEqual({ error: 'lost', isLoading: false });
  expect(result.current.refresh).toBe(refresh);
});

test('a refresh replaces only an earlier refresh; the run of the mount lands too', async () => {
  const { loader, answer } = manualLoader();
  const onDone = jest.fn();
  const { result } = renderHook(() => useFetchActionObj(loader, { onDone }));
  act(() => result.current.refresh());
  act(() => result.current.refresh());

  // Run 0 is the mount's and runs 1 and 2 are the refreshes. They are answered newest first, so
  // that a run which should be silent would show as an extra call.
  await answer(2, 'second refresh');
  await answer(1, 'first refresh');
  await answer(0, 'mount');
  expect(onDone.mock.calls).toEqual([['second refresh'], ['mount']]);
  expect(result.current.data).toBe('mount');
});

test('a new loader and the unmount silence what is under way', async () => {
  const [old, next] = [manualLoader(), manualLoader()];
  const [onDone, onError] = [jest.fn(), jest.fn()];
  const { result, rerender, unmount } = renderHook(
    ({ loader }: { loader: () => Promise<string> }) => useFetchActionObj(loader, { onDone, onError }),
    { initialProps: { loader: old.loader } },
  );
  rerender({ loader: next.loader });
  await next.answer(0, 'new');
  await old.answer(0, 'old');
  expect(result.current.data).toBe('new');

  // This refresh is run 1 of the next loader, and going back to the old loader starts run 1 there.
  // The unmount thus meets a refresh and an effect's run, both unanswered.
  act(() => result.current.refresh());
  rerender({ loader: old.loader });
  unmount();
  await next.fail(1, 'refresh');
  await old.fail(1, 'run');
  expect(onDone.mock.calls).toEqual([['new']]);
  expect(onError).not.toHaveBeenCalled();
});

test('a callback that throws counts as a failure', async () => {
  const { loader, answer } = manualLoader();
  const failure = new Error('not what was expected');
  const onError = jest.fn();
  const onDone = jest.fn(() => {
    throw failure;
  });
  const { result } = renderHook(() => useFetchActionObj(loader, { onDone, onError }));
  // The data is stored before onDone is called; its throw then reaches the catch of the same
  // promise chain, which puts the error in the data's place.
  await answer(0, 'data');
  expect(result.current).toMatchObject({ error: failure, isLoading: false });
  expect(result.current.data).toBeUndefined();
  expect(onError).toHaveBeenCalledWith(failure);
});
