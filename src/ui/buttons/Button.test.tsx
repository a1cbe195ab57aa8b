/*
 * Tests how buttons take presses, show loading and get their colours. The press table sends
 * `Button` and `LinkButton` through the same steps, with connectivity set in the store and the
 * notice read from a fake dialog. The look tests call `getButtonVariantStyles` directly with
 * made-up colours, so that each expected value shows where it came from.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ActivityIndicator } from 'react-native';
import { setAppOnline } from '@/core/settings/actions';
import { fakeDialog } from '@/platform/dialog/fake';
import { renderUi, testTheme } from '@/ui/renderUi';
import { Button } from './Button';
import { getButtonVariantStyles } from './buttonLook';
import { LinkButton } from './LinkButton';

const label = 'Watch';
const button = () => screen.getByRole('button', { name: label });

// The elements are just carriers of a type and its props; the test takes them apart and draws the
// control anew with its own `onPress` and label.
test.each([
  ['online', true, <Button key="" testID="watch" />, true],
  ['with unknown connectivity', undefined, <Button key="" testID="watch" />, true],
  ['offline', false, <Button key="" testID="watch" />, false],
  ['offline, when marked as usable there', false, <Button key="" testID="watch" enablePressOffline />, true],
  ['offline, as a link', false, <LinkButton key="" testID="watch" />, false],
])('a press %s', (_, isOnline, { type: Control, props }, acts) => {
  const onPress = jest.fn();
  const { store } = renderUi(
    <Control {...props} onPress={onPress}>
      {label}
    </Control>,
  );
  // The cast lets the undefined row through. It expects the press to act, because only an exact
  // `false` counts as offline.
  act(() => void store.dispatch(setAppOnline(isOnline as boolean)));
  fireEvent.press(screen.getByText(label));

  expect(onPress).toHaveBeenCalledTimes(acts ? 1 : 0);
  expect(fakeDialog.current()?.title).toBe(acts ? undefined : 'Connection error');
  // The notice is closed once with its button and once by dismissal, with a second press between
  // them. That second press opens it again only if the first closing reset the flag, and neither
  // way of closing may run the held-back action.
  if (!acts) {
    act(() => fakeDialog.press('OK'));
    expect(fakeDialog.current()).toBeUndefined();
    fireEvent.press(screen.getByText(label));
    act(() => fakeDialog.dismiss());
    expect(onPress).not.toHaveBeenCalled();
  }
});

test('a loading button shows that it works and takes no presses', () => {
  const onPress = jest.fn();
  renderUi(
    <Button testID="watch" loading onPress={onPress}>
      {label}
    </Button>,
  );
  expect(screen.UNSAFE_getByType(ActivityIndicator)).toBeTruthy();
  expect(screen.queryByText(label)).toBeNull();
  // The label is hidden while loading, yet `button()` still finds the control by name, since a
  // string child is also passed on as its accessibility label.
  expect(button()).toBeBusy();
  fireEvent.press(button());
  expect(onPress).not.toHaveBeenCalled();
});

const colors = { white100: 'white', white10: 'faint', black100: 'black', settingsBase: 'orange' };
const primary = { backgroundColor: 'blue', borderColor: 'navy', fontColor: 'yellow' };

// A look of the theme replaces the built-in one whole: grey `secondary` has neither border nor
// title colour, although `primary` defines both. Without its own look `secondary` falls back to
// `primary`, whereas `settings`, `transparent` and `warning` ignore it. In the last row `radius`
// is a number, not a look, so `primary` applies again.
test.each([
  ['secondary', {}, 'white', undefined, 'black'],
  ['secondary', { primary }, 'blue', 'navy', 'yellow'],
  ['secondary', { primary, secondary: { backgroundColor: 'grey' } }, 'grey', undefined, undefined],
  ['settings', { primary }, 'orange', undefined, 'white'],
  ['transparent', { primary }, 'transparent', 'faint', 'white'],
  ['warning', { primary }, 'red', undefined, 'white'],
  ['warning', { warning: { backgroundColor: 'pink' } }, 'pink', undefined, undefined],
  ['radius', { radius: 4, primary }, 'blue', 'navy', 'yellow'],
])('the look "%s" with the theme\'s looks %j', (variant, looks, backgroundColor, borderColor, titleColor) => {
  const look = getButtonVariantStyles(colors as never, looks, variant);
  expect(look).toEqual({
    container: { backgroundColor, borderColor, borderWidth: borderColor && 2 },
    titleColor,
  });
});

test('buttons can be read before any theme is known', () => {
  renderUi(<Button testID="watch">{label}</Button>, { theme: { fonts: testTheme.fonts } });
  expect(screen.getByText(label)).toHaveStyle({ color: 'rgba(0,0,0, 1)' });
});
