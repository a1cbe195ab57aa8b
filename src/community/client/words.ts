import pluralize from 'pluralize';
import { CommunityConfigs } from './holders';

export const WordAction = {
  firstLetterCapitalSingular: 'FIRST_LETTER_CAPITAL_SINGULAR',
  allCapitalSingular: 'ALL_CAPITAL_SINGULAR',
  allSmallSingular: 'ALL_SMALL_SINGULAR',
  firstLetterCapitalPlural: 'FIRST_LETTER_CAPITAL_PLURAL',
  allCapitalPlural: 'ALL_CAPITAL_PLURAL',
  allSmallPlural: 'ALL_SMALL_PLURAL',
} as const;
export type WordAction = (typeof WordAction)[keyof typeof WordAction];

export function pluralizeOrCapitalize(word: string, form: WordAction) {
  const counted = form.endsWith('PLURAL') ? pluralize.plural(word) : pluralize.singular(word);
  if (form.startsWith('ALL_CAPITAL')) return counted.toUpperCase();
  if (form.startsWith('ALL_SMALL')) return counted.toLowerCase();
  return counted.charAt(0).toUpperCase() + counted.slice(1);
}

/** The community's own word for a post, a comment or a like. Ask at each drawing: it is known after the start-up. */
export function communityWord(thing: 'post' | 'comment' | 'like', form: WordAction) {
  const words = CommunityConfigs.getCommunityConfigs('feed_metadata')?.value;
  const word = thing === 'like' ? words?.likeEntityVariable?.entityName : words?.[thing];
  return pluralizeOrCapitalize(word ?? thing, form);
}

/** "Post", or "Posts" for more than one. */
export const countedWord = (thing: 'post' | 'comment' | 'like', count: number) =>
  communityWord(
    thing,
    count > 1 ? WordAction.firstLetterCapitalPlural : WordAction.firstLetterCapitalSingular,
  );
