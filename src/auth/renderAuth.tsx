import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import '@/core/translation/i18n';
import { useFirebaseAuth } from '@/app/session/useFirebaseAuth';
import { createStore } from '@/app/store';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { RedirectStateProvider } from '@/core/navigation/RedirectStateProvider';
import { useRedirectStateContext } from '@/core/navigation/redirectState';
import { useNetworkConnection } from '@/core/settings/useNetworkConnection';
import { AuthStackScreen } from '@/navigation/AuthStackScreen';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeNetwork } from '@/platform/network/fake';
import { useFetchProfiles } from '@/profiles/useFetchProfiles';
import { SEEDED_PASSWORD, type SeededLogin, seededLogins } from '../../dev-server/data/accounts';
import { connectBackend } from '../../dev-server/testAdapter';
import { useSignOut } from './signOut/useSignOut';

export const backend = connectBackend({ identity: fakeIdentity });

const Root = createNativeStackNavigator();
const metrics = {
  frame: { x: 0, y: 0, width: 360, height: 740 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

export const app = {
  store: undefined as unknown as ReturnType<typeof createStore>,
  redirect: undefined as unknown as ReturnType<typeof useRedirectStateContext>,
  session: undefined as unknown as ReturnType<typeof useSignOut>,
};

function Session() {
  useFirebaseAuth();
  useNetworkConnection();
  app.redirect = useRedirectStateContext();
  return null;
}

function Main() {
  useFetchProfiles();
  app.session = useSignOut();
  return null;
}

export const pass = (seconds = 0) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/** For tests: the client's sign-in screens with its real session, before the seeded accounts. Needs fake timers. */
export async function startAuth() {
  backend.reset();
  fakeCrashReports.reset();
  fakeIdentity.reset();
  fakeNetwork.goOnline();
  for (const { uid, email, disabled, isNew } of Object.values<SeededLogin>(seededLogins)) {
    const claims = isNew ? {} : { userVerified: true };
    fakeIdentity.addAccount({ uid, email, disabled, claims, password: SEEDED_PASSWORD });
  }
  app.store = createStore();
  render(
    <Provider store={app.store}>
      <SafeAreaProvider initialMetrics={metrics}>
        <RedirectStateProvider>
          <Session />
          <NavigationContainer ref={navigationRef}>
            <Root.Navigator screenOptions={{ headerShown: false }}>
              <Root.Screen name="MAIN" component={Main} />
              <Root.Screen name="AUTH" component={AuthStackScreen} />
            </Root.Navigator>
          </NavigationContainer>
        </RedirectStateProvider>
      </SafeAreaProvider>
    </Provider>,
  );
  await pass();
}

export async function openLogin() {
  act(() => navigate('AUTH', { screen: 'LOGIN' }));
  await pass();
}

export async function signIn(email: string, password = SEEDED_PASSWORD) {
  fireEvent.changeText(screen.getByTestId('AuthLogin__EmailInput'), email);
  fireEvent.changeText(screen.getByTestId('AuthLogin__PasswordInput'), password);
  fireEvent.press(screen.getByTestId('AuthLogin__EmailContinueButton'));
  await pass();
}
