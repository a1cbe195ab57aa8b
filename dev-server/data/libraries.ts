/*
 * Builds the watchlists, started titles and ratings that seeded profiles begin with, dated back
 * from the time passed in.
 */
import type { Library, WatchingItem } from '../types.ts';

const HOUR = 60 * 60 * 1000;

interface Place {
  film?: string;
  /** Show, season and episode. */
  episode?: [show: string, season: number, episode: number];
  second: number;
  hoursAgo: number;
}

/**
 * An episode's ids are put together from its parts: ['tidewrack', 1, 2] gives the root tidewrack,
 * the parent tidewrack-s1 and the asset tidewrack-s1e2. A film has neither root nor parent and is
 * its own asset.
 */
function toItem({ film = '', episode, second, hoursAgo }: Place, now: number): WatchingItem {
  const [rootId, season, number] = episode ?? [];
  const parentId = rootId && `${rootId}-s${season}`;
  return {
    assetUuid: parentId ? `${parentId}e${number}` : film,
    rootId,
    parentId,
    currentSecond: second,
    finished: false,
    event: 'CLOSED',
    createdAt: new Date(now - hoursAgo * HOUR).toISOString(),
  };
}

/**
 * Started items are keyed by asset id, so if two places named the same asset, the later one would
 * win.
 */
function library(now: number, places: Place[], watchlist: string[], liked: string[]): Library {
  const items = places.map((place) => toItem(place, now));
  return {
    watchlist,
    watching: Object.fromEntries(items.map((item) => [item.assetUuid, item])),
    ratings: Object.fromEntries(liked.map((id) => [id, 'LIKE'])),
  };
}

/** What the seeded viewers did before today, so that their pages look lived in. */
export function seededLibraries(now: number): Record<string, Library> {
  // The keys are profile uuids from accounts.ts, not account uids. The other seeded profiles have
  // no entry here.
  return {
    'profile-tessa': library(
      now,
      [
        { film: 'gravel-saints', second: 24, hoursAgo: 20 },
        { episode: ['tidewrack', 1, 2], second: 37, hoursAgo: 44 },
        { film: 'ottoline-marsh', second: 9, hoursAgo: 90 },
      ],
      ['moth-hour', 'blue-hour-warsaw', 'house-of-vantar', 'chalk'],
      ['tidewrack'],
    ),
    'profile-anna': library(
      now,
      [
        { episode: ['house-of-vantar', 1, 1], second: 41, hoursAgo: 3 },
        { film: 'the-quiet-algorithm', second: 30, hoursAgo: 27 },
      ],
      ['keplers-children', 'gravel-saints', 'tidewrack'],
      ['house-of-vantar', 'the-quiet-algorithm'],
    ),
  };
}
