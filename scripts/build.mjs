// npm run build: the page for browsers, in dist/.
import { buildPage, installPackages } from './setUp.mjs';

installPackages();
process.exitCode = buildPage(process.argv.slice(2)) ? 0 : 1;
