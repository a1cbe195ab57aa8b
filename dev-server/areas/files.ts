import { giveBytes } from '../giveBytes.ts';
import { refuse } from '../refuse.ts';
import type { Routes } from '../types.ts';

export interface StoredFile {
  type: string;
  bytes: Uint8Array;
}

/** What an address may open. Anything else is only downloaded: an uploaded page would run as the app itself. */
const OPENED = /^(image\/(?!svg).+|video\/.+|application\/pdf)$/;

const LONGEST_NAME = 80;

/** The last part of a path without what is special in addresses, on disks or in headers. */
function safeName(path: string) {
  const name = path.split(/[/\\]/).at(-1) ?? '';
  const [ending = ''] = name.match(/\.\w{1,5}$/) ?? [];
  const stem = name.slice(0, name.length - ending.length).replace(/[^\p{L}\p{N}-]+/gu, '-');
  return (stem.replace(/^-+|-+$/g, '').slice(0, LONGEST_NAME) || 'file') + ending.toLowerCase();
}

/** Stands for the media store: keeps what is sent, and tells the address where everybody finds it. */
export const uploadRoutes: Routes = {
  'PUT /files/:name': ({ params, headers, body }, { state, origin }) => {
    const bytes = body as Uint8Array;
    if (bytes.length === 0) return refuse(400, 'empty_file');
    const id = crypto.randomUUID();
    const [type = ''] = headers['content-type']?.split(';') ?? [];
    state.files[id] = { type: type.toLowerCase(), bytes };
    const name = encodeURIComponent(safeName(params.name ?? ''));
    return { body: { Location: `${origin}/files/${id}/${name}` } };
  },
};

export const publicRoutes: Routes = {
  'GET /files/:id/:name': ({ params, headers }, { state }) => {
    const file = state.files[params.id ?? ''];
    if (!file) return refuse(404, 'not_found');
    const { bytes, type } = file;
    return giveBytes(bytes, headers.range, {
      // A drawing, which may hold scripts, still shows inside a page.
      'content-type': OPENED.test(type) || type === 'image/svg+xml' ? type : 'application/octet-stream',
      'content-disposition': OPENED.test(type) ? 'inline' : 'attachment',
      'x-content-type-options': 'nosniff',
      'cache-control': 'public, max-age=31536000, immutable',
    });
  },
};
