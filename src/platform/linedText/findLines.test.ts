/*
 * Tests `findLines` without a browser, on places computed from given lines. `layOut` also notes
 * which signs were asked about, so the cost can be checked as well as the split.
 */
import { findLines } from './findLines';

/** Lays a text out as the given lines; the signs in `hidden` take no place. */
function layOut(lines: string[], hidden = '') {
  const text = lines.join('');
  const asked: number[] = [];
  const placeOf = (index: number) => {
    asked.push(index);
    const line = lines.findIndex((_, at) => index < lines.slice(0, at + 1).join('').length);
    // Tops within a line differ by up to 2, so comparing them alone would find lines that aren't
    // there.
    return hidden.includes(text[index] ?? '')
      ? undefined
      : { top: line * 20 + (index % 3), bottom: line * 20 + 18 };
  };
  return { text, asked, placeOf };
}

// In the third case the blank at index 6 has no place and takes that of the "e" after it, so it
// opens the second line.
test.each([
  ['one line', ['Short'], '', ['Short']],
  ['wrapped words', ['to the ', 'end of ', 'it'], '', ['to the ', 'end of ', 'it']],
  ['blanks that take no place', ['to the ', 'end'], ' ', ['to the', ' end']],
  ['an empty line', ['a\n', '\n', 'b'], '', ['a\n', '\n', 'b']],
  ['nothing but blanks', ['  '], ' ', ['  ']],
])('%s', (_, lines, hidden, expected) => {
  const { text, placeOf } = layOut(lines, hidden);
  expect(findLines(text, 10, placeOf)).toEqual(expected);
});

// Halving 2000 signs takes at most 11 questions, and one more finds the line's own place: 48 at
// most for four lines.
test('of a long text only some signs are looked at, and no further lines than asked for', () => {
  const { text, asked, placeOf } = layOut(Array(50).fill('x'.repeat(40)));
  expect(findLines(text, 4, placeOf)).toHaveLength(4);
  expect(asked.length).toBeLessThan(60);
});
