/*
 * Tests a hook that runs a promise-returning action on request and reports its progress. Each test
 * renders it around an action whose promises stay open until the test settles them by name, so the
 * test decides which call answers first. Settling happens inside an async act, so that the promise
 * callbacks and state updates are through before the expectations.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useSendActionObj } from './useSendAction';

function renderManualAction() {
  const answers: Record<string, { resolve: (data: string) => void; reject: (error: unknown) => void }> = {};
  const action = (name: string) =>
    new Promise<string>((resolve, reject) => {
      answers[name] = { resolve, reject };
    });
  // Created outside the render callback, like the action, so that they and with them sendAction
  // keep their identity from render to render.
  const [onDone, onError] = [jest.fn(), jest.fn()];
  return { answers, onDone, onError, ...renderHook(() => useSendActionObj(action, { onDone, onError })) };
}

test('sends only when asked, and only the latest call counts', async () => {
  const { answers, onDone, onError, result } = renderManualAction();
  const { sendAction, ...initial } = result.current;
  expect(initial).toEqual({ isLoading: false, fired: false });

  act(() => sendAction('first'));
  act(() => sendAction('second'));
  // Settled after the second call was sent: this failure must neither end the loading nor reach
  // onError.
  await act(async () => answers.first?.reject('late failure'));
  expect(result.current).toEqual({ sendAction, isLoading: true, fired: true });
  await act(async () => answers.second?.resolve('done'));
  expect(result.current).toEqual({ sendAction, isLoading: false, fired: true, data: 'done' });
  expect(onDone.mock.calls).toEqual([['done']]);
  expect(onError).not.toHaveBeenCalled();
});

test('a failure takes the place of the former result', async () => {
  const { answers, onError, result } = renderManualAction();
  act(() => result.current.sendAction('first'));
  await act(async () => answers.first?.resolve('done'));
  act(() => result.current.sendAction('second'));
  // Gone as soon as the second call starts, before it has answered.
  expect(result.current.data).toBeUndefined();
  await act(async () => answers.second?.reject('refused'));
  expect(result.current).toMatchObject({ isLoading: false, fired: true, error: 'refused' });
  expect(onError).toHaveBeenCalledWith('refused');
});

test('the unmount silences the call under way', async () => {
  const { answers, onDone, result, unmount } = renderManualAction();
  act(() => result.current.sendAction('first'));
  unmount();
  await act(async () => answers.first?.resolve('done'));
  expect(onDone).not.toHaveBeenCalled();
});
