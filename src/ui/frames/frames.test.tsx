/*
 * Renders the frames with routes and insets of each test's choosing, and checks the way back, what
 * an empty page announces and the room kept for the cast controller.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { navigationRef } from '@/core/navigation/navigationRef';
import { ChromecastControllerPresenceContext } from '@/core/presence/castPresence';
import { fakeAnnouncements } from '@/platform/announce/fake';
import { fakeOs } from '@/platform/os/fake';
import { renderUi } from '@/ui/renderUi';
import { CornerBackButton } from './CornerBackButton';
import { useGetPageExtraPaddingWhenChromecastActive } from './castPadding';
import { EmptyPage } from './EmptyPage';

const arrow = () => screen.queryByRole('button', { name: 'Go back' });

test('the back arrow shows where there is a way back, and goes it', () => {
  // A single route leaves nothing to go back to.
  renderUi(<CornerBackButton />, { routes: ['FIRST'] });
  expect(arrow()).toBeNull();
  screen.unmount();

  // The inset of 24 and the arrow's own distance of 20 make the 44.
  renderUi(<CornerBackButton />, { routes: ['FIRST', 'SECOND'], insets: { top: 24 } });
  expect(arrow()).toHaveStyle({ top: 44, left: 20 });
  fireEvent.press(arrow());
  expect(navigationRef.getCurrentRoute()?.name).toBe('FIRST');
});

test('an empty page is spoken, unless another one lies over it', () => {
  const { change } = renderUi(<EmptyPage title="No films" description="Yet." />, {
    routes: ['FIRST', 'SECOND'],
  });
  // `take` also empties the record, so the check further down sees only what came later.
  expect(fakeAnnouncements.take()).toEqual(['No films', 'Yet.']);
  // The page stays mounted beneath the pushed screen: its new title is drawn but hidden, hence
  // `includeHiddenElements`.
  act(() => navigationRef.dispatch(StackActions.push('FIRST')));
  change(<EmptyPage title="No connection" />);
  expect(screen.getByText('No connection', { includeHiddenElements: true })).toBeTruthy();
  expect(fakeAnnouncements.take()).toEqual([]);
});

/**
 * A hook runs only inside a component, so this one prints the result for the test to read.
 */
const Padding = () => <Text testID="padding">{useGetPageExtraPaddingWhenChromecastActive()}</Text>;

// The 81 is 49 + 32. On iOS the service's padding of 4 comes off the inset first: 34 leaves 30 and
// makes 111, while 0 stays 0.
test.each([
  ['android', 0, false, 0],
  ['android', 0, true, 81],
  ['android', 24, true, 105],
  ['ios', 34, true, 111],
  ['ios', 0, true, 81],
] as const)(
  'on %s with %i below, cast controller shown: %s, a page leaves %i more free',
  (system, bottom, isActive, room) => {
    fakeOs.set(system);
    renderUi(
      <ChromecastControllerPresenceContext value={{ isActive, setActive: () => {} }}>
        <Padding />
      </ChromecastControllerPresenceContext>,
      { insets: { bottom } },
    );
    expect(screen.getByTestId('padding')).toHaveTextContent(String(room));
  },
);
