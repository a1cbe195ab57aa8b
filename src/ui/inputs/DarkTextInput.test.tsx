/*
 * Checks which border the dark field shows as its focus comes and goes while it is marked as
 * wrong.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderUi } from '@/ui/renderUi';
import { DarkTextInput } from './DarkTextInput';

test('the border of the focus wins over that of an error', () => {
  renderUi(<DarkTextInput errored placeholder="Name" placeholderTextColor="lime" testID="name" />);
  const input = screen.getByTestId('name');
  // The border belongs to the row, which is found two parents above the input.
  const border = (borderColor: string) => expect(input.parent?.parent).toHaveStyle({ borderColor });

  border('#ff3d3d');
  fireEvent(input, 'focus');
  border('#ff5a3c');
  fireEvent(input, 'blur');
  border('#ff3d3d');
  // The "lime" given above has no effect, because the field sets its own placeholder colour after
  // the caller's props.
  expect(input.props.placeholderTextColor).toBe('rgba(255,255,255, 0.3)');
});
