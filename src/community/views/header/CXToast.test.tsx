/*
 * Runs the toast against a real feed store on fake timers, to show that a new message begins the
 * toast's 1500 ms anew. `Store` sits beside the toast under the same provider.
 */
import { act, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { initMyClient } from '../../client/initMyClient';
import { showToastMessage } from '../../store/actions';
import { ContextProvider, useFeedStore } from '../../store/ContextProvider';
import { CXToast } from './CXToast';

/**
 * Filled while `Store` renders, so that the test can dispatch and read from outside the tree.
 */
let store: ReturnType<typeof useFeedStore>;
const Store = () => {
  store = useFeedStore();
  return null;
};

test('a second message takes the place of the first, has the whole time, and clears both', () => {
  jest.useFakeTimers();
  // With metrics at hand the provider renders its children at once and waits for no native
  // measurement.
  const metrics = {
    frame: { x: 0, y: 0, width: 360, height: 740 },
    insets: { top: 0, right: 0, bottom: 0, left: 0 },
  };
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ContextProvider client={initMyClient()}>
        <Store />
        <CXToast />
      </ContextProvider>
    </SafeAreaProvider>,
  );
  const show = (message: string) => act(() => store.dispatch(showToastMessage({ isToast: true, message })));
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

  // The first message alone would go at 1500. The second comes at 1000 and moves the end to 2500,
  // so at 2000 it still stands and at 2500 it is gone.
  show('Post saved!');
  wait(1000);
  show('Post pinned to top!');
  wait(1000);
  expect(screen.getByText('Post pinned to top!')).toBeTruthy();
  expect(store.getState().loader.isToast).toBe(true);
  wait(500);
  expect(store.getState().loader).toMatchObject({ isToast: false, message: '' });
});
