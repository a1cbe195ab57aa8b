// Exports the app and an empty Expo app, and prints the JavaScript that a browser loads before each one's first page:
//   npx tsx bench/size.ts
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { exportEmptyApp, root } from './emptyApp.ts';

const place = mkdtempSync(join(tmpdir(), 'size-'));

function exportOurApp() {
  const build = join(place, 'build');
  execFileSync(process.execPath, [join(root, 'scripts/build.mjs'), '--output-dir', build], {
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  return build;
}

/** Bytes over the wire of all scripts that the exported page names. */
function measure(build: string) {
  const page = readFileSync(join(build, 'index.html'), 'utf8');
  // The settings beside the page come from its server.
  const scripts = [...page.matchAll(/<script src="(\/_expo\/[^"]+)"/g)].map(([, file = '']) => file);
  return scripts.reduce((sum, file) => sum + gzipSync(readFileSync(join(build, file))).length, 0);
}

try {
  const app = measure(exportOurApp());
  const empty = measure(exportEmptyApp(place));
  const ratio = (app / empty).toFixed(2);
  console.table({ 'bytes of JavaScript, gzipped': { 'this app': app, 'empty app': empty, ratio } });
} finally {
  rmSync(place, { recursive: true });
}
