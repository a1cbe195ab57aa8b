/*
 * Runs a catalogue search for the viewer and returns one page of the results as listed assets.
 */
import { type SearchQuery, search } from '../catalogue/search.ts';
import { assetMaker } from '../catalogue/toAsset.ts';
import { languageOf } from '../language.ts';
import type { Routes } from '../types.ts';

interface Wanted extends SearchQuery {
  limit?: number;
  offset?: number;
}

export const routes: Routes = {
  'POST /search/search': (request, context) => {
    const { limit = 10, offset = 0, ...query } = (request.body ?? {}) as Wanted;
    const found = search(query, request.viewer, languageOf(request));
    // The total counts the matches before paging; an offset beyond them gives an empty page with
    // the same total.
    const hits = found.slice(offset, offset + limit).map(assetMaker(request, context).toListed);
    return { body: { hits, total: found.length } };
  },
};
