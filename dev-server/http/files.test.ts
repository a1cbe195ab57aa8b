/*
 * Runs the file-serving functions behind a real HTTP server, with a temporary folder that serves
 * as both the build and the media. The server sends uploads to readUpTo, /media/ to serveMedia and
 * the rest to the build server, and the tests look at what fetch gets back. Server and folder are
 * shared by all tests and only read by them.
 */
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import http from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { readUpTo } from './readUpTo.ts';
import { createBuildServer } from './serveBuild.ts';
import { serveMedia } from './serveMedia.ts';

let folder: string;
let server: http.Server;

beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'files-'));
  await mkdir(join(folder, '_expo/static'), { recursive: true });
  await writeFile(join(folder, 'index.html'), '<p>the page</p>');
  // Six characters a thousand times: the 6000 that the compression test expects.
  await writeFile(join(folder, '_expo/static/app-1a2b.js'), 'run();'.repeat(1000));
  await writeFile(join(folder, 'film.mp4'), '0123456789');
  const serveBuild = createBuildServer(folder);
  server = http.createServer((request, response) => {
    const { pathname } = new URL(request.url ?? '', 'http://localhost');
    if (pathname === '/upload')
      readUpTo(request, 100_000).then((body) => response.end(`${body?.length ?? 'too large'}`));
    else if (pathname.startsWith('/media/'))
      serveMedia(request, response, folder, pathname.slice('/media'.length));
    else serveBuild(request, response, pathname);
  });
  // Port 0 lets the system choose a free one, which the tests read from server.address().
  server.listen(0);
});
afterAll(async () => {
  // close() calls back only when no connection is left, and fetch keeps its connections open, so
  // they are cut before the wait. The folder goes last, when nothing is served from it.
  const closed = new Promise((done) => server.close(done));
  server.closeAllConnections();
  await closed;
  await rm(folder, { recursive: true });
});

const get = (path: string, headers: Record<string, string> = {}) =>
  fetch(`http://127.0.0.1:${(server.address() as AddressInfo).port}${path}`, { headers });

// The film has ten bytes, 0 to 9. An end past the last byte is cut to 9, but a start at 10 has
// nothing to send and gets 416.
it.each([
  ['bytes=2-4', 206, '234', 'bytes 2-4/10'],
  ['bytes=7-', 206, '789', 'bytes 7-9/10'],
  ['bytes=-2', 206, '89', 'bytes 8-9/10'],
  ['bytes=8-99', 206, '89', 'bytes 8-9/10'],
  ['bytes=10-', 416, '', 'bytes */10'],
])('sends the piece %s of a film', async (range, status, text, contentRange) => {
  const answer = await get('/media/film.mp4', { range });
  expect([answer.status, await answer.text()]).toEqual([status, text]);
  expect(answer.headers.get('content-range')).toBe(contentRange);
});

it('sends nothing from outside its folder', async () => {
  // The slashes are encoded because fetch would resolve a plain ../ itself before sending.
  // findFile decodes them, and the joined path then leaves the folder.
  expect((await get('/media/..%2F..%2Fetc%2Fhostname')).status).toBe(404);
});

it('shows the page at every address but those of missing scripts', async () => {
  // A lone % can't be decoded, so the second address also checks that findFile goes on with the
  // raw text instead of throwing.
  for (const address of ['/movie/tidewrack/1', '/search/%'])
    expect(await (await get(address)).text()).toBe('<p>the page</p>');
  expect((await get('/_expo/static/app-old.js')).status).toBe(404);
});

it('compresses scripts and lets browsers keep them', async () => {
  const answer = await get('/_expo/static/app-1a2b.js', { 'accept-encoding': 'gzip' });
  expect(answer.headers.get('content-encoding')).toBe('gzip');
  expect(answer.headers.get('cache-control')).toContain('immutable');
  // fetch has already unpacked the body, so this is the original length.
  expect(await answer.text()).toHaveLength(6000);
  const page = await get('/');
  // The page's own etag is sent back, and the unchanged file is answered with 304.
  const again = await get('/', { 'if-none-match': page.headers.get('etag') ?? '' });
  expect([page.headers.get('cache-control'), again.status]).toEqual(['no-cache', 304]);
});

it('reads what is sent, up to a limit', async () => {
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}/upload`;
  const send = async (length: number) =>
    (await fetch(address, { method: 'PUT', body: 'x'.repeat(length) })).text();
  // A body of exactly the limit is still accepted. The larger one must get its answer too, not a
  // broken connection.
  expect([await send(100_000), await send(1_000_000)]).toEqual(['100000', 'too large']);
});
