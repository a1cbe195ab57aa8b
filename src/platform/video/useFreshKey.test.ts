/*
 * Renders the hook alone and compares the key it returns before and after a change of source, app
 * state or failure. The first test leads one instance through a chain of sources, so each
 * expectation builds on the record and the failure that the lines before it left behind.
 */
import { act, renderHook } from '@testing-library/react-native';
import { fakeAppState } from '@/platform/appState/fake';
import type { VideoSource } from './types';
import { useFreshKey } from './useFreshKey';

test('an element is replaced for another film or place, and for the same one only after an error', () => {
  const { result, rerender } = renderHook(useFreshKey, { initialProps: { uri: 'a' } as VideoSource });
  const isReplacedBy = (source: VideoSource) => {
    const { key } = result.current;
    rerender(source);
    return result.current.key !== key;
  };

  expect(isReplacedBy({ uri: 'a' })).toBe(false);
  expect(isReplacedBy({ uri: 'b' })).toBe(true);
  expect(isReplacedBy({ uri: 'b', localURL: 'film' })).toBe(true);
  expect(isReplacedBy({ uri: 'b' })).toBe(true);
  const failing = { uri: 'b' };
  rerender(failing);
  act(() => result.current.noteFailure());
  // The same object is no new record, so the failure stays noted. The next object with equal
  // fields uses it up, and the one after that keeps the key.
  expect(isReplacedBy(failing)).toBe(false);
  expect(isReplacedBy({ uri: 'b' })).toBe(true);
  expect(isReplacedBy({ uri: 'b' })).toBe(false);
});

test('the element that plays outside the app stays until the viewer is back', () => {
  const { result, rerender } = renderHook(useFreshKey, { initialProps: { uri: 'a' } as VideoSource });
  const { key } = result.current;
  act(() => fakeAppState.set('background'));
  rerender({ uri: 'a', localURL: 'film' });
  expect(result.current.key).toBe(key);
  // No rerender is needed here: the source held back in the background is compared as soon as the
  // app counts as back.
  act(() => fakeAppState.set('active'));
  expect(result.current.key).not.toBe(key);
});
