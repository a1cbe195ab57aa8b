/*
 * Answers for single titles, for what follows or resembles them, and for the genres and moods on
 * offer. Lookups by id and lists share one test of suitability, so a title kept from a viewer is
 * answered like an unknown one and adds nothing to recommendations or filters. Whole and listed
 * assets come from a maker built for the request and its context.
 */
import { type Entry, findEntry, nextEpisode, titles } from '../catalogue/entries.ts';
import { isSuitable } from '../catalogue/rights.ts';
import { assetMaker } from '../catalogue/toAsset.ts';
import { genres, moods } from '../data/titles.ts';
import { refuse } from '../refuse.ts';
import type { Request, Routes, Viewer } from '../types.ts';

const RECOMMENDED = 12;

/**
 * A shared genre weighs twice as much as a shared mood: two genres and one mood in common give 2 *
 * 2 + 1 = 5. A title without moods counts as having none.
 */
function likeness(a: Entry, b: Entry) {
  const shared = (own: readonly string[] = [], other: readonly string[] = []) =>
    own.filter((value) => other.includes(value)).length;
  return 2 * shared(a.title.genres, b.title.genres) + shared(a.title.moods, b.title.moods);
}

const suitableTitles = (viewer: Viewer) => titles.filter((entry) => isSuitable(entry, viewer));

/** A child who comes by an address, or back to a parent's page, finds no title for adults there. */
function findSuitable({ params, viewer }: Request) {
  const entry = findEntry(params.id ?? '');
  return entry && isSuitable(entry, viewer) ? entry : undefined;
}

export const routes: Routes = {
  'GET /asset/v2/:id': (request, context) => {
    const entry = findSuitable(request);
    return entry ? { body: assetMaker(request, context).toWhole(entry) } : refuse(404, 'asset/not-found');
  },

  'GET /asset/:id/watch': ({ params: { id = '' } }) => {
    const entry = findEntry(id);
    if (!entry) return refuse(404, 'asset/not-found');
    const next = nextEpisode(entry);
    return { body: next ? { nextAsset: { uuid: next.id } } : {} };
  },

  'GET /asset/:id/recommendation': (request, context) => {
    const entry = findSuitable(request);
    if (!entry) return refuse(404, 'asset/not-found');
    // Comparing title objects, not ids, leaves out each entry that belongs to the same title.
    // Those with nothing in common go too, so the list can be shorter than the limit or empty.
    // Equal scores keep the order of the catalogue.
    const alike = suitableTitles(request.viewer)
      .filter((other) => other.title !== entry.title && likeness(entry, other) > 0)
      .sort((a, b) => likeness(entry, b) - likeness(entry, a))
      .slice(0, RECOMMENDED);
    return { body: { assets: alike.map(assetMaker(request, context).toListed) } };
  },

  'GET /genre': ({ viewer }) => {
    // Filtering the table's own keys gives its order, and each genre once.
    const held = new Set<string>(suitableTitles(viewer).flatMap(({ title }) => title.genres));
    return { body: Object.keys(genres).filter((genre) => held.has(genre)) };
  },

  'GET /mood': ({ viewer }) => {
    const held = new Set<string>(suitableTitles(viewer).flatMap(({ title }) => title.moods ?? []));
    return { body: Object.keys(moods).filter((mood) => held.has(mood)) };
  },
};
