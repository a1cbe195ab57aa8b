/*
 * Draws the community's portraits and snapshots as SVG when they are requested, from the tables in
 * `seed`; an unknown name gets a 404.
 */
import { drawPortrait } from '../artwork/people/portrait.ts';
import { createPainter } from '../artwork/posters/painter.ts';
import { refuse } from '../refuse.ts';
import type { Routes } from '../types.ts';
import { members } from './seed/members.ts';
import { snapshots } from './seed/snapshots.ts';

const PORTRAIT_SIZE = 256;
const SNAPSHOT_SCALE = 4;

const drawing = (body: string) => ({
  body,
  headers: { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=86400' },
});

/**
 * `hasOwn` keeps inherited keys such as `constructor` from passing as entries, since the name
 * comes from the path.
 */
const findIn = <Value>(table: Record<string, Value>, name = ''): Value | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined;

export const publicRoutes: Routes = {
  'GET /images/community/portraits/:name': ({ params: { name } }) => {
    const looks = findIn(members, name)?.looks;
    return looks ? drawing(drawPortrait(looks, PORTRAIT_SIZE)) : refuse(404, 'image/not-found');
  },

  'GET /images/community/snapshots/:name': ({ params: { name } }) => {
    const found = findIn(snapshots, name);
    if (!found) return refuse(404, 'image/not-found');
    const [scene, palette, { w, h }] = found;
    // A scene of 200 by 100 gets its middle at `x` 100 and a `u` of about 110, and leaves as an
    // SVG of 800 by 400.
    const painter = createPainter({ w, h, x: w / 2, u: Math.min(w, h * 1.1, 160) }, name ?? '');
    scene(painter, palette);
    return drawing(painter.toSvg(w * SNAPSHOT_SCALE, h * SNAPSHOT_SCALE));
  },
};
