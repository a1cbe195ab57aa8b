/*
 * Plays the part of the text layout, which no test environment does by itself: each made-up list
 * of lines goes to the component as a `textLayout` event, and the shown text tells where it was
 * cut. The order of layouts matters, since the component remembers its cut and the last layout it
 * refused.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { fakeLinks } from '@/platform/links/fake';
import { MoreText } from './MoreText';

const layOut = (...lines: string[]) =>
  fireEvent(screen.root, 'textLayout', { nativeEvent: { lines: lines.map((text) => ({ text })) } });

const link = 'https://example.com/a-film/in-three-parts';
const text = `One <<Ann|route://user_profile/ann>> two\n${link} and the end`;

test('a text of more lines is cut, until it is opened or another one comes', async () => {
  const { rerender } = render(<MoreText text={text} />);
  expect(screen.root).toHaveTextContent(`One @Ann two ${link} and the end`);
  layOut('One @Ann two', 'https://example.com/a-', 'film/in-three-parts and the end');
  expect(screen.queryByText('Read More')).toBeNull();

  // A fourth line is one too many: the signs of the first three are counted and the rest gives way
  // to the dots.
  layOut('One @Ann two', 'https://example.com/a-', 'film/in-', 'three-parts and');
  expect(screen.root).toHaveTextContent('One @Ann two https://example.com/a-film/in-...Read More');
  // What is left of the link doesn't lead elsewhere.
  await act(async () => fireEvent.press(screen.getByText('https://example.com/a-film/in-')));
  expect(fakeLinks.opened).toEqual([link]);

  fireEvent.press(screen.getByText('Read More'));
  expect(screen.root).toHaveTextContent(`One @Ann two ${link} and the end`);
  rerender(<MoreText text="Another text" />);
  expect(screen.root).toHaveTextContent('Another text');
});

test('another width cuts anew, but no layout is refused twice', () => {
  render(<MoreText text="a b c d e f" lines={2} isMoreDisabled />);
  layOut('a ', 'b ', 'c d');
  // The first line is still "a", as when the cut was made, so it stands.
  layOut('a', 'b...Read', 'More');
  expect(screen.root).toHaveTextContent('a b...Read More');
  // "a b..." is neither "a" nor "a...": the cut is dropped and the whole beginning laid out anew.
  layOut('a b...', 'Read More');
  layOut('a b c ', 'd e ', 'f');
  expect(screen.root).toHaveTextContent('a b c d e...Read More');
  // The same layout was refused before, so the new cut stays; otherwise cutting and refusing could
  // go on forever.
  layOut('a b...', 'Read More');
  fireEvent.press(screen.getByText('Read More'));
  expect(screen.root).toHaveTextContent('a b c d e...Read More');
});

test('blanks around a text are left out, and a long gap within it becomes a short one', () => {
  const gap = '\n'.repeat(5000);
  render(<MoreText text={`${gap}One${gap}two${gap}`} />);
  expect(screen.getByText(/^One\n{50}two$/, { normalizer: (text) => text })).toBeTruthy();
});

test('of a very long text only the beginning is laid out', () => {
  render(<MoreText text={'i'.repeat(5000)} lines={1} />);
  // One line gets 60 * (1 + 1) = 120 signs. A single reported line isn't too many, but 120 is less
  // than 5000, so it is cut there.
  layOut('i'.repeat(120));
  expect(screen.root).toHaveTextContent(`${'i'.repeat(120)}...Read More`);
});
