import { execFileSync } from 'node:child_process';
import { mkdirSync, symlinkSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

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

export function exportApp(project: string, build: string) {
  execFileSync(
    process.execPath,
    [join(root, 'node_modules/expo/bin/cli'), 'export', '--platform', 'web', '--output-dir', build],
    {
      cwd: project,
      env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1' },
      stdio: ['ignore', 'ignore', 'inherit'],
    },
  );
}

/** The least that the toolkit can do: the peer of our own start. Another page makes another peer. */
export function exportEmptyApp(place: string, page = emptyPage) {
  const project = join(place, 'empty');
  const build = join(place, 'empty-build');
  mkdirSync(project);
  const texts = { ...files, 'index.js': page };
  for (const [name, text] of Object.entries(texts)) writeFileSync(join(project, name), text);
  symlinkSync(join(root, 'node_modules'), join(project, 'node_modules'));
  exportApp(project, build);
  return build;
}
