/*
 * Saves a new name while the request for the member's own record is slow or refused, and checks
 * that the picture outlives it. The screen is rendered against the test backend, and the result is
 * read from that backend's state instead of the screen.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { backend, pass, renderCommunity } from '../../renderCommunity';
import type { FeedScreenProps } from '../routes';
import { CXUserOnboardingScreen } from './CXUserOnboardingScreen';

const STATE = 'GET /community/community/member/state';
const navigation = { canGoBack: () => true, goBack: jest.fn() };
const props = { navigation, route: { params: { action: 'EDIT_PROFILE' } } } as unknown;

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  backend.reset();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['is late', { delay: 3000 }],
  ['doesn’t come', { status: 403 }],
])('who changes their name keeps it, and their picture, when their record %s', async (_, failure) => {
  const { showTab } = await renderCommunity('profile-anna', ({ target }) =>
    target ? <CXUserOnboardingScreen {...(props as FeedScreenProps<'UserOnboardingScreen'>)} /> : null,
  );
  // Taken before the save and looked at again after it, so the backend has to change this same
  // object for the new name to show.
  const member = backend.state.community.members['profile-anna'];
  const { imageUrl } = member ?? {};
  backend.fail(STATE, { ...failure, times: 1 });
  await showTab(true, {});
  fireEvent.changeText(screen.getByTestId('Onboarding__NameInput'), 'Ania');
  fireEvent.press(screen.getByTestId('Onboarding__ContinueButton'));
  // Longer than the 3000 ms delay, so the late record has come too.
  await pass(5000);
  // Without a picture to begin with, the next check would prove nothing about keeping it.
  expect(imageUrl).toBeTruthy();
  expect(member).toMatchObject({ name: 'Ania', imageUrl });
  expect(navigation.goBack).toHaveBeenCalled();
});
