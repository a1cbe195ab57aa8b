/*
 * Checks an upgrade in the whole app: when it may open, how it survives a lost connection and
 * where it leads back to. Each test opens a title in the search first, because the search tab has
 * to be mounted for the upgrade to react. The changes go through the store, and the results are
 * read from the current route.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openApp, pass } from '@/app/renderApp';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { setUpgradePlan, type UpgradePlan } from '@/core/registration/actions';
import { fakeNetwork } from '@/platform/network/fake';

let store: Awaited<ReturnType<typeof openApp>>;

const route = () => navigationRef.getCurrentRoute();
/**
 * Changes build on each other: after isUpgrading: true, a call with only upgradePlanStep moves the
 * running upgrade on.
 */
const upgrade = async (change: UpgradePlan) => {
  act(() => void store.dispatch(setUpgradePlan(change)));
  await pass(1);
};

async function openTitleInSearch() {
  // initial: false puts the title above the search's first screen instead of in its place.
  act(() => navigate('SEARCH_TAB', { screen: 'ASSET', initial: false, params: { assetId: 'tidewrack' } }));
  await pass(1);
}

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  store = await openApp('solo');
});
afterEach(() => jest.useRealTimers());

test('an upgrade waits for the search and for a connection, and is over once the viewer has left it', async () => {
  await openTitleInSearch();
  // The search stays mounted but loses its focus, so the upgrade dispatched next has to wait.
  act(() => navigate('HOME_TAB'));
  await upgrade({ isUpgrading: true });
  expect(route()?.name).toBe('PAGE');
  act(() => fakeNetwork.goOffline());
  act(() => navigate('SEARCH_TAB'));
  await pass(1);
  expect(route()?.name).not.toBe('PLAN_FORM');
  act(() => fakeNetwork.goOnline());
  await pass(1);
  expect(route()?.name).toBe('PLAN_FORM');

  // A payment may be under way.
  act(() => fakeNetwork.goOffline());
  await pass(1);
  act(() => fakeNetwork.goOnline());
  await pass(1);
  expect(route()?.name).toBe('PLAN_FORM');
  act(() => navigationRef.goBack());
  await pass(1);
  // A single root route means that the register screen is gone and only the tabs remain.
  expect(navigationRef.getRootState()?.routes).toHaveLength(1);
  expect(store.getState().registration.upgradePlan?.isUpgrading).toBe(false);
});

test.each([
  ['paymentSuccess', 'Payment successful', 'Start watching'],
  ['paymentFailed', 'Payment failed', 'Go home'],
] as const)('its step "%s" leads back to what was open', async (upgradePlanStep, heading, way) => {
  await openTitleInSearch();
  await upgrade({ isUpgrading: true });
  await upgrade({ upgradePlanStep });
  expect(screen.getByRole('header', { name: heading })).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: way }));
  await pass(1);
  expect(route()).toMatchObject({ name: 'ASSET', params: { assetId: 'tidewrack' } });
  expect(store.getState().registration.upgradePlan?.isUpgrading).toBe(false);
  // Starting again at the plan form shows that leaving has reset the step as well.
  await upgrade({ isUpgrading: true });
  expect(route()?.name).toBe('PLAN_FORM');
});

test('an upgrade that is ended from elsewhere leaves the tabs as they were', async () => {
  await openTitleInSearch();
  const { key } = route() ?? {};
  await upgrade({ isUpgrading: true });
  expect(route()?.name).toBe('PLAN_FORM');
  await upgrade({ isUpgrading: false });
  // A key belongs to one route instance, so equal keys prove that the same screen is still open,
  // not a new one of the same name.
  expect(route()?.key).toBe(key);
});
