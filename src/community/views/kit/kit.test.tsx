/*
 * Checks the kit's buttons, icons, pictures and text field by what a user sees and does: the tests
 * fire presses, load and error events or typing, then read the screen or the calls that a handler
 * got. Several render once and then rerender with other props, which shows what a component keeps
 * in its own state and what it takes anew from its props. One table runs the same steps over many
 * edits of a text with mentions.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image, StyleSheet } from 'react-native';
import { setAppOnline } from '@/core/settings/actions';
import { renderUi } from '@/ui/renderUi';
import { MEDIA_FETCH_ERROR } from '../../client/constants';
import { CancelButton } from './CancelButton';
import { CXButton } from './CXButton';
import { CXIcon } from './CXIcon';
import { CXImage } from './CXImage';
import { CXInputText } from './CXInputText';
import { CXProfilePicture } from './CXProfilePicture';

test('a button with a state turns it at each press, and shows only what it has for it', () => {
  const onTap = jest.fn();
  const props = {
    testID: 'Post__FollowButton',
    onTap,
    text: { children: 'Follow' },
    activeText: { children: 'Following' },
  };
  const { rerender } = render(<CXButton {...props} isActive={false} />);
  // isActive sets only the first state: though it is true now, the button still shows Follow, and
  // the next press looks for that.
  rerender(<CXButton {...props} isActive />);
  fireEvent.press(screen.getByText('Follow'));
  fireEvent.press(screen.getByText('Following'));
  expect(screen.getByText('Follow')).toBeTruthy();

  rerender(<CXButton {...props} isClickable={false} />);
  fireEvent.press(screen.getByText('Follow'));
  // The two presses from before: the one on the button that isn't clickable adds none.
  expect(onTap).toHaveBeenCalledTimes(2);

  // Active from the start but without an activeText: the ordinary text doesn't fill in for it.
  render(<CXButton testID="Post__FollowButton" isActive text={{ children: 'Follow' }} />);
  expect(screen.queryByText('Follow')).toBeNull();
});

test("a host's own handler comes after the removal, and not without one", () => {
  const calls: string[] = [];
  const onTap = () => calls.push('host');
  const { rerender } = render(<CancelButton onTap={onTap} onCancel={() => calls.push('removal')} />);
  fireEvent.press(screen.getByRole('button'));
  // With no onCancel the press ends before onTap, so the list keeps just the two entries of the
  // first press.
  rerender(<CancelButton onTap={onTap} />);
  fireEvent.press(screen.getByRole('button'));
  expect(calls).toEqual(['removal', 'host']);
});

test("a host's picture takes a drawing's place; two pictures at once are refused", () => {
  render(<CXIcon drawing="Bookmark" iconUrl="https://host/saved.png" width={20} iconStyle={{ width: 40 }} />);
  const { source, style } = screen.UNSAFE_getByType(Image).props;
  expect(source).toEqual({ uri: 'https://host/saved.png' });
  // The width property of 20 wins over the 40 in iconStyle, and there is a height though none was
  // given.
  expect(StyleSheet.flatten(style)).toMatchObject({ width: 20, height: 25 });

  // React logs what is thrown while rendering; this keeps the expected error out of the test's
  // output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => render(<CXIcon assetPath={1} iconUrl="https://host/saved.png" />)).toThrow(
    'Property iconUrl and assetPath can not exist together.',
  );
});

test('initials stand in for a face that is missing or fails to load', () => {
  const { rerender } = render(<CXProfilePicture imageUrl="gone.png" fallbackText={{ children: 'AN' }} />);
  expect(screen.queryByText('AN')).toBeNull();
  fireEvent(screen.UNSAFE_getByType(Image), 'error');
  expect(screen.getByText('AN')).toBeTruthy();
  // The failure belongs to gone.png, so a new address gets its own try and the initials go.
  rerender(<CXProfilePicture imageUrl="new.png" fallbackText={{ children: 'AN' }} />);
  expect(screen.queryByText('AN')).toBeNull();
});

test('a picture takes its own shape, and comes back with the connection', () => {
  const { store } = renderUi(<CXImage imageUrl="harbour.png" />);
  const picture = () => screen.UNSAFE_getByType(Image);
  // 300 by 200 is a ratio of 1.5, inside the 0.8 to 1.91 that keepShape leaves as it is.
  fireEvent(picture(), 'load', { nativeEvent: { source: { width: 300, height: 200 } } });
  expect(picture().parent?.parent).toHaveStyle({ aspectRatio: 1.5 });

  // The load fails while offline and the connection returns after that: both are needed for the
  // picture to be tried again.
  act(() => store.dispatch(setAppOnline(false)));
  fireEvent(picture(), 'error');
  expect(screen.getByText(MEDIA_FETCH_ERROR)).toBeTruthy();
  act(() => store.dispatch(setAppOnline(true)));
  expect(picture()).toBeTruthy();
  // Refused while online: not asked for again and again.
  fireEvent(picture(), 'error');
  expect(screen.getByText(MEDIA_FETCH_ERROR)).toBeTruthy();
});

const ann = '@[Ann](user_profile/ann)';

test.each([
  // [value, cursor, the field's text after the key, the new value]
  ['a backspace as the first key', `Hi ${ann}`, undefined, 'Hi @An', 'Hi '],
  ['a backspace behind a mention', `Hi ${ann} there`, 7, 'Hi @An there', 'Hi  there'],
  ['the first word', `${ann} there`, 4, '@An there', ' there'],
  ['a backspace inside', ann, 3, '@An', '@An'],
  ['the delete key behind it', `${ann} there`, 4, '@Annthere', `${ann}there`],
  ['a long text', `${'word '.repeat(60)}${ann}`, 304, `${'word '.repeat(60)}@An`, 'word '.repeat(60)],
  ['typing', `Hi ${ann}`, 7, 'Hi @Ann!', `Hi ${ann}!`],
  ['a long paste', ann, 4, `@Ann${'x'.repeat(300)}`, `${ann}${'x'.repeat(300)}`],
])('mentions stay or go whole: %s', (_, value, cursor, typed, expected) => {
  const onType = jest.fn();
  render(
    <CXInputText inputText={value} onType={onType} partTypes={[{ trigger: '@' }]} placeholderText="Say" />,
  );
  const field = screen.getByLabelText('Say');
  // The first row sends no selection event, as when a key comes before the cursor has ever moved.
  if (cursor !== undefined) {
    fireEvent(field, 'selectionChange', { nativeEvent: { selection: { start: cursor, end: cursor } } });
  }
  fireEvent.changeText(field, typed);
  expect(onType).toHaveBeenLastCalledWith(expected);
});

test('a field without mentions passes on what is typed', () => {
  const onType = jest.fn();
  // Without partTypes the markup is ordinary text, so the field displays it as it stands and can
  // be found by it.
  render(<CXInputText inputText={ann} onType={onType} placeholderText="Search..." />);
  fireEvent.changeText(screen.getByDisplayValue(ann), `${ann}!`);
  expect(onType).toHaveBeenCalledWith(`${ann}!`);
});
