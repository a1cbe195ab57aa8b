/*
 * Takes a fake app state to the background and back, and records what the hook reports.
 */
import { act, renderHook } from '@testing-library/react-native';
import { fakeAppState } from '@/platform/appState/fake';
import { useAppStateChange } from './useAppStateChange';

test('leaving and coming back are told once each', () => {
  const calls: string[] = [];
  const { unmount } = renderHook(() =>
    useAppStateChange({ onForeground: () => calls.push('back'), onBackground: () => calls.push('left') }),
  );
  // Passing through `inactive` on both ways must not add a call.
  for (const state of ['inactive', 'background', 'inactive', 'active'] as const) {
    act(() => fakeAppState.set(state));
  }
  unmount();
  // After unmounting, changes must leave the list alone.
  fakeAppState.set('background');
  fakeAppState.set('active');
  expect(calls).toEqual(['left', 'back']);
});
