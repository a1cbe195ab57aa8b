import { spawn } from 'node:child_process';
import http, { type IncomingMessage, type ServerResponse } from 'node:http';
import net from 'node:net';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import type { Duplex, Readable } from 'node:stream';
import { freePort } from './freePort.ts';

/** Starts Expo's own server, which builds the page from the sources and tells it what was edited. */
export async function startMetro(root: string) {
  const port = await freePort();
  const expo = join(root, 'node_modules/expo/bin/cli');
  const preload = join(__dirname, 'endWithParent.cjs');
  const child = spawn(
    process.execPath,
    ['--require', preload, expo, 'start', '--localhost', '--port', String(port)],
    {
      cwd: root,
      stdio: ['ignore', 'pipe', 'pipe', 'ipc'],
      // In CI mode it neither watches nor reloads; it also likes to write into tsconfig.json, to fetch a debugger, and
      // to announce itself in the network.
      env: {
        ...process.env,
        CI: '',
        EXPO_OFFLINE: '1',
        EXPO_NO_TYPESCRIPT_SETUP: '1',
        EXPO_NO_TELEMETRY: '1',
        EXPO_NO_INSPECTOR_PROXY: '1',
        EXPO_UNSTABLE_HEADLESS: '1',
      },
    },
  );
  process.on('exit', () => child.kill());

  // Its greeting names an address of its own, which would only confuse; it matters when the start fails.
  let isReady = false;
  const greeting: string[] = [];
  for (const input of [child.stdout, child.stderr] as Readable[]) {
    createInterface({ input }).on('line', (line) => {
      if (isReady) console.log(line);
      else greeting.push(line);
    });
  }
  child.on('close', (code) => {
    console.error('The server that builds the page has ended.', ...(isReady ? [] : greeting));
    process.exit(code || 1);
  });

  const ask = (path: string) => fetch(`http://127.0.0.1:${port}${path}`).then((answer) => answer.text());
  while ((await ask('/status').catch(() => '')) !== 'packager-status:running') {
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  isReady = true;

  return {
    /** Builds what the first page loads, so that nobody waits for it later. */
    async warmUp() {
      const page = await ask('/');
      for (const [, script = ''] of page.matchAll(/<script src="(\/[^"]+bundle[^"]*)"/g)) {
        await ask(script.replaceAll('&amp;', '&'));
      }
    },
    serve(request: IncomingMessage, response: ServerResponse) {
      const { url, method, headers } = request;
      const forwarded = http.request({ port, host: '127.0.0.1', path: url, method, headers }, (answer) => {
        response.writeHead(answer.statusCode ?? 502, answer.headers);
        answer.pipe(response);
      });
      request.pipe(forwarded.on('error', () => response.destroy()));
    },
    /** The sockets that announce edits. */
    upgrade({ url, rawHeaders }: IncomingMessage, socket: Duplex) {
      const headers = rawHeaders.map((text, index) => text + (index % 2 ? '\r\n' : ': ')).join('');
      const metro = net.connect(port, '127.0.0.1');
      metro.write(`GET ${url} HTTP/1.1\r\n${headers}\r\n`);
      metro.on('error', () => socket.destroy()).pipe(socket);
      socket.on('error', () => metro.destroy()).pipe(metro);
    },
  };
}
