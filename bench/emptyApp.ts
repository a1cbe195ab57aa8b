/*
 * Builds a tiny Expo app for the web in a given folder and serves it from this computer, as a
 * reference for measurements. serveEmptyApp has exportEmptyApp write and export the project first,
 * and only then opens a server on the finished build. The caller owns both the folder and the
 * returned server, and has to remove and close them.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, symlinkSync, writeFileSync } from 'node:fs';
import http from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { createBuildServer } from '../dev-server/http/serveBuild.ts';

export const root = join(__dirname, '..');

const files = {
  'package.json': '{ "name": "empty", "version": "1.0.0", "main": "index.js" }',
  'app.json': '{ "expo": { "name": "empty", "slug": "empty", "web": { "bundler": "metro" } } }',
};

const emptyPage = `
  import { registerRootComponent } from 'expo';
  import { StyleSheet, Text, View } from 'react-native';
  const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
  registerRootComponent(() => <View style={styles.page}><Text>Nothing here yet</Text></View>);`;

/** The least that the toolkit can do, exported: the peer of our own app. A bench may give it a page of its own. */
export function exportEmptyApp(place: string, page = emptyPage) {
  // Fails if the folder exists already, so each export needs a fresh place.
  const project = join(place, 'empty');
  const build = join(place, 'empty-build');
  mkdirSync(project);
  for (const [name, text] of Object.entries({ ...files, 'index.js': page }))
    writeFileSync(join(project, name), text);
  // The project uses the packages installed here, so nothing has to be installed for it.
  symlinkSync(join(root, 'node_modules'), join(project, 'node_modules'));
  const cli = join(root, 'node_modules/expo/bin/cli');
  // Waits until the export has ended and throws if it fails; only its error output is shown.
  execFileSync(process.execPath, [cli, 'export', '--platform', 'web', '--output-dir', build], {
    cwd: project,
    env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  return build;
}

export async function serveEmptyApp(place: string, page?: string) {
  const serve = createBuildServer(exportEmptyApp(place, page));
  const server = http.createServer((request, response) => serve(request, response, request.url ?? '/'));
  // Port 0 lets the system choose a free one, which is known only once the server listens.
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  return { server, address: `http://127.0.0.1:${(server.address() as AddressInfo).port}` };
}
