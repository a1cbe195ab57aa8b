/*
 * Types several texts into the search screen against the test backend and moves a fake clock past
 * the 500 ms typing pause. It checks both what was sent and what is shown: unfinished words aren't
 * searched, a late answer doesn't replace a newer one, and a refusal offers a retry instead of the
 * empty notice.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderUi } from '@/ui/renderUi';
import { connectBackend } from '../../../../dev-server/testAdapter';
import { CXOverlayProvider } from '../host/CXOverlayProvider';
import type { FeedScreenProps } from '../routes';
import { CXSocialFeedSearchScreenWrapper } from './CXSocialFeedSearchScreenWrapper';

const backend = connectBackend();
const props = {
  navigation: { navigate: jest.fn(), goBack: jest.fn() },
} as unknown as FeedScreenProps<'CXFeedSearchScreen'>;
/**
 * The texts that reached the backend, in order of arrival.
 */
const searches = () =>
  backend.received.requests
    .filter(({ path }) => path.endsWith('/search/post'))
    .map(({ query }) => query.search);
const type = (text: string) => fireEvent.changeText(screen.getByTestId('Search__Input'), text);
/**
 * The async form lets promises settle between timers, which the chain of pause, request and answer
 * needs.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

test('a pause in typing searches, only the newest answer counts, and a refusal is no answer', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  backend.reset();
  renderUi(
    <CXOverlayProvider apiKey="development" userName="Anna" userUniqueId="profile-anna">
      <CXSocialFeedSearchScreenWrapper {...props} />
    </CXOverlayProvider>,
  );
  await pass(100);
  await pass(100);
  expect(screen.getByTestId('Search__Input').props.autoFocus).toBeFalsy();
  type('ta');
  // Shorter than the pause, so "ta" is never sent.
  await pass(400);
  backend.fail('GET /community/search/post', { delay: 3000, times: 1 });
  type('tape');
  await pass(600);
  type('qqqq');
  await pass(600);
  expect(searches()).toEqual(['tape', 'qqqq']);
  expect(screen.getByText('Found no matching posts')).toBeTruthy();
  // "tape" was sent about 500 ms after typing and answers 3000 ms later, well within this wait.
  // Its posts would now hide the notice if the old answer counted.
  await pass(4000);
  expect(screen.getByText('Found no matching posts')).toBeTruthy();

  backend.fail('GET /community/search/post', { status: 400, times: 1 });
  type('tape');
  await pass(600);
  expect(screen.queryByText('Found no matching posts')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  // A retry goes through the typing pause too, so 600 ms are needed before its request shows.
  await pass(600);
  expect(searches()).toEqual(['tape', 'qqqq', 'tape', 'tape']);
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();

  type('');
  await pass(600);
  expect(screen.queryByText('Found no matching posts')).toBeNull();
  // Still the four from before: an empty text sends nothing.
  expect(searches()).toHaveLength(4);
  jest.useRealTimers();
});
