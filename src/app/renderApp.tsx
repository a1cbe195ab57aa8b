import { act, render } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import '@/core/translation/i18n';
import { useFirebaseAuth } from '@/app/session/useFirebaseAuth';
import { createStore } from '@/app/store';
import { useAppLanguage } from '@/app/useAppLanguage';
import { RedirectStateProvider } from '@/core/navigation/RedirectStateProvider';
import { useAppSettings } from '@/core/settings/useAppSettings';
import { useNetworkConnection } from '@/core/settings/useNetworkConnection';
import { RootNavigator } from '@/navigation/RootNavigator';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeNetwork } from '@/platform/network/fake';
import { seededLogins } from '../../dev-server/data/accounts';
import { connectBackend } from '../../dev-server/testAdapter';

export const backend = connectBackend({ identity: fakeIdentity });

const metrics = {
  frame: { x: 0, y: 0, width: 360, height: 740 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

function Session() {
  useFirebaseAuth();
  useNetworkConnection();
  useAppSettings();
  useAppLanguage();
  return null;
}

export const pass = (seconds = 0) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/** For tests: the client's own screens before a seeded account, or before an anonymous viewer. Needs fake timers. */
export async function openApp(login?: keyof typeof seededLogins) {
  backend.reset();
  fakeIdentity.reset();
  fakeNetwork.goOnline();
  fakeIdentity.signIn(
    login ? { ...seededLogins[login], claims: { userVerified: true } } : { provider: 'anonymous' },
  );
  const store = createStore();
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={metrics}>
        <RedirectStateProvider>
          <Session />
          <RootNavigator />
        </RedirectStateProvider>
      </SafeAreaProvider>
    </Provider>,
  );
  await pass(1);
  return store;
}
