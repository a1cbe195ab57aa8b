// npm run build -w src/webkit: the package's code, style sheet and types, in dist/.
import { spawnSync } from 'node:child_process';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { installPackages } from '../../scripts/setUp.mjs';

const folder = import.meta.dirname;
const types = path.join(folder, 'dist/types');

/** Whoever compiles against the package knows no "@/", has no style sheets there, and looks for files by whole names. */
function completeImports(file) {
  const text = readFileSync(file, 'utf8').replace(/^import '.*css';\n/gm, '');
  const complete = (_, quote, name) => {
    const address = name.startsWith('@/')
      ? path.posix.relative(path.dirname(path.relative(types, file)), name.slice(2))
      : name;
    return `${quote}${address.startsWith('.') ? '' : './'}${address}.js${quote}`;
  };
  writeFileSync(file, text.replace(/(?<=(?:from|import\() ?)(['"])((?:@|\.\.?)\/.*?)\1/g, complete));
}

installPackages();
const { build } = await import('vite');
await build({ configFile: path.join(folder, 'vite.config.ts'), logLevel: 'warn' });

const { status } = spawnSync('npx', ['tsc', '-p', path.join(folder, 'tsconfig.build.json')], {
  stdio: 'inherit',
});
if (status !== 0) process.exit(1);
for (const name of readdirSync(types, { recursive: true })) {
  if (name.endsWith('.d.ts')) completeImports(path.join(types, name));
}
writeFileSync(path.join(types, 'style.d.ts'), 'export {};\n');

// Fails when loading the package needs a page.
await import('./dist/index.js');
