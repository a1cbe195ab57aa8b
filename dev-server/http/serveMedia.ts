/*
 * Streams a media file from disk, so that a long film never has to fit in memory. The path is
 * looked up first, then the range is checked against the file's size, and the headers go out
 * before the body.
 */
import { createReadStream } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { pipeline } from 'node:stream/promises';
import { contentType } from './contentTypes.ts';
import { findFile } from './findFile.ts';
import { readRange } from './readRange.ts';

/** Files as they are, whole or in the pieces that players ask for. */
export async function serveMedia(
  request: IncomingMessage,
  response: ServerResponse,
  folder: string,
  pathname: string,
) {
  const file = await findFile(folder, pathname);
  if (!file) return response.writeHead(404).end();

  const headers = {
    'content-type': contentType(file.path),
    'accept-ranges': 'bytes',
    'cache-control': 'no-cache',
    'last-modified': new Date(file.version).toUTCString(),
  };
  const range = readRange(request.headers.range, file.size);
  // Null means a range that can't be met, and the answer tells the real size. Undefined means no
  // usable range and falls through to the whole file.
  if (range === null) return response.writeHead(416, { 'content-range': `bytes */${file.size}` }).end();

  if (range) {
    response.writeHead(206, {
      ...headers,
      'content-range': `bytes ${range.start}-${range.end}/${file.size}`,
      'content-length': range.end - range.start + 1,
    });
  } else {
    response.writeHead(200, { ...headers, 'content-length': file.size });
  }
  if (request.method === 'HEAD') return response.end();
  // Both ends are inclusive here as in readRange, so nothing is added; without a range the whole
  // file is read. pipeline() also closes the file when the player leaves early.
  return pipeline(createReadStream(file.path, range), response);
}
