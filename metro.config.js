const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const { resolver, serializer, transformer } = config;

// Builds come and go there, which would end the bundler of a running `npm start`.
resolver.blockList = [
  resolver.blockList,
  /^(?!.*node_modules)(.*[\\/])?(\.cache|dist|test-results)([\\/]|$)/,
].flat();

// The code carries the settings, which the bundler's cache knows nothing of.
config.cacheVersion = JSON.stringify(getConfig(__dirname, { isPublicConfig: true }).exp);

// What packages have for bundlers: only the part that is used goes into the build, and none of it twice.
resolver.unstable_conditionsByPlatform.web = ['browser', 'module'];

transformer.asyncRequireModulePath = require.resolve('./scripts/importOnDemand.js');

/** Phones run each module when it is first used. Browsers have files of their own for that. */
transformer.getTransformOptions = async (_files, { platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform !== 'web' },
});

/**
 * Code that several later screens share would be loaded before the first page. This way it comes with the first of
 * them: scripts/importOnDemand.js.
 */
function postponeSharedCode(files, { dependencies }) {
  const find = (name) => files.find(({ filename, type }) => type === 'js' && filename.includes(name));
  const shared = find('/__common-');
  const runtime = find('/__expo-metro-runtime-');
  if (!shared || !runtime) throw new Error('metro.config.js: the bundler has renamed its files.');

  const sharedPaths = new Set(shared.metadata.modulePaths);
  const needsShared = (path) =>
    [...dependencies.get(path).dependencies.values()].some(({ absolutePath }) =>
      sharedPaths.has(absolutePath),
    );
  const users = files.filter(({ metadata }) => metadata.isAsync && metadata.modulePaths.some(needsShared));
  const sharedCode = { file: `/${shared.filename}`, users: users.map(({ filename }) => `/${filename}`) };
  runtime.source += `\nglobalThis.sharedCode=${JSON.stringify(sharedCode)};`;
  shared.metadata.isAsync = true;

  // Browsers keep files by their names, so a changed one needs another.
  const { filename } = runtime;
  const hash = createHash('md5').update(runtime.source).digest('hex');
  runtime.filename = filename.replace(/\w+\.js$/, `${hash}.js`);
  for (const { metadata } of files) {
    metadata.requires = metadata.requires?.map((name) => (name === filename ? runtime.filename : name));
  }
}

const serialize = serializer.customSerializer;
serializer.customSerializer = async (...input) => {
  const output = await serialize(...input);
  if (input[2].transformOptions.platform === 'web' && output.artifacts) {
    postponeSharedCode(output.artifacts, input[2]);
  }
  return output;
};

module.exports = config;
