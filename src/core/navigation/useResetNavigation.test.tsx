/*
 * Runs the resets and the redirect state against a real navigation container with a small tree:
 * MAIN, and REGISTER with a stack of its own. Components without any output hand the hooks'
 * results to variables of the module, which the tests call inside act. The outcome is read from
 * the root state of navigationRef.
 */
import { NavigationContainer, type NavigationState, type PartialState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { navigate, navigationRef } from './navigationRef';
import { RedirectStateProvider } from './RedirectStateProvider';
import { useRedirectStateContext } from './redirectState';
import { useResetNavigation } from './useResetNavigation';

const Root = createNativeStackNavigator();
const Nested = createNativeStackNavigator();

/**
 * Overwritten at each render of a Caller, so it holds the functions of the screen rendered last.
 */
let resets: ReturnType<typeof useResetNavigation>;
let redirect: ReturnType<typeof useRedirectStateContext>;

function Caller() {
  resets = useResetNavigation();
  return null;
}

const Empty = () => null;

/**
 * PLAN_FORM holds a Caller as well, so that a reset can start from a nested stack.
 */
const RegisterStack = () => (
  <Nested.Navigator>
    <Nested.Screen name="LOGIN_FORM" component={Empty} />
    <Nested.Screen name="PLAN_FORM" component={Caller} />
  </Nested.Navigator>
);

function Redirect() {
  redirect = useRedirectStateContext();
  return null;
}

/**
 * The provider stands outside the container, so the redirect state outlives any reset of the
 * routes.
 */
function open(initialState?: PartialState<NavigationState>) {
  render(
    <RedirectStateProvider>
      <Redirect />
      <NavigationContainer ref={navigationRef} initialState={initialState}>
        <Root.Navigator>
          <Root.Screen name="MAIN" component={Caller} />
          <Root.Screen name="REGISTER" component={RegisterStack} />
        </Root.Navigator>
      </NavigationContainer>
    </RedirectStateProvider>,
  );
}

const routes = () => navigationRef.getRootState()?.routes ?? [];
/**
 * Leaves out the keys, which are generated and differ from run to run.
 */
const shown = () => routes().map(({ name, params }) => ({ name, params }));
const mainAt = (screen: string) => ({ name: 'MAIN', params: { screen } });

test('a reset from deep inside a flow leaves the tabs alone, made anew, and forgets the flow', () => {
  open();
  const [former] = routes();
  act(() => navigate('REGISTER', { screen: 'PLAN_FORM' }));
  act(() => redirect.setRedirectStateHandler({ type: 'payment', state: navigationRef.getRootState() }));

  // The nested stack has no route called MAIN, so it can't handle the reset, which goes up to the
  // root stack and replaces REGISTER as well.
  act(() => resets.resetToHomePage());
  expect(shown()).toEqual([mainAt('HOME_TAB')]);
  // A new key means that MAIN was mounted anew and not merely brought back to the front.
  expect(routes()[0]?.key).not.toBe(former?.key);
  expect(redirect.redirectState).toEqual({ type: null, state: null });

  act(() => resets.resetToProfilesPage());
  expect(shown()).toEqual([mainAt('MORE_TAB')]);
});

// The first case has ASSET as the screen within the tab's params, so the focused route is put back
// on top of a fresh home tab. The second has no inner params, so only the home tab is left.
test.each([
  {
    name: 'who came for an asset gets it again, before the home tab',
    params: { screen: 'HOME_TAB', params: { screen: 'ASSET', params: { assetId: 'a1' } } },
    after: [
      mainAt('HOME_TAB'),
      {
        name: 'MAIN',
        params: { screen: 'HOME_TAB', params: { screen: 'ASSET', params: { assetId: 'a1' } } },
      },
    ],
  },
  {
    name: 'anybody else lands on the home tab',
    params: { screen: 'SEARCH_TAB' },
    after: [mainAt('HOME_TAB')],
  },
])('after a change of profile, $name', ({ params, after }) => {
  // MAIN is a plain component here, so nothing consumes its params and they can be compared as
  // given.
  open({ routes: [{ name: 'MAIN', params }] });
  act(() => resets.resetOnProfileChange());
  expect(shown()).toEqual(after);
});

// Goes from type null and state null to 'register' and null, then to 'register' with the state,
// and at last to null with the state still held.
test('a field that is left out of the redirect state keeps its value, null clears it', () => {
  open();
  const state = navigationRef.getRootState();
  act(() => redirect.setRedirectStateHandler({ type: 'register' }));
  act(() => redirect.setRedirectStateHandler({ state }));
  expect(redirect.redirectState).toEqual({ type: 'register', state });
  act(() => redirect.setRedirectStateHandler({ type: null }));
  expect(redirect.redirectState).toEqual({ type: null, state });
});
