/*
 * Checks the English and Polish texts for broken placeholders and tags, and then that both
 * languages use the same ones, on trees flattened to dotted keys.
 */
import { enTranslation } from './en';
import { plTranslation } from './pl';

interface Texts {
  [name: string]: string | Texts;
}

/**
 * For example, { a: { b: 'x' } } becomes [['a.b', 'x']].
 */
const flatten = (texts: Texts, path = ''): [string, string][] =>
  Object.entries(texts).flatMap(([name, text]) =>
    typeof text === 'string' ? [[path + name, text]] : flatten(text, `${path}${name}.`),
  );

test.each([
  ['English', enTranslation],
  ['Polish', plTranslation],
])('every placeholder and every tag of the %s texts is complete', (_, texts) => {
  const faulty = flatten(texts).filter(([, text]) => {
    // Whole placeholders go first, then tag pairs; a brace or bracket still left is a fault.
    // '<1>{{date}}</1>' shrinks to nothing and passes, '{{date}' stays and fails.
    const withoutPlaceholders = text.replace(/{{ ?\w+ ?}}/g, '');
    const withoutTags = withoutPlaceholders.replace(/<(\w+)>[^<>]*<\/\1>/g, '');
    return text === '' || /[{}<>]/.test(withoutTags);
  });
  expect(faulty).toEqual([]);
});

test('a Polish text has the placeholders and tags of its English twin', () => {
  // Order and repetition don't count. A key without a Polish text yields no marks, so it shows up
  // if its English twin has some.
  const marks = (text = '') => [...new Set(text.match(/{{ ?\w+ ?}}|<\w+>/g))].sort();
  const polish = Object.fromEntries(flatten(plTranslation));
  const differing = flatten(enTranslation).filter(
    ([key, text]) => `${marks(text)}` !== `${marks(polish[key])}`,
  );
  expect(differing).toEqual([]);
});
