/*
 * Guards the language and country tables against duplicates, disorder and lost entries.
 */
import { countries, getCountryByCode } from './countries';
import { languages } from './languages';

test('every language and country stands in its table once, in order', () => {
  const codes = languages.map(({ alpha3 }) => alpha3);
  // The set drops repeated codes and the sort orders the rest, so one comparison finds both
  // faults.
  expect(codes).toEqual([...new Set(codes)].sort());
  expect(new Set(languages.map(({ alpha2 }) => alpha2)).size).toBe(184);

  // By character code "Å" sorts behind "Z".
  const names = countries.map(({ name }) => name.replace('Å', 'A'));
  expect(names).toEqual([...names].sort());
  expect(new Set(countries.map(({ code }) => code)).size).toBe(244);
});

test('a country is found by its exact code', () => {
  expect(['PL', 'AN', 'pl', 'SS', ''].map((code) => getCountryByCode(code)?.name)).toEqual([
    'Poland',
    'Netherlands Antilles',
    undefined,
    undefined,
    undefined,
  ]);
});
