/*
 * Talks to the development server on behalf of a chosen viewer. `askAs` binds the viewer's claims
 * and the language into one request function, and `loadTitle` uses such a function to gather all
 * that a title's page shows. It first asks for what needs only the id, then for the videos and
 * ratings, which need the loaded asset.
 */
import type { AssetContent } from '@/common/asset';
import type { Asset } from '../index';

/** Who looks at the page; the development server believes every token. */
export const viewers = {
  nobody: { name: 'Not signed in', claims: { sub: 'guest', firebase: { sign_in_provider: 'anonymous' } } },
  solo: { name: 'Tessa, middle plan', claims: { sub: 'viewer-solo' }, profile: 'profile-tessa' },
  free: { name: 'Sam, no plan', claims: { sub: 'viewer-free' }, profile: 'profile-sam' },
};
export type ViewerName = keyof typeof viewers;

export interface Place {
  assetUuid: string;
  parentId?: string;
  currentSecond: number;
}

export interface Title {
  asset: Asset;
  alike: Asset[];
  watchlist: string[];
  /**
   * Missing when the viewer has no place in the title or the request for it failed.
   */
  place?: Place;
  /** Of the title and its episodes. */
  ratings: Record<string, string | undefined>;
}

/**
 * The caller names the type of the answer; nothing checks it at run time.
 */
export type Ask = <Answer>(method: string, path: string, body?: unknown) => Promise<Answer>;

/**
 * The headers are built once and used for each request. A viewer without a profile sends no
 * `x-profile-id` at all.
 */
export function askAs(viewer: ViewerName, language: string): Ask {
  const { claims, ...rest } = viewers[viewer];
  const headers = {
    authorization: `Bearer .${btoa(JSON.stringify(claims))}.`,
    'content-type': 'application/json',
    lang: language,
    ...('profile' in rest && { 'x-profile-id': rest.profile }),
  };
  return async (method, path, body) => {
    // Without a body `JSON.stringify` gives undefined, so a GET goes out with none, as `fetch`
    // demands.
    const answer = await fetch(`/api${path}`, { method, headers, body: JSON.stringify(body) });
    if (!answer.ok) throw new Error(`${method} ${path}: ${answer.status}`);
    // Read as text first, because parsing an empty answer as JSON would throw.
    const text = await answer.text();
    return text ? JSON.parse(text) : undefined;
  };
}

/** Asks for what a trailer's player needs, which the catalogue itself doesn't tell. */
async function addVideo(ask: Ask, { id }: Asset, content: AssetContent) {
  if (content.type !== 'TRAILER') return content;
  const call = { playbackId: 'sample', deviceId: 'sample' };
  const [video] = await ask<unknown[]>('POST', `/asset/${id}/playback?contentId=${content.slug}`, call);
  return { ...content, video };
}

/**
 * Only the request for the place may fail; a failure of any other rejects the whole promise.
 */
export async function loadTitle(ask: Ask, id: string): Promise<Title> {
  const [asset, { assets }, { assetUuids }, place] = await Promise.all([
    ask<Asset>('GET', `/asset/v2/${id}`),
    ask<{ assets: Asset[] }>('GET', `/asset/${id}/recommendation`),
    ask<{ assetUuids: string[] }>('GET', '/favorites/watchlist'),
    ask<Place>('GET', `/favorites/watching/${id}`).catch(() => undefined),
  ]);
  const contents = await Promise.all((asset.contents ?? []).map((content) => addVideo(ask, asset, content)));
  // The title and its episodes, without the seasons between them: a show with two seasons of three
  // episodes makes seven requests, a film one.
  const rated = [asset, ...(asset.children ?? []).flatMap(({ children }) => children ?? [])];
  const ratings = await Promise.all(
    rated.map(async ({ id }) => {
      const rating = await ask<{ like: string } | undefined>('GET', `/favorites/like/${id}`);
      return [id, rating?.like];
    }),
  );
  return {
    asset: { ...asset, contents },
    alike: assets,
    watchlist: assetUuids,
    place,
    ratings: Object.fromEntries(ratings),
  };
}
