/*
 * Gives Polish for a `lang` of exactly 'pl', otherwise English.
 */
import type { Language } from './data/titles.ts';
import type { Request } from './types.ts';

export function languageOf({ headers }: Pick<Request, 'headers'>): Language {
  return headers.lang === 'pl' ? 'pl' : 'en';
}
