/*
 * Runs the app through a change of profile while a list is open, and checks that the list is
 * loaded anew for the new viewer.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openApp, pass } from '@/app/renderApp';
import { setCurrentProfile } from '@/core/user/actions';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a list that a parent has opened shows a child only what is for children', async () => {
  const store = await openApp('family');
  fireEvent.press(screen.getByRole('button', { name: 'Anna' }));
  await pass(2);
  fireEvent.press(screen.getByRole('link', { name: 'Trending now' }));
  await pass(1);
  expect(screen.getByRole('button', { name: 'Meridian Nine' })).toBeTruthy();

  const lucy = store.getState().user.profiles?.find(({ name }) => name === 'Lucy');
  // The profile changes in the store, without leaving the list's screen.
  act(() => void store.dispatch(setCurrentProfile.request(lucy)));
  await pass(2);
  // This title proves that the new list is there, so the next check can't pass on an empty screen.
  expect(screen.getByRole('button', { name: 'Extra Time' })).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Meridian Nine' })).toBeNull();
});
