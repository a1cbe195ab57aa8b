// npm start: the app, and everything that it talks to, at one address. With --built it serves the exported build.
import { existsSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { installPackages, root, run } from './setUp.mjs';

installPackages();
process.chdir(root);

if (process.argv.includes('--built') && !existsSync(path.join(root, 'dist/index.html'))) {
  const command = ['node_modules/expo/bin/cli', 'export', '--platform', 'web'];
  if (!run(process.execPath, command, { CI: '1', EXPO_NO_TELEMETRY: '1' })) process.exit(1);
}

const require = createRequire(import.meta.url);
require('tsx/cjs');
require('../dev-server/server.ts');
