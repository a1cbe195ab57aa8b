/*
 * Serves the television page over real HTTP, then fetches the script that the page names and looks
 * into the bundle.
 */
import http from 'node:http';
import type { AddressInfo } from 'node:net';
import { serveTelevision } from './serveTelevision.ts';

const server = http.createServer((request, response) => serveTelevision(response, request.url ?? ''));
// Port 0 lets the system choose a free one.
beforeAll(() => new Promise<void>((done) => server.listen(0, done)));
afterAll(() => server.close());

test('the page brings all that it needs, also what only the client’s build would know', async () => {
  const origin = `http://localhost:${(server.address() as AddressInfo).port}`;
  const page = await (await fetch(`${origin}/television`)).text();
  const [, script] = page.match(/src="([^"]+)"/) ?? [];
  const code = await (await fetch(origin + script)).text();
  // esbuild notes each module's path in a bundle that isn't minified.
  expect(code).toContain('television/');
  expect(code).not.toContain('process.env');
  expect(code).not.toContain('__DEV__');
});
