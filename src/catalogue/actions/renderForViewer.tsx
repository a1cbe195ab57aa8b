/*
 * Prepares viewer, title and navigation, then draws what a test passes in. The order counts: the
 * fake identity signs in, the store takes over its user and the account's first profile, and the
 * title is fetched before anything is rendered. Callers get the store, the title, `settle` to wait
 * after their own presses, and the mock that records redirects.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import '@/core/translation/i18n';
import { createStore } from '@/app/store';
import { findTelevision } from '@/casting/findTelevision';
import { getAsset } from '@/catalogue/assets/service';
import type { Asset } from '@/common/asset';
import { navigationRef } from '@/core/navigation/navigationRef';
import { RedirectStateContext } from '@/core/navigation/redirectState';
import { setCurrentProfile, setFirebaseUser } from '@/core/user/actions';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { seededLogins } from '../../../dev-server/data/accounts';
import { connectBackend, isAsked } from '../../../dev-server/testAdapter';

/**
 * One backend for all tests of a file; they change its `state` directly and reset it themselves.
 */
export const backend = connectBackend();

interface Surroundings {
  /** An anonymous viewer when absent. */
  login?: keyof typeof seededLogins;
  assetId: string;
  /** Screens beside the one under test. */
  routes?: string[];
}

const Stack = createNativeStackNavigator();

/** For tests: shows an asset of the development server to one of its viewers, in a client with its real store. */
export async function renderForViewer(
  show: (asset: Asset) => ReactElement,
  { login, assetId, routes = ['PLAYER', 'ASSET', 'AUTH'] }: Surroundings,
) {
  fakeIdentity.reset();
  fakeIdentity.signIn(login ? seededLogins[login] : { provider: 'anonymous' });
  const store = createStore();
  store.dispatch(setFirebaseUser(identity.currentUser() ?? undefined));
  // Falsy for an anonymous viewer, who thus gets no profile.
  const account = login && backend.state.accounts[seededLogins[login].uid];
  if (account) store.dispatch(setCurrentProfile.success(account.profiles[0]));
  const asset = await getAsset(assetId);
  // Else the first press on play would wait for it.
  await findTelevision();

  // Only records the calls: `redirectState` stays null whatever a test does.
  const setRedirectStateHandler = jest.fn();
  const redirect = {
    redirectState: { type: null, state: null },
    setRedirectStateHandler,
    clearRedirectState: () => {},
  };
  render(
    <Provider store={store}>
      <RedirectStateContext value={redirect}>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator>
            <Stack.Screen name="MAIN">{() => show(asset)}</Stack.Screen>
            {routes.map((name) => (
              <Stack.Screen key={name} name={name}>
                {() => null}
              </Stack.Screen>
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </RedirectStateContext>
    </Provider>,
  );
  // Both are checked, since an action can still be pending once its request was answered, and a
  // request can run without an action, as `getAsset` does above.
  const isWaiting = () =>
    isAsked() || store.getState().app.requestActions.some(({ status }) => status === 'pending');
  /** Lets all requests end. */
  const settle = async () => {
    // Waits one timer round before the first check, so that requests started by a press or an
    // effect are counted.
    do await act(() => new Promise((resolve) => setTimeout(resolve)));
    while (isWaiting());
  };
  await settle();
  return { store, asset, settle, setRedirectStateHandler };
}
