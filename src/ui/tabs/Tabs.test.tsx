/*
 * Tests how a screen's tabs are picked and ordered, and which presses reach the caller.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { getTabsByValuesInPassedOrder, Tabs } from './Tabs';

const details = { label: 'Details', value: 'details', testId: 'Details__Tab' };
const episodes = { label: 'Episodes', value: 'episodes' };

test('a screen picks its tabs in its own order', () => {
  expect(getTabsByValuesInPassedOrder([details, episodes], ['episodes', 'details', 'more'])).toEqual([
    episodes,
    details,
    { label: '', value: 'more' },
  ]);
});

test('only another tab can be chosen', () => {
  const onTabPress = jest.fn();
  render(<Tabs tabs={[details, episodes]} selectedTabIndex={0} onTabPress={onTabPress} />);
  expect(screen.getByTestId('Details__Tab')).toBeSelected();
  fireEvent.press(screen.getByTestId('Details__Tab'));
  // Episodes has no testId, so its label is used as one. The press on Details, already selected,
  // leaves no call, and this one reports index 1.
  fireEvent.press(screen.getByTestId('Episodes'));
  expect(onTabPress.mock.calls).toEqual([[1]]);
});
