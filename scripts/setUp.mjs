import { spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

const ownSettings = path.join(root, '.env.local');
// Expo reads the file too, but too late for the page's title.
if (existsSync(ownSettings)) process.loadEnvFile(ownSettings);

/** Expo asks nothing, watches nothing and tells nobody. */
export const quietExpo = { CI: '1', EXPO_NO_TELEMETRY: '1' };

/** Runs a command in the project's folder, with its output shown, and tells whether it succeeded. */
export function run(command, args, env = {}) {
  const { status } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...env },
  });
  return status === 0;
}

/** Installs the packages when they are missing or older than the lock file. */
export function installPackages() {
  const changed = (file) => statSync(path.join(root, file), { throwIfNoEntry: false })?.mtimeMs ?? 0;
  if (changed('node_modules/.package-lock.json') >= changed('package-lock.json')) return;
  console.log('Installing the packages …');
  if (!run('npm', ['ci', '--no-audit', '--no-fund'])) process.exit(1);
}

/** Expo's own switches: a tenth less code before the first page, which also starts sooner. */
const smallPage = {
  EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
  EXPO_UNSTABLE_TREE_SHAKING: '1',
  EXPO_UNSTABLE_LIVE_BINDINGS: '0',
};

export function buildPage(args = []) {
  console.log('Building the page …');
  return run('npx', ['expo', 'export', '--platform', 'web', ...args], { ...quietExpo, ...smallPage });
}

const browserNames = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const macBrowsers = ['Google Chrome', 'Chromium'].map(
  (name) => `/Applications/${name}.app/Contents/MacOS/${name}`,
);

function findBrowser() {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const places = browserNames.flatMap((name) => folders.map((folder) => path.join(folder, name)));
  return [process.env.CHROMIUM, ...places, ...macBrowsers].find((file) => file && existsSync(file));
}

/** The browser for the journeys: the one of the setting CHROMIUM, an installed one, or a freshly installed one. */
export function getBrowser() {
  const found = findBrowser();
  if (found) return found;
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing a browser for the journeys …');
    run('apt-get', ['update', '-qq']);
    run('apt-get', ['install', '-y', '-qq', 'chromium'], { DEBIAN_FRONTEND: 'noninteractive' });
  }
  const installed = findBrowser();
  if (!installed) {
    console.error('The journeys need Chromium: install it, or name the program in the setting CHROMIUM.');
    process.exit(1);
  }
  return installed;
}
