/*
 * Turns the seeded titles into a tree of shows, seasons and episodes and indexes every node by id.
 * All of it is built once, when the module loads, and is then shared by all callers, so entries
 * mustn't be changed. The exported titles list holds only top-level entries to browse, while
 * findEntry also reaches seasons, episodes and the refused titles.
 */
import { AssetType } from '../../src/common/asset.ts';
import { familyTitles } from '../data/familyTitles.ts';
import { films } from '../data/films.ts';
import { liveTitles } from '../data/liveTitles.ts';
import { refusedTitles } from '../data/refusals.ts';
import { shows } from '../data/shows.ts';
import type { Access, Episode, Season, Title } from '../data/titles.ts';

/** Anything with an id of its own: a title, a season or an episode. */
export interface Entry {
  id: string;
  type: AssetType;
  title: Title;
  access: Access;
  season?: Season;
  episode?: Episode;
  order?: number;
  parent?: Entry;
  children: Entry[];
}

/**
 * Ids come from positions counted from 1: the second episode of the first season of tidewrack is
 * tidewrack-s1e2. Reordering seasons or episodes in the data therefore changes their ids.
 */
function toEntry(title: Title): Entry {
  const show: Entry = { id: title.id, type: title.type, title, access: title.access ?? 'plan', children: [] };
  show.children = (title.seasons ?? []).map((season, index) => {
    const entry: Entry = {
      ...show,
      id: `${show.id}-s${index + 1}`,
      type: AssetType.SEASON,
      season,
      order: index + 1,
      parent: show,
    };
    // The spread hands down the title and season; access, parent and children are set anew, as an
    // episode may be open while its show isn't.
    entry.children = season.episodes.map((episode, position) => ({
      ...entry,
      id: `${entry.id}e${position + 1}`,
      type: AssetType.EPISODE,
      access: episode.access ?? show.access,
      episode,
      order: position + 1,
      parent: entry,
      children: [],
    }));
    return entry;
  });
  return show;
}

/** Turns several lists, each in order of popularity, into one. */
function shuffleTogether<T>(...lists: T[][]) {
  const rows = Math.max(...lists.map((list) => list.length));
  // Takes the first of each list, then the second of each: [a, b] and [c] give a, c, b. A list
  // that has run out adds nothing.
  return Array.from({ length: rows }, (_, row) => lists.flatMap((list) => list.slice(row, row + 1))).flat();
}

/** What a viewer can come across, the most popular first. */
export const titles = shuffleTogether(films, shows, familyTitles, liveTitles).map(toEntry);

const withChildren = (entry: Entry): Entry[] => [entry, ...entry.children.flatMap(withChildren)];

const entriesById = new Map(
  [...titles, ...refusedTitles.map(toEntry)].flatMap(withChildren).map((entry) => [entry.id, entry]),
);

export function findEntry(id: string) {
  return entriesById.get(id);
}

export function rootOf(entry: Entry): Entry {
  return entry.parent ? rootOf(entry.parent) : entry;
}

export function isLiveEntry({ type }: Entry) {
  return type === AssetType.LIVE_CHANNEL || type === AssetType.LIVE_EVENT;
}

/** The episode after this one, in the next season if need be. */
export function nextEpisode(entry: Entry) {
  // Joins the seasons into one list, so the last episode of season 1 is followed by the first of
  // season 2. Past the very last one the index finds undefined.
  const episodes = rootOf(entry).children.flatMap((season) => season.children);
  return entry.type === AssetType.EPISODE
    ? episodes[episodes.findIndex(({ id }) => id === entry.id) + 1]
    : undefined;
}
