/*
 * Narrows the catalogue to what a viewer may see and asked for, then puts it in order. `search`
 * filters first, scores what is left against the query with `relevance`, and lets a sort field
 * have the last word. The query and the names go through the same `wordsOf`, so that they can be
 * compared as plain text.
 */
import type { Filters } from '../data/collections.ts';
import { refusedTitles } from '../data/refusals.ts';
import type { Language } from '../data/titles.ts';
import type { Viewer } from '../types.ts';
import { type Entry, findEntry, titles } from './entries.ts';
import { isSuitable } from './rights.ts';

export interface SearchQuery extends Filters {
  query?: string;
  types?: string[];
  sortField?: string;
  sortOrder?: string;
}

/** Lower case without accents and apostrophes, so that "zolw" finds "Żółw" and "keplers" "Kepler’s". */
export function fold(text: string) {
  // NFD splits “Ż” into a Z and a mark, which the next step drops; “ł” doesn't come apart, so it
  // is replaced by hand.
  return text
    .normalize('NFD')
    .replace(/[\p{M}'’]/gu, '')
    .replace(/ł/gi, 'l')
    .toLowerCase();
}

const wordsOf = (text: string) =>
  fold(text)
    .replace(/[^\p{L}\p{N}]+/gu, ' ')
    .trim();

/**
 * The space before both sides ties a match to the start of a word: “port” is in “old port” but not
 * in “airport”. The query must have been through `wordsOf` already.
 */
const startsWord = (text: string, query: string) => ` ${wordsOf(text)}`.includes(` ${query}`);

/** How well a title answers a query; 0 when it doesn't. */
function relevance({ title }: Entry, query: string, language: Language) {
  // Every text starts with an empty one, so a query of mere punctuation, which `wordsOf` empties,
  // would otherwise score 6.
  if (!query) return 0;
  const names = Object.values(title.name).map(wordsOf);
  const people = Object.values(title.crew ?? {});
  const episodes = (title.seasons ?? []).flatMap((season) => season.episodes);
  // Highest first, as `find` takes the first that holds: “night” gives “The Night Train” 5, not 6.
  const scores: [number, boolean][] = [
    [6, names.some((name) => name.startsWith(query))],
    [5, names.some((name) => startsWord(name, query))],
    [4, people.some((names) => startsWord(names, query))],
    [3, title.genres.some((genre) => fold(genre).startsWith(query))],
    [2, episodes.some(({ name }) => startsWord(name[language], query))],
    [1, startsWord(title.description?.[language] ?? '', query)],
  ];
  return scores.find(([, holds]) => holds)?.[0] ?? 0;
}

/**
 * No wish or an empty one lets everything pass, and one match among several is enough.
 */
const sharesOne = (wanted: string[] | undefined, held: readonly string[]) =>
  !wanted?.length || wanted.some((value) => held.includes(value));

export function passes({ title }: Entry, { genres, moods, audios, subtitles }: Filters) {
  return (
    sharesOne(genres, title.genres) &&
    sharesOne(moods, title.moods ?? []) &&
    sharesOne(audios, title.audio ?? ['en']) &&
    sharesOne(subtitles, title.subtitles ?? ['en', 'pl'])
  );
}

/** Nobody comes across these by a genre or by half a word. */
const REFUSED = /^(refused|odmowa)\b/;
const refused = refusedTitles.map(({ id }) => findEntry(id)).filter((entry) => entry !== undefined);

/** All that a viewer can find, in the order asked for; without a query the most popular first. */
export function search(wanted: SearchQuery, viewer: Viewer, language: Language) {
  const isAsked = Boolean(wanted.query?.trim());
  const query = wordsOf(wanted.query ?? '');
  const inReach = [...titles, ...(REFUSED.test(query) ? refused : [])].filter(
    (entry) =>
      isSuitable(entry, viewer) && passes(entry, wanted) && sharesOne(wanted.types, [entry.title.type]),
  );
  // Sorting is stable, so equal scores keep the catalogue's order, and equal names or years below
  // keep this one.
  const found = isAsked
    ? inReach
        .map((entry) => ({ entry, score: relevance(entry, query, language) }))
        .filter(({ score }) => score > 0)
        .sort((a, b) => b.score - a.score)
        .map(({ entry }) => entry)
    : inReach;

  const direction = wanted.sortOrder === 'DESC' ? -1 : 1;
  if (wanted.sortField === 'NAME') {
    const { compare } = new Intl.Collator(language);
    found.sort((a, b) => direction * compare(a.title.name[language], b.title.name[language]));
  }
  // A title without a year counts as 0 and so comes first, unless the order is DESC.
  if (wanted.sortField === 'YEAR')
    found.sort((a, b) => direction * ((a.title.year ?? 0) - (b.title.year ?? 0)));
  return found;
}
