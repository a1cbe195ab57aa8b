import { readFile } from 'node:fs/promises';
import type { ServerResponse } from 'node:http';
import { join } from 'node:path';
import { build } from 'esbuild';
import { contentType } from '../http/contentTypes.ts';

const page = join(__dirname, 'page.html');

/** Built for each window anew, so that edits show; it takes less than a second. */
async function buildScript() {
  const { outputFiles } = await build({
    entryPoints: [join(__dirname, 'page.ts')],
    bundle: true,
    write: false,
    format: 'esm',
    resolveExtensions: ['.web.ts', '.ts', '.js'],
    // What only the client's own build knows.
    define: { 'process.env.APP_MANIFEST': 'undefined', __DEV__: 'true' },
  });
  return outputFiles[0]!.contents;
}

/** The window that the client in a browser casts to. */
export async function serveTelevision(response: ServerResponse, pathname: string) {
  const isScript = pathname === '/television/page.js';
  const contents = isScript ? await buildScript() : await readFile(page);
  const headers = { 'content-type': contentType(isScript ? pathname : page), 'cache-control': 'no-store' };
  return response.writeHead(200, headers).end(contents);
}
