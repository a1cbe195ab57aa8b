// npm start: the app, and everything that it talks to, at one address. With --built it serves the exported build.
import { existsSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { buildPage, installPackages, root } from './setUp.mjs';

installPackages();
process.chdir(root);

// Written last: a build that failed has none.
const isBuilt = existsSync(path.join(root, 'dist/metadata.json'));
if (process.argv.includes('--built') && !isBuilt && !buildPage()) {
  process.exit(1);
}

const require = createRequire(import.meta.url);
require('tsx/cjs');
require('../dev-server/server.ts');
