import { readFile } from 'node:fs/promises';
import { createServer, type Server } from 'node:http';
import { extname, join } from 'node:path';
import { pageFolder } from '../playwright.config.ts';
import { operator } from './operator.ts';
import { expect, test } from './viewer.ts';

const folder = join(__dirname, '..', pageFolder);
const types: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript' };

let server: Server;
/** Not yet uploaded. */
let missingFile: RegExp | undefined;
let isMissedByCache = false;

/** Gives the page for every address that it doesn't know, as a plain web server does. */
test.beforeAll(async () => {
  server = createServer(async ({ url = '/', headers }, response) => {
    const { pathname } = new URL(url, operator.page);
    // Else a developer's own public/settings.js would lead to their service.
    if (pathname === '/settings.js') return response.end();
    const isMissing = missingFile?.test(pathname);
    if (isMissing && headers['sec-fetch-dest'] === 'empty') isMissedByCache = true;
    const file = isMissing ? undefined : await readFile(join(folder, pathname)).catch(() => undefined);
    const type = types[file ? extname(pathname) : '.html'] ?? 'application/octet-stream';
    response.writeHead(200, { 'content-type': type });
    response.end(file ?? (await readFile(join(folder, 'index.html'))));
  });
  await new Promise<void>((done) => server.listen(operator.pagePort, done));
});

test.afterAll(() => server.close());

test.use({
  baseURL: operator.page,
  serviceWorkers: 'allow',
  permissions: ['clipboard-read', 'clipboard-write'],
});

test('an operator’s own page sells a plan on the first day, and survives a visit during its upload', async ({
  page,
  viewer,
  request,
}) => {
  await request.post(`${operator.service}/dev/reset`);

  for (const status of [404, 200])
    await page.route(/\/index-/, (route) => route.fulfill({ status, body: '<html>' }), { times: 1 });
  missingFile = /\/AssetView-/;
  const start = await page.goto('/');
  // Until the backend says how it calls the service.
  expect(await start?.text()).toContain('<title>Comet TV</title>');
  await expect(page.getByRole('heading', { name: 'Trending now' })).toBeVisible();
  await expect.poll(() => isMissedByCache).toBe(true);
  missingFile = undefined;
  // The service has a community, but this build has no key for it.
  await expect(page.getByRole('tab', { name: 'Community' })).toBeHidden();

  await viewer.signIn('noPlan');
  await page.getByRole('button', { name: 'Gravel Saints' }).first().click();
  await viewer.press('Add to watchlist');
  await expect(page.getByRole('button', { name: 'Remove from watchlist' })).toBeVisible();
  await viewer.press('Share');
  const link = await page.evaluate(() => navigator.clipboard.readText());
  await page.goto(link);
  await viewer.press('Upgrade to watch');
  await page.getByText('Flame').click();
  // The country is in a header, which the page sees only if the service allows it.
  await expect(page.getByText('Watch in United Kingdom')).toBeVisible();
  await viewer.press('Continue');
  await viewer.press('Pay');
  await page.frameLocator('iframe').getByRole('button', { name: /^Pay/ }).click();
  await expect(page.getByText('Payment successful')).toBeVisible();
});
