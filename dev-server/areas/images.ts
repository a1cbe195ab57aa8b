/*
 * Draws a title's picture as SVG on request, in the size and language that the address names.
 */
import { drawPicture } from '../artwork/posters/drawPicture.ts';
import { refuse } from '../refuse.ts';
import type { Routes } from '../types.ts';

const LARGEST = 4096;

export const publicRoutes: Routes = {
  /** The file is the image type with the size wanted: "portrait_237x354". */
  'GET /images/:language/:id/:file': ({ params: { language, id = '', file = '' } }) => {
    // "portrait_237x354" gives the kind "portrait", 237 and 354. Any other form leaves the kind
    // empty and both sizes NaN.
    const [, kind = '', width, height] = /^(\w+)_(\d+)x(\d+)$/.exec(file) ?? [];
    const size = { width: Number(width), height: Number(height) };
    // The empty kind has to be checked by itself, since NaN is never greater than the limit. A
    // side of exactly 4096 still passes.
    if ((language !== 'en' && language !== 'pl') || !kind || Math.max(size.width, size.height) > LARGEST) {
      return refuse(404, 'image/not-found');
    }
    const picture = drawPicture({ id, kind, language, ...size });
    if (!picture) return refuse(404, 'image/not-found');
    return {
      body: picture,
      headers: { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=86400' },
    };
  },
};
