/*
 * Draws the description, the crew and the details panel on a test page, and checks what can be
 * read and pressed there. Most checks read the container's text, while presses go through the
 * helpers, which find a control by its name.
 */
import { AssetType } from '@/common/asset';
import { find, findAll, press, pressKey, render } from '../testing/render';
import { AssetInfoPanel } from './AssetInfoPanel';
import { Authors } from './Authors';
import { ExpandedText } from './ExpandedText';

/**
 * Finds rows by the plain class name "root", and joins label and values with a colon. A row with
 * an empty label therefore reads ": violence".
 */
const rows = (container: HTMLElement) =>
  Array.from(container.querySelectorAll('.root'), ({ children }) =>
    Array.from(children, ({ textContent }) => textContent).join(': '),
  );

// The default limit shows at its edge: 200 characters stay whole, and 201 are cut to 200 with a
// button after them.
test('shows the beginning of a long description until one asks for more', () => {
  const text = (length: number) => <ExpandedText text={'x'.repeat(length)} />;
  const { container, rerender } = render(text(200));
  expect(container.textContent).toBe('x'.repeat(200));
  rerender(text(201));
  expect(container.textContent).toBe(`${'x'.repeat(200)}... More`);
  press('More');
  expect(container.textContent).toBe(`${'x'.repeat(201)} Show less`);
  // Goes from a text to none in the same mounted component, which would fail if the early return
  // came before a hook.
  rerender(<ExpandedText />);
  expect(container.textContent).toBe('');
});

test('neither the toggle nor a link presses the row around a description', () => {
  const onClick = jest.fn();
  // One line break and one address near the beginning, then enough filler to pass the limit, so
  // that both the link and the toggle are drawn.
  const text = `Who is nominated:\nhttps://example.com/awards ${'x'.repeat(200)}`;
  const { container } = render(
    <div onClick={onClick}>
      <ExpandedText text={text} />
    </div>,
  );
  expect(container.querySelectorAll('br')).toHaveLength(1);
  const link = find('https://example.com/awards');
  expect([link.getAttribute('target'), link.getAttribute('rel')]).toEqual(['_blank', 'noopener noreferrer']);
  press(link);
  press('More');
  expect(onClick).not.toHaveBeenCalled();
});

test('puts the crew together by role', () => {
  // Each entry is a role and a name. The roles are mixed on purpose, since the rows must gather
  // "CAST" around the "STUNT_DOUBLE" between them.
  const authors = ['CAST Ann', 'STUNT_DOUBLE Bo', 'CAST Cy', 'CAST Di'].map((entry) => {
    const [type = '', name = ''] = entry.split(' ');
    return { type, name };
  });
  // The limit counts per role: of Ann, Cy and Di the first two remain, and Bo keeps a row of his
  // own.
  const { container, rerender } = render(<Authors authors={authors} limit={2} />);
  // A role without a text is called what the catalogue calls it.
  expect(rows(container)).toEqual(['Cast: Ann, Cy', 'Stunt_double: Bo']);
  // Without a handler no name may look as if it could be pressed.
  expect(container.querySelector('.clickable')).toBeNull();
  rerender(<Authors />);
  expect(container.textContent).toBe('');
});

test('the details lead to a search by what the catalogue calls things', () => {
  const moveToSearch = jest.fn();
  const asset = {
    id: 'film',
    type: AssetType.MOVIE,
    name: 'Film',
    crew: [{ type: 'CAST', name: 'Ann' }],
    year: 2021,
    moods: ['Dark', 'Epic'],
    genres: ['Drama'],
    censorships: { minAge: 16 },
    appropriatenessTags: ['violence'],
  };
  const { container, rerender } = render(<AssetInfoPanel asset={asset} moveToSearch={moveToSearch} />);
  expect(rows(container)).toEqual([
    'Cast: Ann',
    'Year of release: 2021',
    'Mood: Dark, Epic',
    'Genres: Drama',
    'Maturity rating: PG-16Some material may be inappropriate for children under 16',
    ': violence',
  ]);
  // All four can be found, as disabled values have the button role too, but the year and
  // "violence" must not reach the handler.
  for (const name of ['Ann', '2021', 'Epic', 'violence']) press(name);
  // Values are spans, so the keyboard works only through what `pressable` adds.
  pressKey('Enter', 'Drama');
  expect(moveToSearch.mock.calls).toEqual([['Ann'], ['Epic'], ['Drama']]);
  expect(findAll('2021')[0]?.getAttribute('aria-disabled')).toBe('true');

  const { id, type, name } = asset;
  // Zeros must leave no row, nor a "0" in the text.
  rerender(<AssetInfoPanel asset={{ id, type, name, year: 0, censorships: { minAge: 0 } }} />);
  expect(container.textContent).toBe('');
});
