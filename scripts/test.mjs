// npm test: everything that must hold before a change lands. npm run test:unit and the like run one part.
import { getBrowser, installPackages, run } from './setUp.mjs';

const builds = ['web', 'android', 'ios'];

const parts = {
  checks: () => run('npx', ['biome', 'ci', '--diagnostic-level=error']),
  types: () =>
    ['tsconfig.json', 'tsconfig.web.json', 'tsconfig.tools.json'].every((file) =>
      run('npx', ['tsc', '-p', file]),
    ),
  unit: (args) => run('npx', ['jest', ...args]),
  builds: () =>
    builds.every((platform) =>
      run(
        'npx',
        [
          'expo',
          'export',
          '--platform',
          platform,
          '--output-dir',
          platform === 'web' ? 'dist' : `dist/${platform}`,
        ],
        {
          CI: '1',
          EXPO_NO_TELEMETRY: '1',
        },
      ),
    ),
  journeys: (args) => run('npx', ['playwright', 'test', ...args], { CHROMIUM: getBrowser() }),
};

installPackages();
const [name, ...args] = process.argv.slice(2);
for (const part of name ? [name] : Object.keys(parts)) {
  console.log(`\n— ${part}`);
  if (!parts[part](args)) {
    console.error(`\n${part}: failed`);
    process.exit(1);
  }
}
