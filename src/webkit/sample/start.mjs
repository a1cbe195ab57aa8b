// npm run sample -w src/webkit: a small website made of the kit, with the development server's catalogue behind it.
import { createRequire } from 'node:module';
import path from 'node:path';
import { installPackages } from '../../../scripts/setUp.mjs';

installPackages();
const { createServer } = await import('vite');
const require = createRequire(import.meta.url);
require('tsx/cjs');
const { createBackend } = require('../../../dev-server/backend.ts');
const { seededLibraries } = require('../../../dev-server/data/libraries.ts');
const { serveBackend } = require('../../../dev-server/http/serveBackend.ts');
const { serveMedia } = require('../../../dev-server/http/serveMedia.ts');

const port = Number(process.env.PORT || 8090);
const folder = import.meta.dirname;
const media = path.join(folder, '../../../dev-server/media');
const backend = createBackend({ libraries: seededLibraries });

async function serveService(request, response, next) {
  const { pathname } = new URL(request.url, 'http://localhost');
  try {
    if (/^\/(api|static|images)\//.test(pathname)) {
      await serveBackend(request, response, backend, `http://${request.headers.host}${request.url}`);
    } else if (pathname.startsWith('/media/')) {
      await serveMedia(request, response, media, pathname.slice(6));
    } else next();
  } catch {
    // A player that jumps, or a page that is left, breaks off what it was loading.
    response.destroy();
  }
}

const server = await createServer({
  configFile: path.join(folder, '../vite.config.ts'),
  root: folder,
  server: { port, strictPort: true },
  plugins: [
    {
      name: 'development-server',
      configureServer: ({ middlewares }) => {
        middlewares.use(serveService);
      },
    },
  ],
});
await server.listen();
console.log(`Ready: http://localhost:${port}`);
