/*
 * Checks when SearchInput reports its text, using fake timers to step through the pause.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderUi } from '@/ui/renderUi';
import { SearchInput } from './SearchInput';

const onSearchChange = jest.fn();
const type = (text: string) => fireEvent.changeText(screen.getByTestId('Search__SearchInput'), text);
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => {
  // Comes before rendering, so that the timers the component sets are fake ones.
  jest.useFakeTimers();
  onSearchChange.mockClear();
  renderUi(<SearchInput onSearchChange={onSearchChange} />);
});
afterEach(() => jest.useRealTimers());

// The second key comes at 299 ms and restarts the pause, so the report is due at 599: nothing by
// 598, then 'fe' alone.
test('a text is reported once, 300 ms after its last key', () => {
  type('f');
  wait(299);
  type('fe');
  wait(299);
  expect(onSearchChange).not.toHaveBeenCalled();
  wait(1);
  expect(onSearchChange.mock.calls).toEqual([['fe']]);
});

// The long wait would let a leftover 'fe' through.
test('clearing the field is reported at once and drops what was waiting', () => {
  type('fe');
  fireEvent.press(screen.getByTestId('Search__CloseIconButton'));
  expect(screen.getByTestId('Search__SearchInput')).toHaveProp('value', '');
  wait(1000);
  expect(onSearchChange.mock.calls).toEqual([['']]);
});
