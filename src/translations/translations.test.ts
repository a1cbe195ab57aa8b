import { enTranslation } from './en';

interface Texts {
  [name: string]: string | Texts;
}

const flatten = (texts: Texts, path = ''): [string, string][] =>
  Object.entries(texts).flatMap(([name, text]) =>
    typeof text === 'string' ? [[path + name, text]] : flatten(text, `${path}${name}.`),
  );

test('every placeholder and every tag is complete', () => {
  const faulty = flatten(enTranslation).filter(([, text]) => {
    const withoutPlaceholders = text.replace(/{{ ?\w+ ?}}/g, '');
    const withoutTags = withoutPlaceholders.replace(/<(\w+)>[^<>]*<\/\1>/g, '');
    return text === '' || /[{}<>]/.test(withoutTags);
  });
  expect(faulty).toEqual([]);
});
