/*
 * Tests the select for small windows by press and by keyboard, and the accent colour that
 * `selectTheme` picks. The list is looked for under the id `mobile-select`, which the modal gets
 * as its wrapper, so a null there means closed.
 */
import { defaultTheme } from 'react-select';
import { find, findByTestId, press, pressKey, render } from '../testing/render';
import { MobileSelect } from './MobileSelect';
import { selectTheme } from './selectStyles';

/**
 * Values are the labels in lower case, so a mix-up of the two would show: "Second" has the value
 * "second".
 */
const options = ['First', 'Second', 'Third'].map((label) => ({ label, value: label.toLowerCase() }));

test('a choice in a small window closes the list; closing it by itself chooses nothing', () => {
  const onChange = jest.fn();
  const select = (value?: (typeof options)[0]) => (
    <MobileSelect options={options} value={value} defaultText="Choose" onChange={onChange} />
  );
  const { rerender } = render(select());
  const button = findByTestId('MobileSelect__button')!;
  expect(button.textContent).toBe('Choose');

  press(button);
  press('Close');
  expect(document.getElementById('mobile-select')).toBeNull();
  expect(onChange).not.toHaveBeenCalled();

  press(button);
  press('Second');
  // Exactly one call, so neither opening nor closing has added any.
  expect(onChange.mock.calls).toEqual([[options[1]]]);
  expect(document.getElementById('mobile-select')).toBeNull();
  // The component doesn't store the choice; the button's text changes only once the parent passes
  // the new value.
  rerender(select(options[1]));
  expect(button.textContent).toBe('Second');
});

test('the list of a small window goes by keyboard', () => {
  const onChange = jest.fn();
  render(<MobileSelect options={options} value={options[1]} onChange={onChange} labelIcon="☰" />);
  const button = find('☰');
  button.focus();
  press(button);
  expect(document.activeElement?.className).toBe('option selected');
  // From "Second" the arrow goes to "Third", and Tab wraps to the cross. ArrowUp then wraps back
  // to "Third", which Enter chooses.
  pressKey('ArrowDown');
  pressKey('Tab');
  expect(document.activeElement).toBe(find('Close'));
  pressKey('ArrowUp');
  pressKey('Enter');
  expect(onChange.mock.calls).toEqual([[options[2]]]);
  // Closing the list has returned the focus to the button that opened it.
  expect(document.activeElement).toBe(button);
  press(button);
  pressKey('Escape');
  expect(document.getElementById('mobile-select')).toBeNull();
});

// The third row has a base colour but none for settings: the accent then falls back to the default
// of react-select, not to `base`.
test.each([
  ['base', { colors: { base: 'gold', settingsBase: 'teal' } }, 'gold'],
  ['settings', { colors: { base: 'gold', settingsBase: 'teal' } }, 'teal'],
  ['settings', { colors: { base: 'gold' } }, '#2684FF'],
  ['base', undefined, '#2684FF'],
])('the accent of a %s select with the theme %j is %s', (type, theme, accent) => {
  expect(selectTheme(theme, type)(defaultTheme).colors).toEqual({
    ...defaultTheme.colors,
    primary: accent,
    primary25: '#F5F5F5',
    primary50: 'rgba(0,0,0,0.1)',
  });
});
