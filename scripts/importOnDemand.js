// What `import()` becomes in the bundle, on phones too.
const importModule = require('expo/internal/async-require-module');

/** From metro.config.js: the file that several later screens share, and the files that need it. */
const { file: sharedFile, users } = globalThis.sharedCode ?? {};
const loadFile = globalThis.__loadBundleAsync;

if (sharedFile) {
  globalThis.__loadBundleAsync = (file) =>
    Promise.all((users.includes(file) ? [sharedFile, file] : [file]).map(loadFile));
}

async function importOnDemand(id, files, name) {
  // `importModule` first runs what is already there: a module that missed the shared code would fail for good.
  if (files?.[id]) await globalThis.__loadBundleAsync(files[id]);
  try {
    return await importModule(id, files, name);
  } catch (error) {
    if (!sharedFile || files?.[id]) throw error;
    // Without a file of its own, it lies in the shared one.
    await loadFile(sharedFile);
    return importModule(id, files, name);
  }
}

module.exports = Object.assign(importOnDemand, importModule);
