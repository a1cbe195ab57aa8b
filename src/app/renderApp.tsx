import { act, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import '@/core/translation/i18n';
import { PlayerPresenceProvider } from '@/core/presence/PlayerPresenceProvider';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeNetwork } from '@/platform/network/fake';
import { SEEDED_PASSWORD, seededLogins } from '../../dev-server/data/accounts';
import { connectBackend } from '../../dev-server/testAdapter';
import { App } from './App';
import { createStore } from './store';

export const backend = connectBackend({ identity: fakeIdentity });

const metrics = {
  frame: { x: 0, y: 0, width: 360, height: 740 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** For tests: a client with its store, on a small phone. */
export const renderOnPhone = (store: ReturnType<typeof createStore>, client: ReactNode) =>
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={metrics}>{client}</SafeAreaProvider>
    </Provider>,
  );

export const pass = (seconds = 0) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/** For tests: the client before a seeded account, or before an anonymous viewer. Needs fake timers. */
export async function openApp(login?: keyof typeof seededLogins) {
  backend.reset();
  fakeNetwork.goOnline();
  return startApp(login);
}

/** The same, with the backend and the connection as the test has left them. */
export async function startApp(login?: keyof typeof seededLogins) {
  fakeIdentity.reset();
  fakeIdentity.signIn(
    login
      ? { ...seededLogins[login], password: SEEDED_PASSWORD, claims: { userVerified: true } }
      : { provider: 'anonymous' },
  );
  const store = createStore();
  renderOnPhone(
    store,
    <PlayerPresenceProvider>
      <App />
    </PlayerPresenceProvider>,
  );
  await pass(1);
  return store;
}
