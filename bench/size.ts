// Exports the app and an empty Expo app, and prints the JavaScript that a browser loads before each one's first page:
//   npx tsx bench/size.ts
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

const root = join(__dirname, '..');
const place = mkdtempSync(join(tmpdir(), 'size-'));

const emptyApp = {
  'package.json': '{ "name": "empty", "version": "1.0.0", "main": "index.js" }',
  'app.json': '{ "expo": { "name": "empty", "slug": "empty", "web": { "bundler": "metro" } } }',
  'index.js': `
    import { registerRootComponent } from 'expo';
    import { StyleSheet, Text, View } from 'react-native';
    const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
    registerRootComponent(() => <View style={styles.page}><Text>Nothing here yet</Text></View>);`,
};

function createEmptyApp() {
  const folder = join(place, 'empty');
  mkdirSync(folder);
  for (const [name, text] of Object.entries(emptyApp)) writeFileSync(join(folder, name), text);
  symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'));
  return folder;
}

/** Bytes over the wire of all scripts that the exported page names. */
function measure(project: string) {
  const build = mkdtempSync(join(place, 'build-'));
  const cli = join(root, 'node_modules/expo/bin/cli');
  execFileSync(process.execPath, [cli, 'export', '--platform', 'web', '--output-dir', build], {
    cwd: project,
    env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  const page = readFileSync(join(build, 'index.html'), 'utf8');
  // The settings beside the page come from its server.
  const scripts = [...page.matchAll(/<script src="(\/_expo\/[^"]+)"/g)].map(([, file = '']) => file);
  return scripts.reduce((sum, file) => sum + gzipSync(readFileSync(join(build, file))).length, 0);
}

try {
  const app = measure(root);
  const empty = measure(createEmptyApp());
  const ratio = (app / empty).toFixed(2);
  console.table({ 'bytes of JavaScript, gzipped': { 'this app': app, 'empty app': empty, ratio } });
} finally {
  rmSync(place, { recursive: true });
}
