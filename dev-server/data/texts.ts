import { interests } from './settings.ts';
import { genres, type Language, moods } from './titles.ts';

type Dictionary = Record<string, string>;

const advice: Record<string, Record<Language, string>> = {
  violence: { en: 'Violence', pl: 'Przemoc' },
  fear: { en: 'Frightening scenes', pl: 'Straszne sceny' },
  language: { en: 'Strong language', pl: 'Wulgarny język' },
};

/** Names that come from the catalogue. Clients look some of them up in lower case, some as they are written. */
function catalogueTexts(language: Language): Dictionary {
  const names = { genre: genres, mood: moods };
  const texts: Dictionary = {};
  for (const [family, polishNames] of Object.entries(names)) {
    for (const [name, polishName] of Object.entries(polishNames)) {
      const text = language === 'pl' ? polishName : name;
      texts[`${family}.${name}`] = text;
      texts[`${family}.${name.toLowerCase()}`] = text;
    }
  }
  for (const [tag, text] of Object.entries(advice)) texts[`moderation.${tag}`] = text[language];
  for (const [interest, { name }] of Object.entries(interests))
    texts[`interest.${interest}`] = name[language];
  return texts;
}

/** The translation files by language code: full dotted keys, one text each. The client has all other texts. */
export const texts: Record<string, Dictionary | undefined> = {
  en: catalogueTexts('en'),
  pl: catalogueTexts('pl'),
};
