// Takes the engine's plural rules away before the module loads, so that only its import can bring
// them back.
it('brings plural rules to phones, whose engine has none', () => {
  Reflect.deleteProperty(Intl, 'PluralRules');
  // An import at the top would run before the removal.
  require('./index');
  const rules = new Intl.PluralRules('pl');
  expect([1, 3, 7].map((count) => rules.select(count))).toEqual(['one', 'few', 'many']);
});
