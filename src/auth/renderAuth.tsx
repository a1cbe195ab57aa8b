/*
 * Sets up the sign-in screens for tests, with the real store, session hooks and navigation on top
 * of fake platform services. startAuth has to run first: it resets the fakes, adds the seeded
 * accounts and renders the tree. The components Session and Main draw nothing; they run hooks and
 * hand their results to the shared app object, where tests read them. openLogin and signIn then
 * act on the rendered screens.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, pass, renderOnPhone } from '@/app/renderApp';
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
import { fakeSocialSignIn } from '@/platform/socialSignIn/fake';
import { useFetchProfiles } from '@/profiles/useFetchProfiles';
import { SEEDED_PASSWORD, type SeededLogin, seededLogins } from '../../dev-server/data/accounts';
import { useSignOut } from './signOut/useSignOut';

const Root = createNativeStackNavigator();

/**
 * Empty until startAuth has run; the casts hide that from the type checker. redirect and session
 * are replaced when their component renders, so read them from app each time instead of keeping a
 * copy.
 */
export const app = {
  store: undefined as unknown as ReturnType<typeof createStore>,
  redirect: undefined as unknown as ReturnType<typeof useRedirectStateContext>,
  session: undefined as unknown as ReturnType<typeof useSignOut>,
};

/**
 * Sits outside the navigator, so it stays mounted whichever screen is open, but inside
 * RedirectStateProvider, whose context it reads.
 */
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

/** For tests: the client's sign-in screens with its real session, before the seeded accounts. Needs fake timers. */
export async function startAuth() {
  // The fakes are shared by the tests of a file, so they are cleared before the accounts are
  // added. The other way round, the reset could take the new accounts with it.
  backend.reset();
  fakeCrashReports.reset();
  fakeIdentity.reset();
  fakeSocialSignIn.reset();
  fakeNetwork.goOnline();
  for (const { uid, email, disabled, isNew } of Object.values<SeededLogin>(seededLogins)) {
    // An account marked isNew lacks the userVerified claim; the others get it.
    const claims = isNew ? {} : { userVerified: true };
    fakeIdentity.addAccount({ uid, email, disabled, claims, password: SEEDED_PASSWORD });
  }
  app.store = createStore();
  renderOnPhone(
    app.store,
    <RedirectStateProvider>
      <Session />
      <NavigationContainer ref={navigationRef}>
        <Root.Navigator screenOptions={{ headerShown: false }}>
          <Root.Screen name="MAIN" component={Main} />
          <Root.Screen name="AUTH" component={AuthStackScreen} />
        </Root.Navigator>
      </NavigationContainer>
    </RedirectStateProvider>,
  );
  await pass();
}

export async function openLogin() {
  act(() => navigate('AUTH', { screen: 'LOGIN' }));
  await pass();
}

/**
 * Needs the login form on the screen, so call openLogin or navigate there first. The default
 * password fits each seeded account.
 */
export async function signIn(email: string, password = SEEDED_PASSWORD) {
  fireEvent.changeText(screen.getByTestId('AuthLogin__EmailInput'), email);
  fireEvent.changeText(screen.getByTestId('AuthLogin__PasswordInput'), password);
  fireEvent.press(screen.getByTestId('AuthLogin__EmailContinueButton'));
  await pass();
}
