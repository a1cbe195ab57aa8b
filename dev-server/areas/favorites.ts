/*
 * Keeps a viewer's watchlist, ratings and places in films and episodes, all in the library that
 * hangs on the viewer. Adding to it needs an id that the catalogue knows, while removing works
 * with whatever id is sent. Watched items are stored by asset id with an ISO time, and are sorted
 * and reduced only when they are read.
 */
import { findEntry } from '../catalogue/entries.ts';
import { refuse } from '../refuse.ts';
import type { Library, Request, Routes, WatchingItem } from '../types.ts';

const isRating = (value: unknown): value is 'LIKE' | 'DISLIKE' => value === 'LIKE' || value === 'DISLIKE';

function bodyOf({ body }: Request) {
  return (body ?? {}) as Record<string, unknown>;
}

/** The id that the body names, when it is one of a title. */
function namedAsset(request: Request) {
  const { assetUuid } = bodyOf(request);
  return typeof assetUuid === 'string' ? findEntry(assetUuid)?.id : undefined;
}

/** A client orders by the time in milliseconds. */
const toAnswer = (item: WatchingItem) => ({ ...item, createdAt: Date.parse(item.createdAt) });

/**
 * Objects list text keys in the order of insertion, so reversing puts the item written last first.
 * The sort is stable and keeps that order for equal times; without the reversal the older of two
 * would win.
 */
const newestFirst = ({ watching }: Library) =>
  Object.values(watching)
    .reverse()
    .sort((a, b) => Date.parse(b.createdAt) - Date.parse(a.createdAt));

/** Where the viewer is in each film and each show: of several episodes only the one watched last counts. */
function placesIn(library: Library) {
  const seen = new Set<string>();
  return newestFirst(library).filter(({ rootId, assetUuid }) => {
    const title = rootId ?? assetUuid;
    // Adding returns the set itself, which is truthy, so the first item of a title passes and
    // later ones don't. If episode 2 of a show was watched after episode 1, only episode 2 stays.
    // This needs the newest first.
    return !seen.has(title) && seen.add(title);
  });
}

export const routes: Routes = {
  'GET /favorites/watchlist': ({ viewer }) => ({ body: { assetUuids: viewer.library.watchlist } }),

  'PUT /favorites/watchlist': (request) => {
    const id = namedAsset(request);
    if (!id) return refuse(404, 'asset/not-found');
    const { library } = request.viewer;
    // Adding a title twice changes nothing, and it keeps its first place.
    if (!library.watchlist.includes(id)) library.watchlist.push(id);
    return { status: 204 };
  },

  'DELETE /favorites/watchlist': (request) => {
    const { library } = request.viewer;
    // Builds a new list, so an id that isn't on it is no error.
    library.watchlist = library.watchlist.filter((id) => id !== bodyOf(request).assetUuid);
    return { status: 204 };
  },

  'GET /favorites/like/:id': ({ params: { id = '' }, viewer }) => {
    const like = viewer.library.ratings[id];
    // Without a rating the body is undefined, not a refusal: an unrated title is an ordinary case.
    return { body: like && { assetUuid: id, like } };
  },

  'PUT /favorites/like': (request) => {
    const id = namedAsset(request);
    const { like } = bodyOf(request);
    if (!id) return refuse(404, 'asset/not-found');
    if (!isRating(like)) return refuse(400, 'error/validation_error');
    // One rating per title: a dislike replaces an earlier like.
    request.viewer.library.ratings[id] = like;
    return { status: 204 };
  },

  'DELETE /favorites/like': (request) => {
    delete request.viewer.library.ratings[String(bodyOf(request).assetUuid)];
    return { status: 204 };
  },

  'GET /favorites/watching': ({ viewer }) => ({ body: placesIn(viewer.library).map(toAnswer) }),

  'GET /favorites/watching/:id': ({ params: { id }, viewer }) => {
    // The id may be a show's or an episode's. With the newest first, a show's id finds the episode
    // watched last, and an episode's id its own item.
    const item = newestFirst(viewer.library).find(
      ({ assetUuid, rootId }) => assetUuid === id || rootId === id,
    );
    return item ? { body: toAnswer(item) } : refuse(404, 'watching/not-found');
  },

  'POST /favorites/watching/:id': (request, { now }) => {
    const { id = '' } = request.params;
    const { currentSecond, finished, event, rootId, parentId } = bodyOf(request);
    if (!findEntry(id)) return refuse(404, 'asset/not-found');
    // Zero is allowed: it is the very start.
    if (typeof currentSecond !== 'number' || currentSecond < 0) return refuse(400, 'error/validation_error');

    const { watching } = request.viewer.library;
    // A rootId or parentId that isn't text is dropped rather than refused, and only a real true
    // counts as finished. The time is the backend's, not the client's, so its clock decides the
    // order.
    const item: WatchingItem = {
      assetUuid: id,
      rootId: typeof rootId === 'string' ? rootId : undefined,
      parentId: typeof parentId === 'string' ? parentId : undefined,
      currentSecond,
      finished: finished === true,
      event: String(event),
      createdAt: new Date(now()).toISOString(),
    };
    // Written anew, an item is also the last of several with the same time.
    delete watching[id];
    watching[id] = item;
    return { body: toAnswer(item) };
  },
};
