import http, { type IncomingMessage, type ServerResponse } from 'node:http';
import { join, resolve } from 'node:path';
import { createBackend } from './backend.ts';
import { clientSettings } from './clientSettings.ts';
import { SEEDED_PASSWORD, seededLogins } from './data/accounts.ts';
import { seededLibraries } from './data/libraries.ts';
import { serveBackend } from './http/serveBackend.ts';
import { createBuildServer } from './http/serveBuild.ts';
import { serveMedia } from './http/serveMedia.ts';
import { startMetro } from './http/startMetro.ts';
import { startIdentity } from './identity.ts';
import { livePlaylist } from './media/live.ts';

const BACKEND = /^\/(api|static|images|dev|gateway|android|com\.snowplowanalytics\.snowplow)\//;
const IDENTITY = /^\/(emulator|identitytoolkit\.googleapis\.com|securetoken\.googleapis\.com)\//;
const LIVE = /^\/media\/live\/([\w-]+)\.m3u8$/;

const root = resolve(__dirname, '..');
const media = join(__dirname, 'media');
const port = Number(process.env.PORT || 8080);
const isBuilt = process.argv.includes('--built');

function serveLive(response: ServerResponse, variant: string) {
  const playlist = livePlaylist(Date.now(), variant);
  if (!playlist) return response.writeHead(404).end();
  const headers = { 'content-type': 'application/vnd.apple.mpegurl', 'cache-control': 'no-store' };
  return response.writeHead(200, headers).end(playlist);
}

async function start() {
  const [identityProvider, metro] = await Promise.all([
    startIdentity(),
    isBuilt ? undefined : startMetro(root),
  ]);
  const backend = createBackend({ identity: identityProvider.identity, libraries: seededLibraries });
  const serveBuild = createBuildServer(join(root, 'dist'));

  function serve(request: IncomingMessage, response: ServerResponse) {
    const { url = '/', headers } = request;
    const origin = `http://${headers.host ?? `localhost:${port}`}`;
    const { pathname } = new URL(url, origin);
    if (pathname === '/settings.js') {
      response.writeHead(200, { 'content-type': 'text/javascript', 'cache-control': 'no-store' });
      return response.end(`window.settings = ${JSON.stringify(clientSettings(origin))};`);
    }
    if (BACKEND.test(pathname)) return serveBackend(request, response, backend, origin + url);
    if (IDENTITY.test(pathname)) return identityProvider.handle(request, response);
    const [, variant] = pathname.match(LIVE) ?? [];
    if (variant) return serveLive(response, variant);
    if (pathname.startsWith('/media/')) return serveMedia(request, response, media, pathname.slice(6));
    return metro ? metro.serve(request, response) : serveBuild(request, response, pathname);
  }

  const server = http.createServer(async (request, response) => {
    try {
      await serve(request, response);
    } catch (error) {
      // A player that jumps, or a page that is left, breaks off what it was loading.
      if (!response.destroyed) console.error(request.url, error);
      response.destroy();
    }
  });
  await new Promise<void>((done, fail) => {
    server.once('error', fail).listen(port, done);
  });
  if (metro) {
    server.on('upgrade', metro.upgrade);
    console.log('Building the page …');
    await metro.warmUp();
  }
  const names = Object.values(seededLogins).map(({ email }) => email.replace('@example.com', ''));
  console.log(`\nReady: http://localhost:${port}`);
  console.log(`Sign in as ${names.join(', ')} (each @example.com) with "${SEEDED_PASSWORD}".\n`);
}

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => process.exit());

start().catch((error) => {
  console.error(error.code === 'EADDRINUSE' ? `Port ${port} is taken. Choose another one with PORT.` : error);
  process.exit(1);
});
