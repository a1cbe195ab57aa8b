/*
 * These tests drive a controlled four-cell code field through typing and cell presses. A small
 * stateful wrapper owns the value, so each change comes back to the field as it would in a form,
 * while a shared mock records what was asked for. Cells are looked up with hidden elements
 * included.
 */
import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { renderUi } from '@/ui/renderUi';
import { CodeInput } from './CodeInput';

const setValue = jest.fn();

function Code({
  initial = '',
  masked = false,
  error,
}: {
  initial?: string;
  masked?: boolean;
  error?: string;
}) {
  const [value, set] = useState(initial);
  // The mock both records a call and passes it to this state's setter, so the next keystroke
  // builds on the last one.
  setValue.mockImplementation(set);
  return (
    <CodeInput value={value} setValue={setValue} cellCount={4} masked={masked} error={error} testID="code" />
  );
}

/** The cells are for the eye alone: a screen reader reads the text that lies over them. */
const painted = { includeHiddenElements: true };

// `mockClear` drops the recorded calls only; the wrapper sets the implementation anew on each
// render.
beforeEach(() => setValue.mockClear());

test('the code fills its cells and takes no more characters', async () => {
  renderUi(<Code initial="12" />);
  await userEvent.type(screen.getByTestId('code'), '345');
  expect(setValue).toHaveBeenLastCalledWith('1234');
  expect(screen.getByText('4', painted)).toBeTruthy();
  expect(screen.queryByText('5', painted)).toBeNull();
});

test.each([
  ['1', ''],
  ['3', '12'],
])('a press on the cell with %s keeps what stands before it', (character, kept) => {
  renderUi(<Code initial="1234" />);
  fireEvent.press(screen.getByText(character, painted));
  expect(setValue).toHaveBeenCalledWith(kept);
});

test('what is typed after a wrong code begins the next one', async () => {
  renderUi(<Code initial="1234" error="Wrong" />);
  // The first key makes "12345", which is cut to "5"; the second adds to that and gives "56".
  await userEvent.type(screen.getByTestId('code'), '56');
  expect(setValue).toHaveBeenLastCalledWith('56');
});

test('a masked code never stands on the screen', () => {
  renderUi(<Code initial="12" masked />);
  expect(screen.queryByText('1', painted)).toBeNull();
  // Two dots for two characters in four cells: the empty cells get none.
  expect(screen.getAllByText('•', painted)).toHaveLength(2);
});
