// npm test: everything that must hold before a change lands. npm run test:unit and the like run one part.
import { spawn } from 'node:child_process';
import { getBrowser, installPackages, quietExpo, root } from './setUp.mjs';

/** Apart from dist/, which may be about to go to viewers. */
const exportPage = 'node scripts/build.mjs --output-dir .cache/page';

/** Readable, so that an error says where it comes from. */
const exportPhones =
  'npx expo export --platform android --platform ios --no-bytecode --no-minify --output-dir .cache/phones-code';

const parts = {
  checks: ['npx biome check --diagnostic-level=error'],
  types: ['tsconfig.json', 'tsconfig.web.json', 'tsconfig.tools.json', 'src/webkit/tsconfig.json'].map(
    (file) => `npx tsc -p ${file}`,
  ),
  unit: ['npx jest'],
  builds: [exportPage, exportPhones, 'node scripts/phoneProjects.mjs', 'npm run build -w src/webkit'],
  phones: ['npx tsx e2e/phones/walk.ts'],
  journeys: ['npx playwright test'],
};

/** What a command prints is shown at once, or kept for the case that it fails. */
function run(command, { args = [], isShown }) {
  const [program, ...rest] = command.split(' ');
  const child = spawn(program, [...rest, ...args], {
    cwd: root,
    stdio: isShown ? 'inherit' : ['ignore', 'pipe', 'pipe'],
    env: { ...process.env, ...(command.includes('expo') && quietExpo) },
  });
  const output = [];
  for (const stream of [child.stdout, child.stderr]) stream?.on('data', (data) => output.push(data));
  return new Promise((resolve) => {
    child.on('close', (status) => {
      if (status !== 0) process.stdout.write(Buffer.concat(output));
      resolve(status === 0);
    });
  });
}

async function runPart(name, options) {
  const start = Date.now();
  const results = await Promise.all(parts[name].map((command) => run(command, options)));
  const hasPassed = results.every(Boolean);
  console.log(`${hasPassed ? '✓' : '✗'} ${name}, ${Math.round((Date.now() - start) / 1000)} s`);
  return hasPassed;
}

/** Side by side, but for what needs the builds. */
async function runAll() {
  console.log('Running checks, types, unit tests and builds …');
  const others = ['checks', 'types', 'unit'].map((name) => runPart(name, { isShown: false }));
  const isBuilt = await runPart('builds', { isShown: false });
  const results = await Promise.all(others);
  if (isBuilt) {
    results.push(await runPart('phones', { isShown: true }));
    results.push(await runPart('journeys', { isShown: true }));
  }
  return isBuilt && results.every(Boolean);
}

const [name, ...args] = process.argv.slice(2);
installPackages();
const { tsImport } = await import('tsx/esm/api');
// One journey visits an operator's own page, whose settings come from its build.
Object.assign(process.env, (await tsImport('../e2e/operator.ts', import.meta.url)).operatorSettings);
if (!name || name === 'journeys') process.env.CHROMIUM = getBrowser();
const needed = { journeys: exportPage, phones: exportPhones }[name];
if (needed && !(await run(needed, { isShown: true }))) process.exit(1);
process.exitCode = (await (name ? runPart(name, { args, isShown: true }) : runAll())) ? 0 : 1;
