import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, openApp, pass, startApp } from '@/app/renderApp';
import { navigate } from '@/core/navigation/navigationRef';
import { updateProfile } from '@/core/user/actions';
import { fakeDialog } from '@/platform/dialog/fake';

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

  backend.fail('PATCH /users/profile/profile-nora', { status: 500, times: 1 });
  await press('Save');
  act(() => fakeDialog.press('OK'));
  expect(choice()).toEqual(['Films']);
  await press('Save');
  expect(screen.queryAllByRole('checkbox')).toEqual([]);
  expect(store.getState().user.currentProfile?.interests).toEqual(['films']);
});

test('the home page asks whoever has never chosen, until they do', async () => {
  const store = await openApp('solo');
  expect(screen.queryAllByRole('checkbox')).toEqual([]);
  act(() => {
    store.dispatch(updateProfile.request({ uuid: 'profile-nora', interests: [] }));
  });
  await pass(1);
  screen.unmount();

  await startApp('solo');
  expect(choice()).toEqual([]);
  expect(screen.getByRole('button', { name: 'Cancel' })).toBeDisabled();
  toggle('All');
  await press('Save');
  expect(screen.queryAllByRole('checkbox')).toEqual([]);
});
