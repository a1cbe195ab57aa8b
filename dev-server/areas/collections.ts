/*
 * Answers with one collection in the language of the request, its entries chosen for the viewer
 * and turned into listed assets. An unknown id is refused before any of that work.
 */
import { entriesOf, findCollection, linkOf } from '../catalogue/collection.ts';
import { assetMaker } from '../catalogue/toAsset.ts';
import { languageOf } from '../language.ts';
import { refuse } from '../refuse.ts';
import type { Routes } from '../types.ts';

export const routes: Routes = {
  'GET /collection/:id': (request, context) => {
    const { id = '' } = request.params;
    const collection = findCollection(id);
    if (!collection) return refuse(404, 'collection/not-found');
    const language = languageOf(request);
    // A collection without titles of its own still answers, with no assets but with its link and
    // filters.
    const entries = collection.titles ? entriesOf(collection, request.viewer, language) : [];
    return {
      body: {
        title: collection.title[language],
        administrativeName: collection.title.en,
        assets: entries.map(assetMaker(request, context).toListed),
        link: linkOf(collection, id),
        filters: collection.filters,
      },
    };
  },
};
