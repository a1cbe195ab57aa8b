/*
 * Runs the HTTP server that answers on one port for the settings, the backend, sign-in, media, the
 * television window and the client's page. start() first gets the identity provider and, unless a
 * built page is wanted, Metro. After that serve() takes a request through a chain of path tests in
 * which the first match answers, so their order matters; what no test claims goes to the page.
 * Metro's upgrades and warm-up wait until the port is held.
 */
import http, { type IncomingMessage, type ServerResponse } from 'node:http';
import { join, resolve } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { createBackend } from './backend.ts';
import { clientSettings } from './clientSettings.ts';
import { SEEDED_PASSWORD, seededLogins } from './data/accounts.ts';
import { seededLibraries } from './data/libraries.ts';
import { giveBytes } from './giveBytes.ts';
import { serveBackend } from './http/serveBackend.ts';
import { createBuildServer } from './http/serveBuild.ts';
import { serveMedia } from './http/serveMedia.ts';
import { servePushes } from './http/servePushes.ts';
import { startMetro } from './http/startMetro.ts';
import { startIdentity } from './identity.ts';
import { makeClip } from './media/clips.ts';
import { livePlaylist } from './media/live.ts';
import { toResponse } from './response.ts';
import { serveTelevision } from './television/serveTelevision.ts';

/**
 * The slash at the end belongs to the match: /api/x goes to the backend, a bare /api falls through
 * to the page. /dev/push matches too, so serve() has to test for it earlier.
 */
const BACKEND = /^\/(api|static|images|files|dev|gateway|android|com\.snowplowanalytics\.snowplow)\//;
/** Browsers ask "identitytoolkit", phones "www". */
const IDENTITY = /^\/(emulator|(identitytoolkit|securetoken|www)\.googleapis\.com)\//;
/**
 * The group keeps its leading slash: /offline/abc/media/a/b.ts gives /a/b.ts, the same shape that
 * slice(6) makes of /media/a/b.ts.
 */
const KEPT = /^\/offline\/[^/]+\/media(\/.+)/;
/** Milliseconds for each piece of a film to keep: slow enough to see how a download goes on. */
const SLOWNESS = 400;
const CLIP = /^\/media\/clips\/([\w-]+)\.mp4$/;
const LIVE = /^\/media\/live\/([\w-]+)\.m3u8$/;

const root = resolve(__dirname, '..');
const media = join(__dirname, 'media');
/**
 * With || an empty PORT falls back to 8080 as well.
 */
const port = Number(process.env.PORT || 8080);
/** This machine only, because it hands out what it received, tokens included. "0.0.0.0" lets phones in. */
const host = process.env.LISTEN_ON || '127.0.0.1';
/** With `--built` it serves an exported page, that of dist/ unless another folder follows. */
const [mode, buildFolder = 'dist'] = process.argv.slice(2);
const isBuilt = mode === '--built';

function serveLive(response: ServerResponse, variant: string) {
  // The list is worked out from the present moment, hence "no-store" below: a player that asks
  // again must not get the old one. A variant that yields no list is a 404.
  const playlist = livePlaylist(Date.now(), variant);
  if (!playlist) return response.writeHead(404).end();
  const headers = { 'content-type': 'application/vnd.apple.mpegurl', 'cache-control': 'no-store' };
  return response.writeHead(200, headers).end(playlist);
}

function serveClip({ headers }: IncomingMessage, response: ServerResponse, name: string) {
  const clip = makeClip(name);
  if (!clip) return response.writeHead(404).end();
  const type = { 'content-type': 'video/mp4', 'cache-control': 'public, max-age=86400' };
  // Status and headers come from giveBytes, which sees the Range header, so that a part of the
  // clip needn't be sent as a plain 200.
  const answer = toResponse(giveBytes(clip, headers.range, type));
  return response.writeHead(answer.status, answer.headers).end(answer.data);
}

/** A page from another port of this machine may talk to the service; other websites may not. */
function allowOwnPages({ headers }: IncomingMessage, response: ServerResponse) {
  const { origin = '', 'access-control-request-headers': asked = '*' } = headers;
  if (!/^http:\/\/localhost(:\d+)?$/.test(origin)) return;
  response.setHeader('access-control-allow-origin', origin);
  response.setHeader('access-control-allow-headers', asked);
  response.setHeader('access-control-allow-methods', 'GET, POST, PUT, PATCH, DELETE');
  // Scripts from another origin can't read these two headers unless they are named here.
  response.setHeader('access-control-expose-headers', 'date, x-country');
}

async function start() {
  // Both start side by side. If either fails, start() rejects before the port is opened.
  const [identityProvider, metro] = await Promise.all([
    startIdentity(),
    isBuilt ? undefined : startMetro(root),
  ]);
  const backend = createBackend({ identity: identityProvider.identity, libraries: seededLibraries });
  const serveBuild = createBuildServer(join(root, buildFolder));

  async function serve(request: IncomingMessage, response: ServerResponse) {
    const { url = '/', headers } = request;
    // Built from the host that the client asked for, so that settings and backend answers can
    // point to an address that this client reaches.
    const origin = `http://${headers.host ?? `localhost:${port}`}`;
    allowOwnPages(request, response);
    // A preflight ends here, after allowOwnPages() has set its headers; writeHead() sends those
    // along. No route below ever sees OPTIONS.
    if (request.method === 'OPTIONS') return response.writeHead(204).end();
    const { pathname, searchParams } = new URL(url, origin);
    if (pathname === '/settings.js') {
      response.writeHead(200, { 'content-type': 'text/javascript', 'cache-control': 'no-store' });
      return response.end(`window.settings = ${JSON.stringify(clientSettings(origin))};`);
    }
    if (pathname === '/settings.env') {
      const lines = Object.entries(clientSettings(origin)).map(([name, value]) => `${name}=${value}\n`);
      return response.writeHead(200, { 'content-type': 'text/plain' }).end(lines.join(''));
    }
    // Other methods on this path go on to the backend.
    if (pathname === '/dev/push' && request.method === 'GET')
      return servePushes(response, backend, searchParams.get('token') ?? '');
    if (BACKEND.test(pathname)) return serveBackend(request, response, backend, origin + url);
    if (IDENTITY.test(pathname)) return identityProvider.handle(request, response);
    // Live lists and clips are tested before /media/, because their paths begin with it too and
    // would be looked up as files there. Without a match the empty array leaves the variable
    // undefined.
    const [, variant] = pathname.match(LIVE) ?? [];
    if (variant) return serveLive(response, variant);
    if (/^\/television(\/|$)/.test(pathname)) return serveTelevision(response, pathname);
    const [, clip] = pathname.match(CLIP) ?? [];
    if (clip) return serveClip(request, response, clip);
    if (pathname.startsWith('/media/')) return serveMedia(request, response, media, pathname.slice(6));
    const [, kept] = pathname.match(KEPT) ?? [];
    if (kept) {
      // This is the promise version from node:timers/promises; it holds up this one request while
      // others go on.
      await setTimeout(SLOWNESS);
      return serveMedia(request, response, media, kept);
    }
    return metro ? metro.serve(request, response) : serveBuild(request, response, pathname);
  }

  const server = http.createServer(async (request, response) => {
    try {
      // Without the await, a rejected promise would slip past the catch and could end the process.
      await serve(request, response);
    } catch (error) {
      // A player that jumps, or a page that is left, breaks off what it was loading.
      if (!response.destroyed) console.error(request.url, error);
      // Headers or half a body may be out already, so the connection is broken off instead of
      // sending an error status.
      response.destroy();
    }
  });
  // listen() tells of a taken port by an event, not by throwing. This turns it into a rejection,
  // which the catch at the end of the file puts into words.
  await new Promise<void>((done, fail) => {
    server.once('error', fail).listen(port, host, done);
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

// A handler replaces Node's own ending on that signal, so it has to exit itself, open connections
// or not.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => process.exit());

start().catch((error) => {
  console.error(error.code === 'EADDRINUSE' ? `Port ${port} is taken. Choose another one with PORT.` : error);
  process.exit(1);
});
