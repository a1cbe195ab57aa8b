/*
 * Drives the choice of interests through the running app: from the plan form, from the home page
 * and as a step of a registration. Timers are faked, so answers need pass to arrive. A toggle
 * changes only local state and can be checked at once, while press lets time run after it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, openApp, pass, startApp } from '@/app/renderApp';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { updateProfile } from '@/core/user/actions';
import { fakeDialog } from '@/platform/dialog/fake';

/**
 * Labels of the checked rows in the order they are drawn, not pressed. getAllByRole throws when
 * there is no checkbox at all, so an empty result means an open selector with nothing chosen; a
 * closed one is checked with queryAllByRole.
 */
const choice = () =>
  screen
    .getAllByRole('checkbox')
    .filter(({ props }) => props.accessibilityState.checked)
    .map(({ props }) => props.accessibilityLabel);
const toggle = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name }));

async function press(name: string) {
  fireEvent.press(screen.getByText(name));
  await pass(1);
}

async function scrollHomeTo(y: number) {
  fireEvent.scroll(screen.getAllByRole('header')[0], {
    nativeEvent: {
      contentOffset: { x: 0, y },
      contentSize: { width: 360, height: 3000 },
      layoutMeasurement: { width: 360, height: 700 },
    },
  });
  await pass(1);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

test('the plan form leads to the interests, which exclude having none', async () => {
  const store = await openApp('solo');
  act(() => navigate('REGISTER', { screen: 'PLAN_FORM' }));
  await pass(2);
  await press('Change');
  expect(choice()).toEqual(['Series', 'Documentaries']);
  toggle('All');
  expect(choice()).toEqual(['All']);
  toggle('Music');
  expect(choice()).toEqual(['Music']);
  toggle('Music');
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
  toggle('Films');

  // Only the first save fails: the selector stays open with its choice once the dialog is
  // dismissed, and the second save closes it.
  backend.fail('PATCH /users/profile/profile-tessa', { status: 500, times: 1 });
  await press('Save');
  act(() => fakeDialog.press('OK'));
  expect(choice()).toEqual(['Films']);
  await press('Save');
  expect(screen.queryAllByRole('checkbox')).toEqual([]);
  expect(store.getState().user.currentProfile?.interests).toEqual(['films']);
});

test('the home page asks whoever has never chosen, and only once', async () => {
  const store = await openApp('solo');
  expect(screen.queryAllByRole('checkbox')).toEqual([]);
  // Emptying the interests before a new start makes the profile look like one that has never
  // chosen.
  act(() => {
    store.dispatch(updateProfile.request({ uuid: 'profile-tessa', interests: [] }));
  });
  await pass(1);
  screen.unmount();

  await startApp('solo');
  expect(choice()).toEqual([]);
  expect(screen.getByRole('button', { name: 'Cancel' })).toBeDisabled();
  // Cancel is disabled while nothing is chosen, so one interest is picked just to be dropped
  // again.
  toggle('Films');
  await press('Cancel');
  // Scrolled down, the menu's trigger is gone; when it returns at the top, the modal must not open
  // with it a second time.
  await scrollHomeTo(1000);
  expect(screen.queryByTestId('Menu_InterestsSelector')).toBeNull();
  await scrollHomeTo(0);
  expect(screen.queryAllByRole('checkbox')).toEqual([]);

  fireEvent.press(screen.getByTestId('Menu_InterestsSelector'));
  toggle('All');
  await press('Save');
  expect(screen.queryAllByRole('checkbox')).toEqual([]);
});

test('an answer that comes after the step of a registration was left replaces nothing', async () => {
  await openApp('solo');
  act(() => navigate('HOME_TAB', { screen: 'INTERESTS_SELECTOR' }));
  await pass(1);
  // The delay keeps the update on its way while the step is left and another screen opened, which
  // has to be still there after the answer.
  backend.fail('PATCH /users/profile/profile-tessa', { delay: 2000, times: 1 });
  await press('Continue');
  act(() => navigationRef.goBack());
  act(() => navigate('HOME_TAB', { screen: 'ASSET', params: { assetId: 'tidewrack' } }));
  await pass(3);
  expect(navigationRef.getCurrentRoute()?.name).toBe('ASSET');
});
