/*
 * Puts together the rows of a page for one viewer. Rows are first ordered by the profile's
 * interests, then filled, then those with nothing to show are dropped, and only what remains is
 * numbered and cut to the part asked for.
 */
import { entriesOf, findCollection, linkOf, suitableEntries } from '../catalogue/collection.ts';
import { assetMaker } from '../catalogue/toAsset.ts';
import { type PageData, pages, type Row } from '../data/pages.ts';
import { languageOf } from '../language.ts';
import { refuse } from '../refuse.ts';
import type { Context, Request, Routes } from '../types.ts';

const LIMIT = 5;

/** Moves what interests the profile up, below the rows that stand fast. */
function orderFor({ rows, fixedRows = rows.length }: PageData, interests: string[]) {
  // A row without a collection, or whose collection names no interests, is never moved up.
  const isWanted = ({ collection }: Row) =>
    findCollection(collection ?? '')?.interests?.some((interest) => interests.includes(interest)) ?? false;
  const free = rows.slice(fixedRows);
  // Both groups keep their own order. Of rows A, B, C, D with one fixed and only D wanted, the
  // result is A, D, B, C. Without fixedRows the whole page stands fast.
  return [...rows.slice(0, fixedRows), ...free.filter(isWanted), ...free.filter((row) => !isWanted(row))];
}

function bodyOf({ collection: id, titles }: Row, request: Request, context: Context) {
  const { toListed, toWhole } = assetMaker(request, context);
  const language = languageOf(request);
  if (titles) {
    // Only the first suitable title is shown; if there is none, the undefined result removes the
    // row.
    const [entry] = suitableEntries(titles, request.viewer);
    return entry && toWhole(entry);
  }
  const collection = findCollection(id ?? '');
  // An empty body keeps the row on the page, unlike undefined, which drops it.
  if (!id || !collection) return {};
  const entries = entriesOf(collection, request.viewer, language);
  if (entries.length === 0) return undefined;
  return {
    title: collection.title[language],
    administrativeName: collection.title.en,
    assets: entries.map(toListed),
    link: linkOf(collection, id),
  };
}

export const routes: Routes = {
  'GET /page/:id/components': (request, context) => {
    const { params, query, viewer } = request;
    const id = params.id ?? '';
    // The check for an own key keeps inherited names such as "constructor" from passing as pages.
    const page = Object.hasOwn(pages, id) ? pages[id] : undefined;
    if (!page) return refuse(404, 'page/not-found');

    const skip = Number(query.get('skip') ?? 0);
    const limit = Number(query.get('limit') ?? LIMIT);
    // Dropping comes before numbering and slicing, so ids have no gaps and count is the number of
    // rows that can be shown. With 7 left, skip 5 and limit 5 give the last 2, and a count of 7.
    const components = orderFor(page, viewer.profile?.interests ?? [])
      .map((row) => ({ type: row.type, body: bodyOf(row, request, context) }))
      .filter(({ body }) => body !== undefined)
      .map((component, index) => ({ uuid: `${id}-${index + 1}`, ...component }));
    return {
      body: {
        uuid: id,
        title: page.title[languageOf(request)],
        settings: { assetType: page.assetType },
        components: { data: components.slice(skip, skip + limit), count: components.length },
      },
    };
  },
};
