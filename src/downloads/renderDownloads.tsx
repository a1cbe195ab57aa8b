/*
 * Sets up a client for tests of downloads: a real store with useDownloads mounted, talking to a
 * backend that is connected once when this module loads. Each startClient makes its own store, but
 * they share that backend and fakeIdentity, so state in those two carries over between clients.
 * Tests act through the returned functions and move time on with pass.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import '@/core/translation/i18n';
import { createStore } from '@/app/store';
import { getAsset } from '@/catalogue/assets/service';
import type { Asset } from '@/common/asset';
import { setCurrentProfile, setFirebaseUser, setUserDetails, viewerChanged } from '@/core/user/actions';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { seededLogins } from '../../dev-server/data/accounts';
import { connectBackend } from '../../dev-server/testAdapter';
import { startDownloadAsset } from './actions';
import { useDownloads } from './useDownloads';

export const backend = connectBackend({ identity: fakeIdentity });

/**
 * Even with 0 milliseconds this lets pending promises and timers that are due run, inside act so
 * that React applies the updates.
 */
export const pass = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** For tests: the client's store with all that downloads need beside it. Needs fake timers. */
export function startClient() {
  const store = createStore();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  renderHook(useDownloads, { wrapper });
  // The void drops what dispatch returns, so act doesn't wait for it.
  const dispatch = (action: Parameters<typeof store.dispatch>[0]) =>
    act(async () => void store.dispatch(action));

  // Follows the order of a real login: identity, then account, then profile. A login without an
  // account in the backend stops after the identity, which leaves a viewer without user details.
  async function signIn(login: keyof typeof seededLogins, profile = 0) {
    fakeIdentity.signIn(seededLogins[login]);
    await dispatch(setFirebaseUser(identity.currentUser() ?? undefined));
    const account = backend.state.accounts[seededLogins[login].uid];
    if (!account) return;
    await dispatch(setUserDetails(account));
    await dispatch(setCurrentProfile.success(account.profiles[profile]));
    await pass();
  }

  return {
    store,
    dispatch,
    signIn,
    signOut: () => dispatch(viewerChanged('account')),
    /** Without waiting for what becomes of it. */
    start: (asset: Asset, root?: Asset) =>
      dispatch(
        startDownloadAsset.request({ asset, root, downloadId: `download of ${asset.id}`, resolution: 540 }),
      ),
    /** What the viewer sees of each title: "id state". */
    list: () =>
      store
        .getState()
        .download.data?.map(({ id, processing, downloaded, progress }) =>
          [id, processing ? 'waits' : downloaded ? 'is here' : `${progress} %`].join(' '),
        ),
  };
}

export async function findAsset(id: string) {
  // Signs in only when nobody is, so that a login chosen by the test stays.
  if (!identity.currentUser()) fakeIdentity.signIn(seededLogins.solo);
  return getAsset(id);
}
