/*
 * Tests the device language and the shared `i18n` instance, chiefly how texts added at run time
 * mix with the app's own. The tests add texts for a language, switch to it and compare the
 * results. Added texts stay in the instance from one test to the next; only the language is set
 * back.
 */
import { act, render, screen } from '@testing-library/react-native';
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';
import { fakeDevice } from '@/platform/device/fake';
import { getUserLanguage } from './deviceLanguage';
import { addTranslations, i18n } from './i18n';

function Button() {
  return <Text>{useTranslation().t('common.watch')}</Text>;
}

afterEach(() => i18n.changeLanguage('en'));

test.each([
  ['pl_PL', 'pl'],
  ['en-GB', 'en-gb'],
  [undefined, undefined],
])('a device set to %s speaks %s', (locale, language) => {
  // Only an underscore separates the region: `pl_PL` is cut to `pl`, while `en-GB` stays whole and
  // is just lowercased.
  fakeDevice.set({ locale });
  expect(getUserLanguage()).toBe(language);
});

test('a screen takes over texts of the server as soon as they arrive', () => {
  render(<Button />);
  expect(screen.getByText(i18n.t('common.watch'))).toBeTruthy();
  // The dotted key is the one that counts; the nested object beside it has no effect. The `&` must
  // come out unescaped.
  act(() => addTranslations('en', { 'common.watch': 'Press & enjoy', common: { watch: 'No text' } }));
  expect(screen.getByText('Press & enjoy')).toBeTruthy();
});

test('texts belong to the language that they were fetched for; English stands in for the rest', async () => {
  addTranslations('cs', { 'genre.sport': 'Sportovní', 'orderSummary.billed': 'Platba' });
  // The Czech text must not leak into English, so the default passed in the call is used.
  expect(i18n.t('genre.sport', 'Sport')).toBe('Sport');
  await i18n.changeLanguage('cs');
  expect(i18n.t('genre.sport', 'Sport')).toBe('Sportovní');
  expect(i18n.t('common.close')).toBe('Close');
  // A key unknown in both languages comes back as itself.
  expect(i18n.t('genre.unheard')).toBe('genre.unheard');
  // A text without plural forms is used even when a count is given.
  expect(i18n.t('orderSummary.billed', { count: 5 })).toBe('Platba');
});

// The app keeps `close` inside `common`. A text stored at `common` would replace that whole group,
// and one at `common.close.now` would turn the text `common.close` into a group.
test.each(['common', 'common.close.now', ''])(
  'a text of the server called "%s" hides no other',
  async (key) => {
    for (const language of ['en', 'cs']) {
      addTranslations(language, { [key]: 'Odd' });
      await i18n.changeLanguage(language);
      expect(i18n.t('common.close')).toBe('Close');
    }
  },
);

test('the app speaks Polish by itself, and leaves alone what the server has worded before', async () => {
  // Added before the switch to Polish, so the app's own Polish texts must not overwrite it.
  addTranslations('pl', { 'common.yes': 'Jasne' });
  render(<Button />);
  await act(() => i18n.changeLanguage('pl'));
  // `findByText` keeps looking for a while, so the Polish text need not be there at the first
  // look.
  expect(await screen.findByText('Oglądaj')).toBeTruthy();
  expect(i18n.t('common.yes')).toBe('Jasne');
  const billed = [1, 3, 5].map((count) => i18n.t('orderSummary.billed', { count, interval: 'mies.' }));
  expect(billed).toEqual(['Płatność co 1 mies.', 'Płatność co 3 mies.', 'Płatność co 5 mies.']);
  const days = () => [1, 2, 7].map((count) => i18n.t('payment.days', { count }));
  expect(days()).toEqual(['dzień', 'dni', 'dni']);
  // The plain key serves 1, `_1` serves 2 and `_2` serves 7.
  addTranslations('pl', { 'payment.days': 'doba', 'payment.days_1': 'doby', 'payment.days_2': 'dób' });
  expect(days()).toEqual(['doba', 'doby', 'dób']);
});

test('plural forms follow the count, also when the server replaces them', () => {
  const counted = () => [0, 1, 2].map((count) => i18n.t('test.seats', { count }));
  addTranslations('en', { 'test.seats': '{{ count }} seat', 'test.seats_plural': '{{count}} seats' });
  expect(counted()).toEqual(['0 seats', '1 seat', '2 seats']);
  // Replaces the plural alone; the singular added before stays. In English 0 takes the plural.
  addTranslations('en', { 'test.seats_plural': '{{count}} places' });
  expect(counted()).toEqual(['0 places', '1 seat', '2 places']);
  expect(i18n.t('test.seats_plural', { count: 3 })).toBe('3 places');
});

// The first list holds the forms by number, the second the results for 1, 2, 5 and 10. Slovenian
// starts with the form for 5 and 10, then those for 1 and 2; its fourth form is not reached by
// these counts. Japanese has one form for all.
test.each([
  ['pl', ['miejsce', 'miejsca', 'miejsc'], ['miejsce', 'miejsca', 'miejsc', 'miejsc']],
  ['cs', ['místo', 'místa', 'míst'], ['místo', 'místa', 'míst', 'míst']],
  ['ru', ['место', 'места', 'мест'], ['место', 'места', 'мест', 'мест']],
  ['ja', ['席'], ['席', '席', '席', '席']],
  ['lv', ['vieta', 'vietas', 'vietu'], ['vieta', 'vietas', 'vietas', 'vietu']],
  ['sl', ['sedežev', 'sedež', 'sedeža', 'sedeži'], ['sedež', 'sedeža', 'sedežev', 'sedežev']],
])('the server numbers the plural forms of %s in their order', async (language, forms, counted) => {
  addTranslations(language, Object.fromEntries(forms.map((text, index) => [`seats_${index}`, text])));
  await i18n.changeLanguage(language);
  expect([1, 2, 5, 10].map((count) => i18n.t('seats', { count }))).toEqual(counted);
});
