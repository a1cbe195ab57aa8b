/*
 * Checks that a deletion removes the films of the account that asked for it, even if another
 * account has signed in before the answer comes. The hook runs against a fake backend and fake
 * downloads, and on fake timers, so the seconds of waiting cost no real time.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { backend, findAsset, pass, startClient } from '@/downloads/renderDownloads';
import { fakeDownloads } from '@/platform/downloads/fake';
import { fakeIdentity } from '@/platform/identity/fake';
import { seededLogins } from '../../../dev-server/data/accounts';
import { useDeletion } from './useDeletion';

beforeEach(() => {
  jest.useFakeTimers();
  backend.reset();
  fakeIdentity.reset();
  fakeDownloads.reset();
});
afterEach(() => jest.useRealTimers());

test('the films of the deleted account go, and those of whoever has signed in by the time of the answer stay', async () => {
  const { store, signIn, signOut, start, list } = startClient();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  await signIn('solo');
  await start(await findAsset('gravel-saints'));
  const { result } = renderHook(() => useDeletion(() => {}), { wrapper });
  backend.fail('POST /users/account-deletion/init', { delay: 5000, times: 1 });
  act(() => result.current.sendAction({ email: seededLogins.solo.email, reason: 'I watch too much' }));
  // The answer is held back for 5000 ms. The first account leaves after 1000, and the 6000 waited
  // further down carry the clock past the answer.
  await pass(1000);
  await signOut();
  await signIn('family');
  await start(await findAsset('gravel-saints'));
  await pass(6000);
  expect(result.current.isLoading).toBe(false);
  // Both accounts have downloaded the same asset, so only the userId tells the films apart.
  // Matching an array also compares its length, so a film left over from the first account would
  // fail the test too.
  expect(fakeDownloads.films()).toMatchObject([
    { userId: seededLogins.family.uid, assetId: 'gravel-saints' },
  ]);
  expect(list()).toHaveLength(1);
});
