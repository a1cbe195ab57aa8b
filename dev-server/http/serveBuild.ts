/*
 * Serves the files of a build, compressed as the browser accepts and kept in memory once
 * compressed. A request goes from address to file, then to type, encoding and etag; a browser that
 * already holds that version gets 304 before anything is read. Files with hashed names may be kept
 * for a year, while others must be asked about each time.
 */
import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { contentType } from './contentTypes.ts';
import { findFile } from './findFile.ts';

/**
 * Tested against the content type, not the name. JPEG, PNG, WebP and WOFF2 are left out, being
 * compressed already.
 */
const COMPRESSIBLE = /javascript|json|css|html|svg|font\/ttf|x-icon/;
/** Their names change with their contents; a missing one is no page either. */
const HASHED = /^\/(_expo\/static|assets)\//;

const compressors = {
  br: (data: Buffer) => promisify(brotliCompress)(data, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } }),
  gzip: (data: Buffer) => promisify(gzip)(data, { level: 9 }),
  identity: async (data: Buffer) => data,
};
type Encoding = keyof typeof compressors;

/**
 * Brotli wins over gzip when both are accepted, whatever their order in the header.
 */
function chooseEncoding(accepted: string, type: string): Encoding {
  if (!COMPRESSIBLE.test(type)) return 'identity';
  if (/\bbr\b/.test(accepted)) return 'br';
  return /\bgzip\b/.test(accepted) ? 'gzip' : 'identity';
}

/** Serves an exported browser build; every address that is no file of it shows the page. */
export function createBuildServer(folder: string) {
  // Promises rather than buffers, so that requests arriving during the first compression wait for
  // it instead of starting another. The key holds path, time of change and encoding, so an edited
  // file is read anew.
  const ready = new Map<string, Promise<Buffer>>();

  function load(path: string, encoding: Encoding, key: string) {
    const data = ready.get(key) ?? readFile(path).then(compressors[encoding]);
    ready.set(key, data);
    return data;
  }

  return async (request: IncomingMessage, response: ServerResponse, pathname: string) => {
    const isHashed = HASHED.test(pathname);
    // The address / names a folder, not a file, so it gets index.html too. A missing script must
    // not, or the browser would try to run HTML.
    const file =
      (await findFile(folder, pathname)) ?? (isHashed ? undefined : await findFile(folder, 'index.html'));
    if (!file) return response.writeHead(404).end();

    const type = contentType(file.path);
    const encoding = chooseEncoding(String(request.headers['accept-encoding'] ?? ''), type);
    // The encoding is part of it because the same file has different bytes in each.
    const etag = `"${file.version.toString(36)}-${encoding}"`;
    const headers = {
      'content-type': type,
      'cache-control': isHashed ? 'public, max-age=31536000, immutable' : 'no-cache',
      etag,
      vary: 'accept-encoding',
    };
    if (request.headers['if-none-match'] === etag) return response.writeHead(304, headers).end();

    const data = await load(file.path, encoding, file.path + etag);
    response.writeHead(200, {
      ...headers,
      'content-length': data.length,
      ...(encoding !== 'identity' && { 'content-encoding': encoding }),
    });
    // HEAD gets the same headers, the length included, but no body.
    return response.end(request.method === 'HEAD' ? undefined : data);
  };
}
