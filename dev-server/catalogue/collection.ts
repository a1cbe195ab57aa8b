/*
 * Resolves collections into the titles that a viewer may see, either from a fixed list of ids or
 * by running a search with the collection's filters.
 */
import { type CollectionData, collections } from '../data/collections.ts';
import type { Language } from '../data/titles.ts';
import type { Viewer } from '../types.ts';
import { type Entry, findEntry } from './entries.ts';
import { isSuitable } from './rights.ts';
import { search } from './search.ts';

/**
 * Keeps the order of the ids, and silently drops those that name no entry or are too old for the
 * profile.
 */
export function suitableEntries(ids: string[], viewer: Viewer) {
  return ids
    .map(findEntry)
    .filter((entry): entry is Entry => entry !== undefined && isSuitable(entry, viewer));
}

export function findCollection(id: string): CollectionData | undefined {
  // An id such as "constructor" would otherwise find what every object inherits.
  return Object.hasOwn(collections, id) ? collections[id] : undefined;
}

/** The titles that a viewer may come across in it. */
export function entriesOf({ titles, filters }: CollectionData, viewer: Viewer, language: Language) {
  // A fixed list wins over filters. With neither, the search runs unfiltered.
  return titles ? suitableEntries(titles, viewer) : search(filters ?? {}, viewer, language);
}

export function linkOf({ link }: CollectionData, id: string) {
  if (!link) return undefined;
  // Either the collection's own id, or the page that its link names.
  return link === 'COLLECTION' ? { type: link, uuid: id } : { type: 'CUSTOM_PAGE', uuid: link.page };
}
