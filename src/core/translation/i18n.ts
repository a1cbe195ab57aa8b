import i18n from 'i18next';
import { initReactI18next } from 'react-i18next';
import { DEFAULT_USER_LANGUAGE } from '@/common/constants';
import { insist } from '@/core/api/insist';
import { enTranslation } from '@/translations/en';
import { USER_PREFERRED_LANGUAGE } from './deviceLanguage';

interface TextTree {
  [name: string]: string | TextTree;
}

const NAMESPACE = 'translation';

/** The plural forms by their numbers, where these don't follow the order zero, one, two, few, many, other. */
const formNumbers: Record<string, Record<string, number> | undefined> = {
  cy: { one: 0, two: 1, zero: 2, few: 2, many: 2, other: 2 },
  he: { one: 0, two: 1, many: 2, other: 3 },
  lv: { one: 0, other: 1, zero: 2 },
  mt: { one: 0, two: 1, few: 1, many: 2, other: 3 },
  sl: { other: 0, one: 1, two: 2, few: 3 },
};

i18n
  .use({
    type: 'languageDetector',
    detect: () => USER_PREFERRED_LANGUAGE,
  })
  .use(initReactI18next)
  .init({
    defaultNS: NAMESPACE,
    fallbackLng: DEFAULT_USER_LANGUAGE,
    // Texts are also looked up by genres and titles, which may hold a colon.
    nsSeparator: false,
    // Texts are held by their full keys: in a tree, one that is named like a group would replace all of it.
    keySeparator: false,
    interpolation: { escapeValue: false },
    // Ready when this module has loaded: the first screen already shows texts.
    initAsync: false,
    react: { bindI18nStore: 'added' },
  });
i18n.addResourceBundle('en', NAMESPACE, withPluralForms('en', enTranslation));

export { i18n };

/** The app's own texts beside the English ones, fetched when their language is first spoken. */
const otherLanguages: Record<string, (() => Promise<TextTree>) | undefined> = {
  pl: async () => (await import('@/translations/pl')).plTranslation,
};

/** Whether the app itself speaks a language, even before the server has been asked. */
export const hasOwnTexts = (language: string | undefined) =>
  language === DEFAULT_USER_LANGUAGE || (language !== undefined && language in otherLanguages);

/** Does nothing once they are there. */
export async function loadTexts(language = i18n.language) {
  const load = otherLanguages[language];
  if (!load) return;
  otherLanguages[language] = undefined;
  try {
    const texts = withPluralForms(language, await insist(load));
    // What the server words differently may already be there, and stays.
    i18n.addResourceBundle(language, NAMESPACE, texts, true, false);
  } catch {
    otherLanguages[language] = load;
  }
}

i18n.on('languageChanged', loadTexts);
loadTexts(i18n.language);

/** Adds texts, given by their full dotted keys, to a language; whatever isn't a text is skipped. */
export function addTranslations(language: string, dictionary: Record<string, unknown>) {
  const texts = Object.fromEntries(Object.entries(dictionary).filter(([, text]) => typeof text === 'string'));
  i18n.addResourceBundle(language, NAMESPACE, withPluralForms(language, texts as TextTree));
}

/**
 * All texts by their full keys. They number their plural forms, mostly from 0 for "one"; with two forms the second is
 * called "_plural". The library has names for them. Where a language tells more forms apart than a text has, as for
 * fractions, the last one serves.
 */
function withPluralForms(language: string, texts: TextTree, group = ''): Record<string, string> {
  const suffixes: string[] = i18n.services.pluralResolver.getSuffixes(language);
  const forms = suffixes.map((suffix, index) => ({
    suffix,
    number: formNumbers[language]?.[suffix.slice(1)] ?? index,
  }));
  const all: Record<string, string> = {};
  for (const [name, text] of Object.entries(texts).sort(([one], [other]) => (one < other ? -1 : 1))) {
    const key = group + name;
    if (typeof text !== 'string') {
      Object.assign(all, withPluralForms(language, text, `${key}.`));
      continue;
    }
    all[key] = text;
    const [, stem, form] = /^(.+)_(plural|\d)$/.exec(key) ?? [];
    if (!form) continue;
    const first = form === 'plural' ? 1 : Number(form);
    for (const { suffix, number } of forms) if (number >= first) all[stem + suffix] = text;
  }
  return all;
}
