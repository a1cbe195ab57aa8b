/*
 * Runs the hook alone against the fake storage and toggles it while the first read is still under
 * way.
 */
import { act, renderHook } from '@testing-library/react-native';
import { fakeStorage } from '@/platform/storage/fake';
import { useDataSaver } from './useDataSaver';

it('keeps what the viewer chooses, also before the stored choice was read', async () => {
  fakeStorage.items.set('dataSaver', 'false');
  const { result } = renderHook(useDataSaver);
  act(() => result.current.toggleDataSaver());
  // Lets that read end. Its 'false' must not replace the choice made meanwhile.
  await act(async () => {});
  expect(result.current.dataSaver).toBe(true);
  expect(fakeStorage.items.get('dataSaver')).toBe('true');
  act(() => result.current.toggleDataSaver());
  expect([result.current.dataSaver, fakeStorage.items.get('dataSaver')]).toEqual([false, 'false']);
});
